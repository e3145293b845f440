/*
 * Lists the questions of communities and takes new ones, from the price check to the notice for
 * the doctors. An order is checked first for membership, asker and price; the asking itself is a
 * callback handed to `sell`, which writes the entry, uses up the quota, credits the owner and
 * tells the doctors. Price and quota come from the same `quotaOf` that `getAskFreeCondition`
 * reports, so what the page shows and what the order demands follow one rule. Talks are the shared
 * state: one per patient and community, created with the first question.
 */
import { QAAssignmentType } from '../../src/common-modules/group/communities/community';
import type { QuestionSummary } from '../../src/common-modules/group/questions/question';
import type { QuestionServer } from '../../src/common-modules/group/questions/question.server';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { OrderType } from '../../src/core/payment/payment';
import { CircleType, Mark } from '../../src/shared/conversation/conversation';
import { Refusal, WholeReply, answersFor, pageOf } from '../framework/operation';
import { now } from '../framework/days';
import type { World } from '../framework/world';
import { earn } from '../money';
import { tell, tellDoctors } from './conversations';
import { ownTalk, quotaOf, useQuota } from './records/asking-quota';
import { communitiesLedBy, communityOf, isDoctorOf } from './records/communities';
import { type Talk, isTalkAnswered, newTalk, newestFirst, questionRow, talks } from './records/conversations';
import { isExpired, membershipOf } from './records/memberships';
import { sell } from './sell';

const answer = answersFor<QuestionServer>();

/**
 * Any free question, follow-up or new, makes the price 0. In inquiry room 510 a newcomer pays 30,
 * gets 2 follow-ups for 0, and then pays 30 again.
 */
const priceOf = ({ freeAgainQuestions, freeNewQuestions, extraFeePerQuestion }: ReturnType<typeof quotaOf>) =>
  freeAgainQuestions || freeNewQuestions ? 0 : extraFeePerQuestion;

/** Whoever looks in from outside reads what was asked, and not by whom. */
function previewRow(world: World, talk: Talk, viewerId: number): QuestionSummary {
  const row = questionRow(world, talk, viewerId);
  // The patient and the community's doctors, guests included, see the name; for others, name and
  // picture are replaced in a copy of the row.
  const takesPart = talk.patientUserId === viewerId || isDoctorOf(communityOf(world, talk.circleId), viewerId);
  return takesPart ? row : { ...row, patientName: '匿名患者', patientFaceUrl: '' };
}

/** Lists of questions, and asking. */
export const questionOperations = [
  answer('getQuestionListByPreview', 'POST', 'g', 'circle/', (query, { world, account }) => {
    // Talks marked private are left out for all viewers, even for the patient who wrote them. Ids
    // are compared as text, since the request's may be a string.
    const open = talks(world).filter(
      ({ circleId, privately }) => privately === Mark.Off && String(circleId) === String(query.circleId),
    );
    // The lower value of `top` comes first, and the newest among equals. `filter` has made a new
    // array, so sorting leaves the world's order alone.
    open.sort((one, other) => one.top - other.top || newestFirst(one, other));
    return { QAList: pageOf(open, query).map((talk) => previewRow(world, talk, account.userId)) };
  }),

  answer('getQuestionListByState', 'POST', 'g', 'circle/', (query, { world, account: { userId } }) => {
    const isOwn = query.pageType === UserRoleType.Patient;
    const led = communitiesLedBy(world, userId);
    // Patients get what they asked themselves, others what was asked in the communities they lead.
    // State 1 means answered, which includes closed talks; any other value means open.
    const found = talks(world).filter(
      (talk) =>
        (isOwn ? talk.patientUserId === userId : led.some((item) => item.expertCircleId === talk.circleId)) &&
        (!query.circleId || String(talk.circleId) === String(query.circleId)) &&
        isTalkAnswered(talk) === (String(query.state) === '1'),
    );
    return { QAList: pageOf(found.sort(newestFirst), query).map((talk) => questionRow(world, talk, userId)) };
  }),

  // The paid inquiries order by it, too. The question is asked once it is paid.
  answer('createQuestionOrderMain', 'PUT', 'h', 'orderMain/', (order, call) => {
    const { world, account } = call;
    const community = communityOf(world, order.expertCircleId);
    const { expertCircleId, name, ownerId, guests, qaAssignmentType } = community;
    const membership = membershipOf(world, account.userId, expertCircleId);
    // Inquiry rooms are open without membership; elsewhere an expired one counts as none.
    if (community.circleType !== CircleType.InquiryRoom && (!membership || isExpired(membership))) {
      throw new Refusal('加入智慧社区后才能提问');
    }
    if (ownerId === account.userId) throw new Refusal('不能向自己提问');
    // Another phone may have used up what was free when the page opened, or have paid for a question that brings more.
    const price = priceOf(quotaOf(community, ownTalk(call, expertCircleId)));
    // A missing amount becomes NaN, which equals no price, so such an order is refused as well.
    if (Number(order.money) !== price) {
      throw new Refusal(price ? `本次提问需支付${price}元，请返回后重新提问` : '本次提问免费，请返回后重新提问');
    }
    const ask = () => {
      // Looks the talk up again instead of keeping the one from the price check: if another order
      // has started it in the meantime, this question continues it and no second talk arises.
      let talk = ownTalk(call, expertCircleId);
      if (!talk) talks(world).push((talk = newTalk(world.newId(), expertCircleId, account.userId)));
      // A closed talk counts as answered, so the new question would never show up as waiting.
      talk.closed = false;
      // Has to run before the entry is added. `useQuota` recognises a first question by the empty
      // list; with the entry already there, it would be booked as a follow-up.
      useQuota(community, talk);
      const questionId = world.newId();
      talk.entries.push({
        type: 'question',
        id: questionId,
        questionId,
        content: order.questionContent,
        imageList: order.questionImages?.split(',') ?? [],
        createTime: now(),
        paid: Number(order.money),
      });
      // Yuan become hundredths, 39.9 thus 3990; rounding removes what floating-point
      // multiplication may leave behind.
      earn(call, ownerId, Math.round(Number(order.money) * 100), { subject: '图文咨询', community: name });
      // The owner is told in any case. Guests are told either all together or, under another
      // assignment type, just the one to whom this talk is assigned; a new talk has none.
      const asked = guests
        .map(({ doctorUserId }) => doctorUserId)
        .filter((userId) => qaAssignmentType === QAAssignmentType.Everyone || userId === talk.assignedDoctorId);
      for (const userId of [ownerId, ...asked]) {
        tell(call, userId, 'doctor', talk, questionId, `${account.name}在“${name}”向您提问`);
      }
      tellDoctors(world, talk, ownerId);
    };
    return new WholeReply(sell(call, OrderType.SubmitQuestion, `在“${name}”提问`, Number(order.money), ask));
  }),

  // The paid inquiries ask for it, too.
  answer('getAskFreeCondition', 'POST', 'h', 'conversation/askFreeCondition', ({ circleId }, call) => {
    const community = communityOf(call.world, circleId);
    const { expertCircleId } = community;
    return { expertCircleId, ...quotaOf(community, ownTalk(call, expertCircleId)) };
  }),
];
