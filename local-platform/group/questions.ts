import { Mark } from '../../src/common-modules/group/conversation/conversation';
import type { GroupServer } from '../../src/common-modules/group/group.server';
import type { QuestionOrder } from '../../src/common-modules/group/questions/question';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { OrderType } from '../../src/core/payment/payment';
import { WholeReply, operation, pageOf } from '../framework/operation';
import { now } from '../framework/days';
import { notify } from '../notifications';
import { circleOperation } from './circle-operation';
import { communities, communityOf, isDoctorOf } from './records/communities';
import { isAnswered, newTalk, questionRow, questionsIn, talks } from './records/conversations';
import { sell } from './sell';

/** Newest first, as every list shows them. */
const newestFirst = <T>(list: T[]) => [...list].reverse();

/** Lists of questions, and asking. */
export const questionOperations = [
  circleOperation('getQuestionListByPreview', (query, { world, account }) => {
    const open = talks(world).filter(
      ({ circleId, privately }) => privately === Mark.Off && String(circleId) === String(query.circleId),
    );
    return { QAList: pageOf(newestFirst(open), query).map((talk) => questionRow(world, talk, account.userId)) };
  }),

  circleOperation('getQuestionListByState', (query, { world, account: { userId } }) => {
    const isOwn = query.pageType === UserRoleType.Patient;
    const led = communities(world).filter((community) => isDoctorOf(community, userId));
    const found = talks(world).filter(
      (talk) =>
        (isOwn ? talk.patientUserId === userId : led.some((item) => item.expertCircleId === talk.circleId)) &&
        (!query.circleId || String(talk.circleId) === String(query.circleId)) &&
        isAnswered(talk) === (String(query.state) === '1'),
    );
    return { QAList: pageOf(newestFirst(found), query).map((talk) => questionRow(world, talk, userId)) };
  }),

  // The paid inquiries order by it, too. The question is asked once it is paid.
  operation<QuestionOrder, GroupServer['createQuestionOrderMain']>(
    'PUT',
    'h',
    'orderMain/createQuestionOrderMain',
    (order, call) => {
      const { world, account } = call;
      const { expertCircleId, name, ownerId } = communityOf(world, order.expertCircleId);
      const ask = () => {
        let talk = talks(world).find(
          (item) => item.circleId === expertCircleId && item.patientUserId === account.userId,
        );
        if (!talk) talks(world).push((talk = newTalk(world.newId(), expertCircleId, account.userId)));
        talk.closed = false;
        const questionId = world.newId();
        talk.entries.push({
          type: 'question',
          id: questionId,
          questionId,
          content: order.questionContent,
          imageList: order.questionImages?.split(',') ?? [],
          createTime: now(),
        });
        const item = JSON.stringify({ conversationId: talk.conversationId, questionId });
        const extras = { jpushType: '1', type: 'doctor', expertCircleId: String(expertCircleId), item };
        notify(world, ownerId, extras, `${account.name}在“${name}”向您提问`);
      };
      return new WholeReply(sell(call, OrderType.SubmitQuestion, `在“${name}”提问`, Number(order.money), ask));
    },
  ),

  // The paid inquiries ask for it, too.
  operation<{ circleId: string }, GroupServer['getAskFreeCondition']>(
    'POST',
    'h',
    'conversation/askFreeCondition',
    ({ circleId }, { world, account }) => {
      const { expertCircleId, askAgainTime, freeQuestionNumber, extraFeePerQuestion } = communityOf(world, circleId);
      const own = talks(world).find(
        (talk) => talk.circleId === expertCircleId && talk.patientUserId === account.userId,
      );
      const asked = own ? questionsIn(own).length : 0;
      return {
        expertCircleId,
        askFreeTime: own?.freeAgainQuestions ? `${askAgainTime}小时` : '',
        freeNewQuestions: Math.max(0, freeQuestionNumber - asked),
        freeAgainQuestions: own?.freeAgainQuestions ?? 0,
        extraFeePerQuestion,
      };
    },
  ),
];
