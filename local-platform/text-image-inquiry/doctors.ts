/*
 * Answers the requests about doctors who take inquiries: searching them, a doctor's page, ratings
 * and follows. A doctor is reached through the inquiry room they own: its owner id leads to the
 * account, its circle id to the talks and comments. doctorIn joins these into one profile and
 * works out the rates anew each time. Ratings and follows are kept per world. rateable decides
 * whether a question may still be rated, both for the doctor's page and when a rating comes in.
 */
import type { Id } from '../../src/core/http/server-reply';
import type { ConsultationServer } from '../../src/common-modules/text-image-inquiry/consultation.server';
import type {
  CommentForm,
  DoctorComment,
  DoctorFilter,
  InquiryDoctorDetail,
} from '../../src/common-modules/text-image-inquiry/inquiry';
import { CircleType } from '../../src/shared/conversation/conversation';
import { areas, areasOf } from '../dictionary/areas';
import { departments, positions } from '../dictionary/hospitals';
import { daysAgo, now } from '../framework/days';
import {
  type Call,
  Refusal,
  WholeReply,
  answersFor,
  findOrRefuse,
  operation,
  pageOf,
  required,
} from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { type Community, communities, communitiesLedBy, communityOf } from '../group/records/communities';
import { type Talk, isTalkAnswered, questionsIn, talkAbout, talks } from '../group/records/conversations';
import { sampleInquiries } from '../group/records/sample-inquiries';
import { type Account, accountOf, worksAt } from '../people/accounts';

const answer = answersFor<ConsultationServer>();

/**
 * The question keeps a rating from being given twice; the circle is how a doctor's ratings are
 * found.
 */
interface Comment extends DoctorComment {
  questionId: number;
  circleId: number;
}

/** Newest first. */
const comments = worldPart((world): Comment[] =>
  sampleInquiries.map(({ conversationId, circleId, patientUserId, day, starNum, comment }) => ({
    questionId: conversationId + 1,
    circleId,
    faceUrl: accountOf(world, patientUserId).faceUrl,
    starNum,
    time: daysAgo(day - 1),
    content: comment,
  })),
);

/** Doctors by the user who follows them, the latest first. */
const follows = worldPart(() => new Map([[1001, [2002]]]));

/**
 * The empty list for a user without follows is not stored, so a change has to be written back with
 * `set`.
 */
const followedBy = (world: World, userId: number) => follows(world).get(userId) ?? [];

const rooms = (world: World) => communities(world).filter(({ circleType }) => circleType === CircleType.InquiryRoom);

/** Where a doctor answers inquiries. */
export const roomOf = (world: World, doctorUserId: Id): Community =>
  findOrRefuse(rooms(world), { ownerId: doctorUserId }, '该医生未开通图文问诊');

const talksIn = (world: World, { expertCircleId }: Community): Talk[] =>
  talks(world).filter(({ circleId }) => circleId === expertCircleId);

const commentsIn = (world: World, { expertCircleId }: Community): Comment[] =>
  comments(world).filter(({ circleId }) => circleId === expertCircleId);

/**
 * 2 of 3 gives 67%. With nothing to count it gives undefined, which keeps "no ratings yet" apart
 * from 0%.
 */
const percent = (part: number, whole: number) => (whole ? `${Math.round((part / whole) * 100)}%` : undefined);

function doctorIn({ world, account }: Call, room: Community): InquiryDoctorDetail {
  const { userId, name, faceUrl, departmentValue, positionValue, hospitalValue, workExperience } = accountOf(
    world,
    room.ownerId,
  );
  // Four and five stars count as good: ratings of 5, 4 and 3 give 67%. `consultRate` is the share
  // of talks that are answered.
  const rated = commentsIn(world, room);
  const asked = talksIn(world, room);
  return {
    ...{ userId, name, faceUrl, department: departmentValue, position: positionValue, hospital: hospitalValue },
    introduce: workExperience,
    goodCommentRate: percent(rated.filter(({ starNum }) => starNum > 3).length, rated.length),
    consultRate: percent(asked.filter(isTalkAnswered).length, asked.length),
    consultNum: asked.length,
    consultationFee: room.extraFeePerQuestion,
    askAgainTime: room.askAgainTime,
    askAgainNumber: room.askAgainNumber,
    consultationCircleId: room.expertCircleId,
    followFlag: followedBy(world, account.userId).includes(userId),
  };
}

/** The viewer's latest question in a room, once it is answered, unless it has been rated. */
function rateable({ world, account: { userId } }: Call, room: Community): number | undefined {
  const own = talksIn(world, room).find(({ patientUserId }) => patientUserId === userId);
  const question = own && isTalkAnswered(own) ? questionsIn(own).at(-1) : undefined;
  // Without an answered talk `question` is undefined, no comment matches it, and the result is
  // undefined as well. Question 31 gives 31 until a comment holds 31.
  return comments(world).some(({ questionId }) => questionId === question?.id) ? undefined : (question?.id as number);
}

/**
 * Reads the number in front of the percent sign, so "67%" sorts as 67 and not as text. A missing
 * rate counts as 0.
 */
const rate = (text?: number | string) => parseInt(String(text ?? 0), 10);

/** By the ids of the sort orders. */
const orders: Record<
  number,
  { name: string; compare: (one: InquiryDoctorDetail, other: InquiryDoctorDetail) => number }
> = {
  1: { name: '综合排序', compare: () => 0 },
  2: { name: '好评率优先', compare: (one, other) => rate(other.goodCommentRate) - rate(one.goodCommentRate) },
  3: { name: '接诊量优先', compare: (one, other) => other.consultNum! - one.consultNum! },
  4: { name: '价格从低到高', compare: (one, other) => one.consultationFee! - other.consultationFee! },
};

/** Everything that the filters ask of a doctor; one that is not set asks nothing. */
function suits(doctor: Account, { keyword, areaId, departmentId, positionId }: DoctorFilter): boolean {
  const department = departments.find(({ id }) => id === doctor.departmentId);
  // An unset filter lets everybody through. Ids are compared as text, so "12" matches 12.
  const isOneOf = (wanted: Id | undefined, ...ids: (Id | undefined)[]) =>
    !wanted || ids.some((id) => String(id) === String(wanted));
  // The parent department counts too, so choosing it also finds doctors in the departments
  // directly below it.
  return (
    worksAt(doctor, keyword) &&
    isOneOf(areaId, ...areasOf(doctor.hospitalValue).map(({ id }) => id)) &&
    isOneOf(departmentId, department?.id, department?.pId) &&
    isOneOf(positionId, doctor.positionId)
  );
}

/** "全部科室" is a choice of another list. */
const realDepartments = departments.filter(({ id }) => id !== 1);

const done = () => new WholeReply({ code: 200 });

/** Doctors and what they offer: the search, a doctor's page, who follows whom, and what patients say. */
export const inquiryDoctorOperations = [
  answer('consultationSearch', 'POST', 'g', 'consultation/search', (filter, call) => {
    const found = rooms(call.world).filter(({ ownerId }) => suits(accountOf(call.world, ownerId), filter));
    const sorted = found.map((room) => doctorIn(call, room));
    // Sorted before paging, so that the order runs across pages. An unknown `sortId` gives no
    // compare function; sort then compares the profiles as text, which is the same for plain
    // objects, and the order stays.
    sorted.sort(orders[Number(filter.sortId)]?.compare);
    return pageOf(sorted, filter);
  }),

  answer('departmentList', 'POST', 'g', 'department/', (page, call) =>
    pageOf(
      realDepartments.filter(({ id }) =>
        rooms(call.world).some((room) => accountOf(call.world, room.ownerId).departmentId === id),
      ),
      page,
    ).map(({ id, name }) => ({ id, name })),
  ),

  operation('POST', 'g', 'department/departmentTree', () => ({
    tree: realDepartments.map(({ id, name, pId }) => ({ id, name, parentId: pId || '' })),
  })),

  answer('getArea', 'GET', 'e', 'area', () => [...areas]),

  answer('positionList', 'POST', 'g', 'department/', () => ({
    list: positions,
  })),

  answer('sortParamList', 'POST', 'g', 'consultation/', () => ({
    list: Object.entries(orders).map(([id, { name }]) => ({ id: Number(id), name })),
  })),

  answer('doctorPage', 'POST', 'g', 'consultation/', (params, call) => {
    const room = roomOf(call.world, required(params, 'userId'));
    // The inquiry room is a community too, but it is kept out of the doctor's circles.
    const led = communitiesLedBy(call.world, room.ownerId).filter(
      ({ circleType }) => circleType !== CircleType.InquiryRoom,
    );
    return {
      doctorInfo: doctorIn(call, room),
      circleList: led.map(({ expertCircleId, name, faceUrl }) => ({
        circleId: expertCircleId,
        expertCircleName: name,
        expertCircleFaceUrl: faceUrl,
      })),
      questionId: rateable(call, room),
    };
  }),

  answer('commentList', 'POST', 'g', 'consultation/', (query, { world }) => ({
    list: pageOf(commentsIn(world, roomOf(world, required(query, 'userId'))), query),
  })),

  operation<CommentForm>('POST', 'h', 'consultation/comment', ({ content, questionId, starNum }, call) => {
    const { world, account } = call;
    const { patientUserId, circleId } = talkAbout(world, questionId);
    const isOwn = patientUserId === account.userId;
    // Only the patient may rate, and only the question that rateable names: the latest one,
    // answered and not yet rated. Both ids become text, so a number and its string form match.
    if (!isOwn || String(rateable(call, communityOf(world, circleId))) !== String(questionId)) {
      throw new Refusal('该问诊暂时不能评价');
    }
    // Written as a negated range so that a missing `starNum`, which fails both comparisons, is
    // refused as well.
    if (!(starNum >= 1 && starNum <= 5) || !content?.trim()) throw new Refusal('请填写评价');
    const { faceUrl } = account;
    // The id is stored as a number because rateable compares with ===; a text id would never
    // match, and the question could be rated again. The comment goes in front, as the list is
    // newest first.
    comments(world).unshift({
      questionId: Number(questionId),
      circleId,
      faceUrl,
      starNum,
      time: now().slice(0, 10),
      content,
    });
    return done();
  }),

  answer('followList', 'POST', 'h', 'consultationFollowDoctor/', (page, { world, account }) => ({
    list: pageOf(followedBy(world, account.userId), page).map((doctorUserId) => {
      const { name, faceUrl, departmentValue, positionValue, hospitalValue } = accountOf(world, doctorUserId);
      const work = { department: departmentValue, position: positionValue, hospital: hospitalValue };
      return { doctorUserId, doctorName: name, doctorFaceUrl: faceUrl, ...work };
    }),
  })),

  operation<{ doctorUserId: Id }>(
    'POST',
    'h',
    'consultationFollowDoctor/followDoctor',
    (params, { world, account }) => {
      const { ownerId } = roomOf(world, required(params, 'doctorUserId'));
      // Taking the doctor out first avoids a duplicate and moves a repeated follow to the front:
      // following 2005 again turns 2002, 2005 into 2005, 2002.
      const others = followedBy(world, account.userId).filter((id) => id !== ownerId);
      follows(world).set(account.userId, [ownerId, ...others]);
      return done();
    },
  ),

  operation<{ doctorUserId: Id }>('POST', 'h', 'consultationFollowDoctor/delFollow', (params, { world, account }) => {
    const left = String(required(params, 'doctorUserId'));
    // No room is looked up here, so a follow can be dropped even if the doctor has none; a doctor
    // who was not followed changes nothing.
    const others = followedBy(world, account.userId).filter((id) => String(id) !== left);
    follows(world).set(account.userId, others);
    return done();
  }),
];
