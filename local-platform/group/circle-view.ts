/*
 * Turns a stored community into the `ExpertCircle` that one viewer gets, by joining it with its
 * owner's account, the viewer's membership and application, and the world's talks. The result is
 * computed anew at each call, so a change in those records shows at the next reading.
 * `mainCircles` is state shared with the operations that choose a main doctor or leave a
 * community.
 */
import { CircleIdentity, type ExpertCircle } from '../../src/common-modules/group/communities/community';
import { ApplyState } from '../../src/common-modules/group/communities/membership';
import { daysAgo } from '../framework/days';
import { type World, worldPart } from '../framework/world';
import { type Account, accountOf } from '../people/accounts';
import type { Community } from './records/communities';
import { isTalkAnswered, talks } from './records/conversations';
import { applicationOf, applications, isExpired, memberCount, membershipOf, willExpire } from './records/memberships';

/** The community whose doctor a patient has made the main one, by user id. */
export const mainCircles = worldPart(() => new Map([[1001, 501]]));

/** A community as the app gets it: what it is, and how the viewer stands to it. */
export function circleSeenBy(world: World, community: Community, viewer: Pick<Account, 'userId'>): ExpertCircle {
  // What is taken out here is sent under another name or in another form; whatever remains in
  // `settings` goes to the app as it is, including a field added to `Community` later.
  const { expertCircleId, ownerId, withReview, guests, ...settings } = community;
  const owner = accountOf(world, ownerId);
  const membership = membershipOf(world, viewer.userId, expertCircleId);
  const application = applicationOf(world, viewer.userId, expertCircleId);
  // Somebody who is both owner and guest gets the identity of the owner, which is tested first
  // below.
  const isGuest = guests.some(({ doctorUserId }) => doctorUserId === viewer.userId);
  const isOwner = ownerId === viewer.userId;
  // The owner alone gets this count; other viewers get the text 'null'.
  const waiting = applications(world).filter(
    ({ circleId, state }) => circleId === expertCircleId && state === ApplyState.Pending,
  );
  // Owner and guests get this count, others the text 'null'.
  const unanswered = talks(world).filter((talk) => talk.circleId === expertCircleId && !isTalkAnswered(talk));
  return {
    ...settings,
    expertCircleId,
    userId: ownerId,
    userName: owner.name ?? '',
    userFaceurl: owner.faceUrl,
    departmentName: owner.departmentValue,
    positionValue: owner.positionValue,
    hospitalName: owner.hospitalValue,
    workExperience: owner.workExperience,
    mainDoctorId: ownerId,
    joinCheckFlag: Number(withReview),
    joinSwitch: 1,
    currentPatientNumber: memberCount(world, community),
    unfinishedTaskNumber: isOwner || isGuest ? unanswered.length : 'null',
    applyNumber: isOwner ? waiting.length : 'null',
    applyState: application?.state ?? 0,
    appyId: application?.id,
    isJoin: !!membership,
    expiredFlag: !!membership && isExpired(membership),
    willExpiredFlag: !!membership && willExpire(membership),
    expiredTime: membership?.until ?? daysAgo(0),
    patientNoRead: 0,
    isMainCircle: mainCircles(world).get(viewer.userId) === expertCircleId,
    isExpertJoin: isGuest,
    identity: isOwner ? CircleIdentity.Owner : isGuest ? CircleIdentity.Guest : undefined,
  };
}
