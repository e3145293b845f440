import type { ConsultationServer } from '../../src/common-modules/text-image-inquiry/consultation.server';
import type { RelationAccount } from '../../src/common-modules/text-image-inquiry/inquiry';
import { IdCardUtils } from '../../src/core/person/id-card-utils';
import { CircleType, Mark } from '../../src/shared/conversation/conversation';
import { ageOn } from '../framework/days';
import { Refusal, answersFor, pageOf, required } from '../framework/operation';
import { worldPart } from '../framework/world';
import { openConversation } from '../group/conversations';
import { ownTalk, quotaOf } from '../group/records/asking-quota';
import { communityOf } from '../group/records/communities';
import {
  type Talk,
  inOneLine,
  isTalkAnswered,
  latest,
  newestFirst,
  questionsIn,
  talks,
} from '../group/records/conversations';
import { accountOf, findAccount } from '../people/accounts';
import { roomOf } from './doctors';

const answer = answersFor<ConsultationServer>();

/** To the patient an inquiry stays answered after a follow-up, which brings it before the doctor again. */
const hasAnswer = ({ entries }: Talk) => entries.some(({ type }) => type === 'answer');

const minute = (talk: Talk) => latest(talk).slice(0, 16);

/** For whom somebody may ask, by user id: the relatives whose accounts the user shares, and whoever was added. */
const relations = worldPart(() => new Map<number, RelationAccount[]>());

/**
 * What patients have asked doctors by text and pictures. An inquiry is the patient's conversation in the doctor's inquiry
 * room, so it is ordered, paid and answered as every question in a community.
 */
export const inquiryOperations = [
  answer('qaDetailFromList', 'POST', 'h', 'conversation/', (query, call) => {
    required(query, 'conversationId');
    const conversation = openConversation(call, query);
    const community = communityOf(call.world, conversation.expertCircleId);
    // The viewer's own terms. An inquiry room gives no free questions, and calls its free follow-ups by their name.
    const { extraFeePerQuestion, freeAgainQuestions } = quotaOf(community, ownTalk(call, community.expertCircleId));
    return { ...conversation, extraFeePerQuestion, freeNewQuestions: freeAgainQuestions };
  }),

  answer('consultationList', 'POST', 'h', 'consultation/list', (query, { world, account }) => {
    const own = talks(world).filter(
      (talk) =>
        talk.patientUserId === account.userId &&
        communityOf(world, talk.circleId).circleType === CircleType.InquiryRoom &&
        hasAnswer(talk) === (Number(query.state) === 1),
    );
    const list = pageOf(own.sort(newestFirst), query).map((talk) => {
      const { name, faceUrl } = accountOf(world, communityOf(world, talk.circleId).ownerId);
      const content = inOneLine(questionsIn(talk).at(-1));
      return { conversationId: talk.conversationId, name, faceUrl, content, time: minute(talk) };
    });
    return { list };
  }),

  answer('doctorConsultationList', 'POST', 'g', 'consultation/', (query, { world }) => {
    const { expertCircleId } = roomOf(world, required(query, 'userId'));
    const open = talks(world).filter(
      (talk) => talk.circleId === expertCircleId && talk.privately !== Mark.On && isTalkAnswered(talk),
    );
    open.sort((one, other) => one.top - other.top || newestFirst(one, other));
    const list = pageOf(open, query).map((talk) => {
      const { conversationId: id, top } = talk;
      return { id, top, question: inOneLine(questionsIn(talk).at(-1)), time: minute(talk) };
    });
    return { list };
  }),

  answer('getRelationAccount', 'POST', 'g', 'consultation/', (_params, { world, account }) => {
    const relatives = account.relatives.map(({ unionId }): RelationAccount => {
      const { userId, name, sex, birthday } = findAccount(world, (other) => other.unionId === unionId)!;
      return { userId, name, gender: sex, age: birthday ? ageOn(birthday) : undefined };
    });
    return { list: [...relatives, ...(relations(world).get(account.userId) ?? [])] };
  }),

  answer('addRelationAccount', 'POST', 'g', 'consultation/', (form, { world, account }) => {
    const { name, gender, idCode, phone, relationValue } = form;
    if (![name, gender, idCode, phone, relationValue].every(Boolean)) throw new Refusal('请完整填写所有数据');
    const idCards = new IdCardUtils();
    const added = {
      userId: world.newId(),
      name,
      gender: gender === '1' ? '男' : '女',
      age: idCards.hasLayout(idCode) ? ageOn(idCards.getBirth(idCode, '-')) : undefined,
    };
    relations(world).set(account.userId, [...(relations(world).get(account.userId) ?? []), added]);
  }),

  answer('getRelationList', 'POST', 'g', 'userRelation/', () => ({
    list: ['父亲', '母亲', '配偶', '子女', '兄弟姐妹', '其他'].map((relationValue) => ({ relationValue })),
  })),
];
