import { CircleIdentity } from '../../src/common-modules/group/communities/community';
import {
  AnswerType,
  type CommonPhrase,
  type Conversation,
  type ConversationEntry,
  Mark,
} from '../../src/common-modules/group/conversation/conversation';
import type { GroupServer } from '../../src/common-modules/group/group.server';
import type { PageRequest } from '../../src/shared/lists/paged-list';
import { now } from '../framework/days';
import { type Call, Refusal, findOrRefuse, operation, pageOf } from '../framework/operation';
import { worldPart } from '../framework/world';
import { notesOf } from '../health-record/patient-notes';
import { notify } from '../notifications';
import { accountOf } from '../people/accounts';
import { circleOperation } from './circle-operation';
import { communityOf, isDoctorOf } from './records/communities';
import { type Talk, newTalk, smartAnswers, talkAbout, talkOf, talks } from './records/conversations';
import { isExpired, membershipOf } from './records/memberships';

interface Phrase extends CommonPhrase {
  commonLanguageId: number;
  userId: number;
}

const phrases = worldPart((): Phrase[] => [
  { commonLanguageId: 71, userId: 2001, content: '请上传近三个月的化验单，我看过后再回复您。' },
  { commonLanguageId: 72, userId: 2001, content: '按时服药，清淡饮食，\n两周后复查。' },
]);

/** As whom somebody takes part. */
function roleIn({ world, account: { userId } }: Call, { patientUserId, circleId }: Talk) {
  if (patientUserId === userId) return 'patient';
  return isDoctorOf(communityOf(world, circleId), userId) ? 'doctor' : 'all';
}

function conversationSeen(call: Call, talk: Talk, page: PageRequest): Conversation {
  const { world, account } = call;
  const { entries, patientUserId, circleId: expertCircleId, closed, ...rest } = talk;
  const community = communityOf(world, expertCircleId);
  const patient = accountOf(world, patientUserId);
  const owner = accountOf(world, community.ownerId);
  const membership = membershipOf(world, patientUserId, expertCircleId);
  const asked = entries.filter(({ type }) => type === 'question');
  const inquiry = { patientUserId, expertCircleId, expertCircleName: community.name, name: patient.name };
  return {
    ...rest,
    questionId: asked.at(-1)?.id ?? '',
    expertCircleId,
    patientUserId,
    roleType: roleIn(call, talk),
    identity: community.ownerId === account.userId ? CircleIdentity.Owner : CircleIdentity.Guest,
    state: Number(closed),
    circleType: community.circleType,
    askFreeTime: rest.freeAgainQuestions ? `${community.askAgainTime}小时` : '',
    freeNewQuestions: Math.max(0, community.freeQuestionNumber - asked.length),
    extraFeePerQuestion: community.extraFeePerQuestion,
    memberExpiredFlag: !!membership && isExpired(membership),
    messageId: entries.filter(({ messageReminderId }) => messageReminderId).at(-1)?.messageReminderId,
    inquiry: { ...inquiry, faceUrl: patient.faceUrl, memoName: notesOf(world, account.userId, patientUserId).memoName },
    conversationList: pageOf([...entries].reverse(), page).map((entry) => {
      const { name, faceUrl } = entry.type === 'question' ? patient : owner;
      return { name, faceUrl, ...entry };
    }),
  };
}

/** Reading and writing conversations, and the phrases that doctors use often: the user's own area edits them, too. */
export const conversationOperations = [
  circleOperation('getQuestionDetailByState', (query, call) => {
    const { world, account } = call;
    const patientUserId = Number(query.currentUserId || account.userId);
    const isSought = (talk: Talk) =>
      query.conversationId
        ? String(talk.conversationId) === String(query.conversationId)
        : talk.patientUserId === patientUserId && String(talk.circleId) === String(query.circleId);
    const talk = talks(world).find(isSought);
    // A member who has not asked yet.
    if (!talk && !query.conversationId && query.circleId) {
      return conversationSeen(
        call,
        newTalk(0, communityOf(world, query.circleId).expertCircleId, patientUserId),
        query,
      );
    }
    if (!talk || roleIn(call, talk) === 'all') throw new Refusal('该问答不存在');
    return conversationSeen(call, talk, query);
  }),

  circleOperation('getQuestionDetailByPreview', (query, call) => {
    const talk = talkOf(call.world, query.conversationId);
    if (talk.privately === Mark.On && roleIn(call, talk) === 'all') throw new Refusal('该问答未公开');
    return conversationSeen(call, talk, query);
  }),

  /** From the answer bar, or as a smart diagnosis, whose texts come as the inside of a JSON text. */
  circleOperation('answerQuestion', (answer, call) => {
    const { world, account } = call;
    const talk = talkAbout(world, answer.questionId);
    if (roleIn(call, talk) !== 'doctor') throw new Refusal('您不能回答该问题');
    const answerId = world.newId();
    const { name, faceUrl } = account;
    const entry: ConversationEntry = {
      type: 'answer',
      id: answerId,
      answerId,
      questionId: answer.questionId,
      name,
      faceUrl,
    };
    const createTime = now();
    if ('params' in answer) {
      const plain = (text: string) => JSON.parse(`"${text}"`) as string;
      const { definitionDisease, definitionContent, messageId } = answer.params;
      const texts = { definitionDisease: plain(definitionDisease), definitionContent: plain(definitionContent) };
      const messageReminderId = Number(messageId || world.newId());
      const sent = { ...answer.params, ...texts };
      smartAnswers(world).push({
        messageReminderId,
        circleId: talk.circleId,
        doctorUserId: account.userId,
        createTime,
        sent,
      });
      const shown = { result: texts.definitionDisease, plan: texts.definitionContent, messageReminderId };
      talk.entries.push({ ...entry, ...shown, createTime, answerType: AnswerType.SmartDiagnosis });
    } else {
      const { answerContent, audioFileUrl, imageList } = answer;
      const content = { content: answerContent ?? '', audioFileUrl: audioFileUrl ?? undefined };
      talk.entries.push({ ...entry, ...content, createTime, imageList: imageList?.split(',') ?? [] });
    }
    const item = JSON.stringify({ conversationId: talk.conversationId, questionId: answer.questionId });
    const extras = { jpushType: '1', type: 'patient', expertCircleId: String(talk.circleId), item };
    notify(world, talk.patientUserId, extras, `${name}医生回答了您的问题`);
  }),

  operation<object, GroupServer['commonLanguageList']>(
    'POST',
    'h',
    'commonLanguage/list',
    (_params, { world, account }) => ({ list: phrases(world).filter(({ userId }) => userId === account.userId) }),
  ),

  operation<CommonPhrase, GroupServer['saveOrUpdateCommonLanguage']>(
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
];
