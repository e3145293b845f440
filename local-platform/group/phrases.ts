import type { CommonPhrase } from '../../src/common-modules/group/conversation/conversation';
import type { ConversationServer } from '../../src/common-modules/group/conversation/conversation.server';
import { answersFor, findOrRefuse, operation } from '../framework/operation';
import { worldPart } from '../framework/world';

const answer = answersFor<ConversationServer>();

interface Phrase extends CommonPhrase {
  commonLanguageId: number;
  userId: number;
}

const phrases = worldPart((): Phrase[] => [
  { commonLanguageId: 71, userId: 2001, content: '请上传近三个月的化验单，我看过后再回复您。' },
  { commonLanguageId: 72, userId: 2001, content: '按时服药，清淡饮食，\n两周后复查。' },
]);

/** The doctors who want no suggested replies. */
const withoutSuggestions = worldPart(() => new Set<number>());

const suggestions: [about: RegExp, replies: string[]][] = [
  [
    /漏服|补吃/,
    ['如距下次服药还有 4 小时以上，请立即补服；否则跳过这一次，切勿加倍。', '请以后设好服药提醒，并监测血药浓度。'],
  ],
  [/检查|化验|复查/, ['建议检查尿常规、肾功能和血糖。', '请把近三个月的化验单上传，我看过后再回复您。']],
  [/./, ['请按时复查，如有不适及时就医。']],
];

/** What doctors need not type: phrases of their own, which the user's own area edits, too, and suggested replies. */
export const phraseOperations = [
  answer('commonLanguageList', 'POST', 'h', 'commonLanguage/list', (_params, { world, account }) => ({
    list: phrases(world).filter(({ userId }) => userId === account.userId),
  })),

  answer(
    'saveOrUpdateCommonLanguage',
    'POST',
    'h',
    'commonLanguage/saveOrUpdate',
    ({ commonLanguageId, content }, { world, account: { userId } }) => {
      if (commonLanguageId) findOrRefuse(phrases(world), { commonLanguageId, userId }).content = content;
      else phrases(world).push({ commonLanguageId: world.newId(), userId, content });
    },
  ),

  operation<{ commonLanguageIds: string }>(
    'POST',
    'h',
    'commonLanguage/delete',
    ({ commonLanguageIds }, { world, account: { userId } }) => {
      for (const commonLanguageId of String(commonLanguageIds).split(',')) {
        const list = phrases(world);
        list.splice(list.indexOf(findOrRefuse(list, { commonLanguageId, userId })), 1);
      }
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
    if (autoAnswerFlag) withoutSuggestions(world).delete(account.userId);
    else withoutSuggestions(world).add(account.userId);
    return { code: 0 };
  }),
];
