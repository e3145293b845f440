/*
 * Answers the requests that read communities and those by which a member leaves one or picks its
 * doctor as the main one. Reading operations select `Community` records by ownership, guesthood or
 * membership, and mostly pass them through `seen`, which shapes them for the caller. Counts of
 * questions come from `talks`, compared by community. The two writing operations check membership
 * first and keep `mainCircles` in step with it.
 */
import type { CommunityServer } from '../../src/common-modules/group/communities/community.server';
import type { MembershipServer } from '../../src/common-modules/group/communities/membership.server';
import type { CircleDoctor, ExpertCircle } from '../../src/common-modules/group/communities/community';
import type { GroupServer } from '../../src/common-modules/group/group.server';
import { articleRow, articlesIn } from '../articles/records';
import { type Call, Refusal, answersFor, forEverybody, pageOf } from '../framework/operation';
import { findRecord } from '../health-record/record';
import { accountOf } from '../people/accounts';
import { communitiesOwnedBy } from '../people/rights';
import { circleSeenBy, mainCircles } from './circle-view';
import { type Community, communities, communitiesLedBy, communityOf, isDoctorOf } from './records/communities';
import { isTalkAnswered, newestFirst, questionRow, talks } from './records/conversations';
import { leaveCommunity, memberCount, membershipOf } from './records/memberships';

const answer = answersFor<CommunityServer & GroupServer & MembershipServer>();

/**
 * Shapes each community for the caller, whose account decides flags such as `isJoin` and
 * `identity`.
 */
const seen = ({ world, account }: Call, list: Community[]): ExpertCircle[] =>
  list.map((community) => circleSeenBy(world, community, account));

/**
 * An owner who also stands among the guests does not count as one, so the lists of owned and of
 * guest communities never share an entry.
 */
const isGuestIn = ({ ownerId, guests }: Community, userId: number) =>
  ownerId !== userId && guests.some(({ doctorUserId }) => doctorUserId === userId);

/** What a visitor has not joined yet, and could. */
const joinable = ({ world, account: { userId } }: Call) =>
  communities(world).filter(
    (community) => !isDoctorOf(community, userId) && !membershipOf(world, userId, community.expertCircleId),
  );

/** Reading communities, and what their members do with them. */
export const communityOperations = [
  // Articles and consultations ask for it, too.
  answer('myCircleList', 'PUT', 'h', 'expertCircle/', (_params, call) => {
    // The three lists are filtered independently: a doctor who has also joined a community as a
    // member finds it under `userCircleList` as well as in one of the doctor's lists.
    const { world, account } = call;
    const all = communities(world);
    return {
      ownerCircleList: seen(call, communitiesOwnedBy(world, account.userId)),
      expertCircleList: seen(
        call,
        all.filter((community) => isGuestIn(community, account.userId)),
      ),
      userCircleList: seen(
        call,
        all.filter(({ expertCircleId }) => membershipOf(world, account.userId, expertCircleId)),
      ),
    };
  }),

  // The circles of friends ask for it, too: without a doctor's id for those to which the caller may invite.
  answer('getCircleList', 'POST', 'g', 'expertCircle/', ({ userId, ...page }, call) => {
    // With a doctor's id, the search covers what that doctor leads; without one, just what the
    // caller owns. Paging comes before `seen`, so that only the communities of the asked page are
    // shaped.
    const { world, account } = call;
    const found = userId ? communitiesLedBy(world, Number(userId)) : communitiesOwnedBy(world, account.userId);
    return { list: seen(call, pageOf(found, page)) };
  }),

  answer('myCircleInfo', 'POST', 'g', 'circle/', (_params, call) => {
    const led = communitiesLedBy(call.world, call.account.userId);
    // Keeps the questions of all communities that the caller leads. With five talks, three of them
    // answered, `replyNum` is 3 and `noReplyNum` is 5 - 3 = 2.
    const asked = talks(call.world).filter(({ circleId }) => led.some((item) => item.expertCircleId === circleId));
    const replyNum = asked.filter(isTalkAnswered).length;
    // The member counts are added up per community, so a patient who belongs to two of them counts
    // twice.
    const patientNum = led.reduce((sum, community) => sum + memberCount(call.world, community), 0);
    return { patientNum, replyNum, noReplyNum: asked.length - replyNum };
  }),

  answer('circleNoReadNumber', 'POST', 'g', 'circle/', (_params, call) => {
    const led = communitiesLedBy(call.world, call.account.userId);
    // The same number as `noReplyNum` of `myCircleInfo`: both take the unanswered talks of the
    // communities that the caller leads.
    const waiting = talks(call.world).filter(
      (talk) => !isTalkAnswered(talk) && led.some(({ expertCircleId }) => expertCircleId === talk.circleId),
    );
    return { hospitalId: call.account.hospitalId, noReadNumber: waiting.length };
  }),

  answer('doctorFromPlumoraHospital', 'POST', 'g', 'circle/', ({}, { account }) => ({
    result: account.hospitalId === 301,
  })),

  answer('recommendCircleForQuery', 'POST', 'g', 'circle/', (page, call) => ({
    code: 0,
    // The page says that they are recommended after an operation.
    list: findRecord(call.world, call.account.userId).operations.length ? seen(call, joinable(call).slice(0, 4)) : [],
    ...page,
  })),

  answer('queryCircle', 'POST', 'g', 'circle/', (query, call) => ({
    expertCircles: pageOf(
      seen(call, communities(call.world)).filter(({ name, userName, departmentName = '', hospitalName = '' }) =>
        [name, userName, departmentName, hospitalName].some((text) => text.includes(query.keyword ?? '')),
      ),
      query,
    ),
  })),

  // Also for doctors whom a link invites, and who may not be known yet.
  forEverybody(
    answer('getCircleDetail', 'POST', 'g', 'circle/', ({ expertCircleId }, { world, account = { userId: 0 } }) =>
      circleSeenBy(world, communityOf(world, expertCircleId), account),
    ),
  ),

  answer('circleCategoryList', 'POST', 'g', 'circle/', ({ expertCircleId }, { world, account }) => {
    const community = communityOf(world, expertCircleId);
    // Being a member is not enough here: the answer contains counts and an article meant for the
    // community's doctors.
    if (!isDoctorOf(community, account.userId)) throw new Refusal('您不是该智慧社区的医生');
    // The id is taken from the record, not from the request, because the strict comparison below
    // would fail on an id that came as text.
    const { expertCircleId: id } = community;
    const asked = talks(world).filter(({ circleId }) => circleId === id);
    // `sort` reorders in place, which is harmless here because `filter` has made a new array; the
    // stored talks keep their order, on which `nextConversation` relies. Without any talk,
    // `latest` is undefined, and so is `question` in the answer.
    const [latest] = asked.sort(newestFirst);
    // The way to it lets the doctor change it.
    const written = articlesIn(world, community).find(({ authorId }) => authorId === account.userId);
    // The state belongs to the latest talk, while `unfinishedQuestionNumber` counts across the
    // whole community. A doctor who has written no article here gets an empty object for it.
    return {
      question: latest && {
        ...questionRow(world, latest, account.userId),
        questionState: Number(isTalkAnswered(latest)),
        unfinishedQuestionNumber: asked.filter((talk) => !isTalkAnswered(talk)).length,
      },
      article: written ? { ...articleRow(written), articleId: written.id, content: written.content ?? '' } : {},
    };
  }),

  answer('getCircleQAList', 'POST', 'g', 'circle/', (query, { world }) => {
    // The articles are cut to the asked page first, and only then turned into rows, each wrapped
    // in an object of its own.
    const shown = articlesIn(world, communityOf(world, query.expertCircleId));
    return { questionArticles: pageOf(shown, query).map((article) => ({ article: articleRow(article) })) };
  }),

  answer('getCircleDoctorList', 'POST', 'g', 'circle/', (query, { world }) => {
    const { ownerId, guests } = communityOf(world, query.circleId);
    // The owner comes first, then the guests in their stored order, so the first page begins with
    // the owner.
    const ids = [ownerId, ...guests.map(({ doctorUserId }) => doctorUserId)];
    const doctors = ids.map((userId): CircleDoctor => {
      // Name and picture fall back to empty texts, whereas department, position and hospital stay
      // undefined if the account lacks them.
      const { name = '', faceUrl = '', departmentValue, positionValue, hospitalValue } = accountOf(world, userId);
      const work = { department: departmentValue, position: positionValue, hospital: hospitalValue };
      return { userId, name, faceUrl, ...work };
    });
    return { list: pageOf(doctors, query) };
  }),

  answer('outCircle', 'POST', 'g', 'circle/', ({ expertCircleId }, { world, account }) => {
    const { expertCircleId: id } = communityOf(world, expertCircleId);
    // Checked before anything changes, so a refused request leaves both membership and main
    // community as they were.
    if (!membershipOf(world, account.userId, id)) throw new Refusal('您不在该智慧社区中');
    leaveCommunity(world, account.userId, id);
    // The main community is forgotten only if it is the one just left. Otherwise `circleSeenBy`
    // would go on marking a community as the main one after its member has gone.
    if (mainCircles(world).get(account.userId) === id) mainCircles(world).delete(account.userId);
  }),

  answer('updateUserMainDoctor', 'POST', 'g', 'circle/', ({ mainCircleId }, { world, account }) => {
    const { expertCircleId } = communityOf(world, mainCircleId);
    if (!membershipOf(world, account.userId, expertCircleId)) throw new Refusal('请先加入该智慧社区');
    // The map holds one community per user, so the new choice replaces the former one.
    mainCircles(world).set(account.userId, expertCircleId);
  }),
];
