/*
 * Keeps two aids to a doctor's typing: a list of saved phrases and canned replies picked by
 * matching the question's text. Phrases lie in one list per world, each with its owner's `userId`,
 * and the handlers filter or look up by that id, so doctors do not touch one another's. The switch
 * for suggestions is stored apart and does not influence `autoAnswerList`.
 */
import type { ConversationServer } from '../../src/common-modules/group/conversation/conversation.server';
import type {
  CommonLanguage,
  CommonLanguageServer,
} from '../../src/common-modules/my-info/modules/common-phrase-management/common-language.server';
import { Refusal, answersFor, findOrRefuse } from '../framework/operation';
import { worldPart } from '../framework/world';

const answer = answersFor<ConversationServer>();
const answerOwner = answersFor<CommonLanguageServer>();

type Phrase = CommonLanguage & { userId: number };

const phrases = worldPart((): Phrase[] => [
  { id: 71, userId: 2001, content: '请上传近三个月的化验单，我看过后再回复您。' },
  { id: 72, userId: 2001, content: '按时服药，清淡饮食，\n两周后复查。' },
]);

/** The doctors who want no suggested replies. */
const withoutSuggestions = worldPart(() => new Set<number>());

/**
 * The first pattern that matches wins, so the catch-all has to stay last. A question with both 漏服
 * and 复查 gets the replies about missed doses; an empty one matches nothing and is answered with
 * null.
 */
const suggestions: [about: RegExp, replies: string[]][] = [
  [
    /漏服|补吃/,
    ['如距下次服药还有 6 小时以上，请立即补服；否则跳过这一次，切勿加倍。', '请以后设好服药提醒，并监测血药浓度。'],
  ],
  [/检查|化验|复查/, ['建议检查尿常规、肾功能和血糖。', '请把近三个月的化验单上传，我看过后再回复您。']],
  [/./, ['请按时复查，如有不适及时就医。']],
];

/** What doctors need not type: phrases of their own, which the user's own area edits, too, and suggested replies. */
export const phraseOperations = [
  answerOwner('commonLanguageList', 'POST', 'h', 'commonLanguage/list', (_params, { world, account }) => ({
    list: phrases(world).filter(({ userId }) => userId === account.userId),
  })),

  answerOwner(
    'saveOrUpdateCommonLanguage',
    'POST',
    'h',
    'commonLanguage/saveOrUpdate',
    ({ commonLanguageId: id, content }, { world, account: { userId } }) => {
      // The lookup takes the owner's id as well, so a phrase of another doctor counts as not
      // found.
      if (id) findOrRefuse(phrases(world), { id, userId }).content = content;
      else phrases(world).push({ id: world.newId(), userId, content });
    },
  ),

  answerOwner(
    'deleteCommonLanguage',
    'POST',
    'h',
    'commonLanguage/delete',
    ({ commonLanguageIds }, { world, account: { userId } }) => {
      if (!commonLanguageIds) throw new Refusal('没有可以删除的常用语');
      const list = phrases(world);
      // Looks up the whole comma-separated list before anything is removed, so one unknown id
      // leaves the phrases as they were.
      const found = String(commonLanguageIds)
        .split(',')
        .map((id) => findOrRefuse(list, { id, userId }));
      for (const phrase of found) list.splice(list.indexOf(phrase), 1);
    },
  ),

  answer('autoAnswerList', 'POST', 'g', 'circle/', ({ question }) => ({
    answerList: suggestions.find(([about]) => about.test(question))?.[1] ?? null,
  })),

  answer('getAutoAnswerInfo', 'POST', 'g', 'circle/', (_params, { world, account }) => ({
    code: 0,
    autoAnswerFlag: !withoutSuggestions(world).has(account.userId),
  })),

  answer('updateAutoAnswer', 'POST', 'g', 'circle/', ({ autoAnswerFlag }, { world, account }) => {
    // The set names those who opted out; a doctor who has never touched the switch therefore reads
    // as on.
    if (autoAnswerFlag) withoutSuggestions(world).delete(account.userId);
    else withoutSuggestions(world).add(account.userId);
    return { code: 0 };
  }),
];
