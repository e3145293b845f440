import type { Id } from '../../src/core/http/server-reply';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { type Call, Refusal } from '../framework/operation';
import type { World } from '../framework/world';
import { isLookedAfterBy } from '../health-record/access';
import { mayRead } from '../health-record/record';
import { type Community, communities, communityOf } from '../group/records/communities';
import { shareCircle, socialCircles } from '../social/records/circles';
import { followedBy } from '../social/records/follows';
import { letters } from '../social/records/letters';
import { replies, topics } from '../social/records/topics';
import { type Account, accountOf, isVerified } from './accounts';

/*
 * Who may do what in the communities and in the circles of friends. Every operation asks here, and tells the reason, so that
 * none offers what another refuses. Who reads a health record is said by `health-record/access.ts`.
 */

export const isPatient = ({ roleType }: Account): boolean => roleType === UserRoleType.Patient;

/** Verified doctors and assistants look after patients. */
export const isProfessional = (account: Account): boolean => isVerified(account) && !isPatient(account);

/** Those who have followed, posted, answered or written something in the circles of friends. */
const participantsIn = (world: World): Set<number | undefined> =>
  new Set([
    ...socialCircles(world).flatMap(({ followers }) => [...followers]),
    ...[...topics(world), ...replies(world)].map(({ userId }) => userId),
    ...letters(world).map(({ from }) => from),
  ]);

/**
 * Says who is there for the caller in the circles of friends: verified doctors, and whoever takes part. Others have an
 * account for their health, as a child whose parents have opened it, and are there for their doctors alone, and for those
 * with whom they have exchanged letters.
 */
export function reachableFor({ world, account }: Call): (person: Account) => boolean {
  const participants = participantsIn(world);
  const partners = new Set(
    letters(world).flatMap(({ from, to }) => (from === account.userId ? to : to === account.userId ? from : [])),
  );
  return (person) =>
    person === account ||
    participants.has(person.userId) ||
    followedBy(world, person.userId).size > 0 ||
    partners.has(person.userId) ||
    (person.roleType === UserRoleType.Doctor && isVerified(person)) ||
    isLookedAfterBy(world, person.userId, account.userId);
}

/** Somebody whom the caller finds in the circles of friends. */
export function personInCircles(call: Call, userId: Id): Account {
  const person = accountOf(call.world, userId);
  if (!reachableFor(call)(person)) throw new Refusal('该用户没有加入交流圈');
  return person;
}

/** Why the caller keeps no tags for somebody; nothing for a patient whom the caller looks after, or has to do with. */
function whyNoTags({ world, account }: Call, person: Account): string | undefined {
  if (!isProfessional(account)) return '完成认证后，才能给患者设置标签';
  if (!isPatient(person)) return '只能给患者设置标签';
  const { userId } = person;
  const isKnown =
    isLookedAfterBy(world, userId, account.userId) ||
    shareCircle(world, userId, account.userId) ||
    mayRead(world, account, userId);
  return isKnown ? undefined : '该患者不在您的智慧社区或交流圈中，不能设置标签';
}

export const mayTag = (call: Call, userId: number): boolean => !whyNoTags(call, accountOf(call.world, userId));

/** A patient to whom the caller gives tags. */
export function patientToTag(call: Call, userId: Id): Account {
  const patient = accountOf(call.world, userId);
  const reason = whyNoTags(call, patient);
  if (reason) throw new Refusal(reason);
  return patient;
}

export const communitiesOwnedBy = (world: World, userId: number): Community[] =>
  communities(world).filter(({ ownerId }) => ownerId === userId);

/** The community, for its owner alone. */
export function ownCommunity({ world, account }: Call, expertCircleId: Id | null | undefined): Community {
  const community = communityOf(world, expertCircleId);
  if (community.ownerId !== account.userId) throw new Refusal('仅圈主可以操作');
  return community;
}
