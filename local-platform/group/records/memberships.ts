/*
 * Records who belongs to which community and until when, along with applications to join and
 * proposed moves. A membership is a span of days; expiry is worked out by comparing its end with
 * today, and an expired one stays in the list until somebody leaves or renews. Joining and
 * extending write to the same records that the lookups return. Large sample communities get their
 * members on the first call of `membersOf`, and `memberCount` has to know whether that has
 * happened.
 */
import { ApplyState, ChangeCircleState } from '../../../src/common-modules/group/communities/membership';
import { daysAgo } from '../../framework/days';
import { type World, worldPart } from '../../framework/world';
import { crowdIds } from '../../people/people';
import type { Community } from './communities';

interface Membership {
  userId: number;
  circleId: number;
  /** Days, the last one included. */
  since: string;
  /**
   * Compared as text with other days from `daysAgo`, so it must keep that format.
   */
  until: string;
  /** Joined without paying. */
  free: boolean;
}

export interface Application {
  id: number;
  circleId: number;
  patientUserId: number;
  applyReason: string;
  applyTime: string;
  state: ApplyState;
}

/** A patient's move, which waits for the patient's answer at first. */
interface Move {
  id: number;
  patientUserId: number;
  /**
   * `from` and `to` are ids of communities: the sample would take patient 1001 from 501 to 502.
   */
  from: number;
  to: number;
  state: ChangeCircleState | number;
}

/**
 * `joined` counts days back and `left` days ahead. A negative `left` makes an ended membership:
 * -35 gives an end 35 days ago.
 */
const member = (userId: number, circleId: number, joined: number, left: number, free = false): Membership => ({
  userId,
  circleId,
  since: daysAgo(joined),
  until: daysAgo(-left),
  free,
});

export const memberships = worldPart((): Membership[] => [
  member(1001, 501, 100, 265),
  // About to end, and ended.
  member(1001, 503, 355, 10),
  member(1001, 508, 400, -35),
  member(1002, 501, 30, 335),
  member(1003, 501, 200, 165),
  member(1003, 509, 20, 345, true),
  member(1004, 501, 300, 65, true),
  member(1004, 502, 150, 215),
  member(1004, 509, 20, 345, true),
]);

/**
 * The id spreads the samples over the last days: 604 was sent 4 days ago, 605 today.
 */
const application = (id: number, circleId: number, patientUserId: number, state: ApplyState, applyReason: string) => ({
  id,
  circleId,
  patientUserId,
  applyReason,
  applyTime: `${daysAgo(id % 5)} 09:30:00`,
  state,
});

export const applications = worldPart((): Application[] => [
  application(601, 505, 1001, ApplyState.Pending, '林医生您好，我上周三看过您的门诊，血糖和尿蛋白都偏高。'),
  application(602, 506, 1001, ApplyState.Agreed, '准备开始腹膜透析。'),
  application(603, 507, 1001, ApplyState.Refused, '想了解内瘘手术。'),
  application(604, 505, 1003, ApplyState.Pending, '父亲有糖尿病肾病，想替他咨询。'),
  application(605, 502, 1002, ApplyState.Pending, ''),
]);

export const moves = worldPart((): Move[] => [
  { id: 701, patientUserId: 1001, from: 501, to: 502, state: ChangeCircleState.NotAnswered },
]);

/**
 * Ids of the communities whose crowd already lies in `memberships`.
 */
const crowdMade = worldPart(() => new Set<number>());

/**
 * Adds the crowd as a mere number while its members are not made yet, and afterwards counts them
 * in the list, so they are never counted twice. Expired memberships count, too.
 */
export const memberCount = (world: World, { expertCircleId, crowd }: Community) =>
  memberships(world).filter(({ circleId }) => circleId === expertCircleId).length +
  (crowdMade(world).has(expertCircleId) ? 0 : crowd);

export function membersOf(world: World, community: Community): Membership[] {
  const { expertCircleId, crowd } = community;
  if (crowd && !crowdMade(world).has(expertCircleId)) {
    // Marks the community so that a second call does not add the crowd again.
    crowdMade(world).add(expertCircleId);
    // Spreads the joining days over 360 days. Index 0 joined today with 365 days left, index 359
    // has 6 left, and index 360 starts over, so nobody in the crowd has expired when made.
    const joined = crowdIds(crowd).map((userId, index) =>
      member(userId, expertCircleId, index % 360, 365 - (index % 360), true),
    );
    memberships(world).push(...joined);
  }
  return memberships(world).filter(({ circleId }) => circleId === expertCircleId);
}

/**
 * Returns an expired membership as well; callers that need a valid one also ask `isExpired`.
 */
export const membershipOf = (world: World, userId: number, expertCircleId: number) =>
  memberships(world).find((found) => found.userId === userId && found.circleId === expertCircleId);

/**
 * Strictly less, because the last day still belongs to the membership.
 */
export const isExpired = ({ until }: Membership) => until < daysAgo(0);

/**
 * True with 0 to 29 days left; an end exactly 30 days ahead is not close yet.
 */
export const willExpire = (membership: Membership) => !isExpired(membership) && membership.until < daysAgo(-30);

/** Lets somebody in for a year, or for another one. */
export function joinCommunity(world: World, userId: number, { expertCircleId, feePerYear }: Community) {
  const found = membershipOf(world, userId, expertCircleId);
  if (!found) {
    memberships(world).push(member(userId, expertCircleId, 0, 365, !feePerYear));
    return;
  }
  // Renewing changes the existing record, even an expired one, so a patient keeps a single
  // membership per community.
  extend(found, 365);
}

/** From its end, or from today where that has passed. */
export function extend(membership: Membership, days: number) {
  // Days that are left are kept: with 10 to go, 365 more end 375 days from today. A membership
  // that ended 35 days ago starts from 0 and ends 365 days from today, so the gap is not charged.
  const daysLeft = isExpired(membership) ? 0 : (Date.parse(membership.until) - Date.parse(daysAgo(0))) / 86_400_000;
  membership.until = daysAgo(-daysLeft - days);
}

export function leaveCommunity(world: World, userId: number, expertCircleId: number) {
  const found = membershipOf(world, userId, expertCircleId);
  // Leaving without being a member changes nothing.
  if (found) memberships(world).splice(memberships(world).indexOf(found), 1);
}

/**
 * The latest application of a patient to a community. The one that let the patient in ends with the membership: whoever
 * wants to come back applies anew.
 */
export function applicationOf(world: World, patientUserId: number, expertCircleId: number) {
  // Latest by position in the list, not by `applyTime`, so new applications must be appended at
  // the end.
  const latest = applications(world)
    .filter((found) => found.patientUserId === patientUserId && found.circleId === expertCircleId)
    .at(-1);
  const membership = membershipOf(world, patientUserId, expertCircleId);
  // Affects applications in state `Passed` alone; a pending or refused one is returned whether or
  // not there is a membership.
  const isOver = latest?.state === ApplyState.Passed && (!membership || isExpired(membership));
  return isOver ? undefined : latest;
}
