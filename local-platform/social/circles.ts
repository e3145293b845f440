/*
 * Answers the requests about circles: listing, searching, ranking, following, inviting and
 * applying for a new one. They share the circles kept in the world, whose `followers` sets are
 * changed in place, so the next list shows a follow or its end at once. Lists are filtered or
 * sorted first, then cut by `pageOf`, and then turned into rows that carry the viewer's own
 * `followFlag`. An application is checked and answered straight away, while the circle itself is
 * added later by `openCircle`, from a timer.
 */
import type { SocialCircleInfo, SocialCircleRow } from '../../src/common-modules/social/circle';
import type { SocialCircle } from '../../src/common-modules/group/members/member';
import type { Id } from '../../src/core/http/server-reply';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { type Call, Refusal, operation, pageOf } from '../framework/operation';
import { notify } from '../notifications';
import { isVerified } from '../people/accounts';
import { personInCircles } from '../people/rights';
import { type Circle, circleOf, circleTags, circlesFollowedBy, socialCircles } from './records/circles';
import { answer } from './social-operation';

/** A circle in a list of the viewer's. Doctors' patients are invited from the same list, by other names. */
const rowFor =
  ({ account }: Call) =>
  ({ circleId, circleName, circleImgUrl, followers }: Circle): SocialCircleRow & SocialCircle => ({
    circleId,
    circleName,
    circleImgUrl,
    circleFaceUrl: circleImgUrl,
    userNum: followers.size,
    followFlag: followers.has(account.userId),
  });

/**
 * Without a keyword the default '' is part of any name, so all the circles pass.
 */
const named = (circles: Circle[], keyword = '') => circles.filter(({ circleName }) => circleName.includes(keyword));

/**
 * Sorts a copy: sorting in place would reorder the world's own list, which the other operations
 * show in its stored order.
 */
const byFollowers = (circles: Circle[]) => [...circles].sort((a, b) => b.followers.size - a.followers.size);

interface Application {
  socialCircle: { name: string; imgUrl: string };
  tagIds: Id[];
}

/** How long somebody looks at an application. */
const EXAMINATION = 4000;

function openCircle({ world, account: { userId } }: Call, { socialCircle, tagIds }: Application) {
  const circleId = world.newId();
  const { name: circleName, imgUrl: circleImgUrl } = socialCircle;
  // The owner follows from the start, and `cancelSocialCircle` keeps it so. Without this the new
  // circle would be missing from the owner's `myCircle`.
  const followers = new Set([userId]);
  socialCircles(world).push({
    circleId,
    ownerId: userId,
    circleName,
    circleImgUrl,
    tagIds: tagIds.map(Number),
    followers,
  });
  const extras = { jpushType: '4', socialCircleId: String(circleId) };
  // Sent after the push, so the circle can already be found when the message arrives.
  notify(world, userId, extras, `您申请的交流圈“${circleName}”已通过审核`);
}

export const circleOperations = [
  answer('myCircle', 'PUT', 't', 'socialCircle/', ({ keyword, ...page }, call) =>
    pageOf(named(circlesFollowedBy(call.world, call.account.userId), keyword), page).map(rowFor(call)),
  ),

  answer('mySocialCircleList', 'PUT', 't', 'socialCircleUser/', (_params, call) =>
    circlesFollowedBy(call.world, call.account.userId).map(rowFor(call)),
  ),

  answer('listByKeyword', 'PUT', 't', 'socialCircle/', ({ keyword, tagIds, ...page }, call) => {
    // Tag ids may come as text, and `includes` compares strictly, so they become numbers like the
    // stored ones. One shared tag is enough: ['3', '6'] finds the samples 61, 63 and 66. No tags
    // means no restriction.
    const tags = tagIds.map(Number);
    const found = named(socialCircles(call.world), keyword).filter(
      ({ tagIds: own }) => !tags.length || own.some((tag) => tags.includes(tag)),
    );
    return pageOf(found, page).map(rowFor(call));
  }),

  operation<{ queryName: string }, SocialCircleRow[]>('PUT', 't', 'socialCircle/querySocialCircle', (query, call) =>
    named(socialCircles(call.world), query.queryName).map(rowFor(call)),
  ),

  answer('popularCircleList', 'PUT', 't', 'socialCircle/', (page, call) => {
    const popular = byFollowers(socialCircles(call.world));
    // The pages are counted over the whole ranking, not the slice: 8 circles at a `pageSize` of 5
    // make 2.
    return { list: pageOf(popular, page).map(rowFor(call)), pages: Math.ceil(popular.length / page.pageSize) };
  }),

  operation<{ socialCircleId: Id }, { circleInfo: SocialCircleInfo }>(
    'PUT',
    't',
    'socialCircle/socialDetail',
    ({ socialCircleId }, call) => {
      const { circleId: id, circleName: name, circleImgUrl: imgUrl, followers } = circleOf(call.world, socialCircleId);
      // This reply gives the viewer's following as 1 or 0, where the rows have a boolean.
      const concerns = Number(followers.has(call.account.userId));
      return { circleInfo: { id, name, imgUrl, userNum: followers.size, concerns, userFaceurl: imgUrl } };
    },
  ),

  operation<{ circleIds: string[] }>('POST', 't', 'socialCircleUser/addSocialCircle', ({ circleIds }, call) => {
    // Adding to a set twice changes nothing, so following again does not raise `userNum`.
    for (const id of circleIds) circleOf(call.world, id).followers.add(call.account.userId);
    return { success: true };
  }),

  operation<{ circleIds: string[] }>('POST', 't', 'socialCircleUser/cancelSocialCircle', ({ circleIds }, call) => {
    for (const id of circleIds) {
      const { ownerId, followers } = circleOf(call.world, id);
      if (ownerId === call.account.userId) throw new Refusal('您是圈主，不能取消关注');
      followers.delete(call.account.userId);
    }
    return { success: true };
  }),

  answer('sendInviteJPush', 'PUT', 't', 'socialCircle/', ({ circleId, invitedUser }, call) => {
    const { world, account } = call;
    const { circleName } = circleOf(world, circleId);
    const extras = { jpushType: '4', socialCircleId: String(circleId) };
    notify(world, personInCircles(call, invitedUser).userId, extras, `${account.name}邀请您关注交流圈“${circleName}”`);
  }),

  operation<Application>('POST', 't', 'socialCircle/editCircle', (application, call) => {
    const { account } = call;
    if (account.roleType !== UserRoleType.Doctor || !isVerified(account))
      throw new Refusal('只有认证医生可以创建交流圈');
    if (!application.socialCircle.name.trim()) throw new Refusal('请输入交流圈的名字');
    // The reply does not wait for the circle. `unref` keeps the pending timer from holding the
    // process open.
    setTimeout(() => openCircle(call, application), EXAMINATION).unref();
    return { success: true };
  }),

  answer('tagDict', 'PUT', 't', 'socialTag/', () => circleTags),
];
