import type { Id } from '../../src/core/http/server-reply';
import { type Call, Refusal, required } from '../framework/operation';
import { accountOf } from '../people/accounts';
import { communitiesLedBy } from './records/communities';
import { talks } from './records/conversations';
import { membersOf } from './records/memberships';

/** The patient whom a call is about: the caller's own account, unless only doctors may call, or a patient of the caller's. */
export function patientOf({ world, account }: Call, patientUserId: Id | undefined, who: 'doctor' | 'anyone') {
  const patient = accountOf(world, required({ patientUserId }, 'patientUserId'));
  if (patient === account && who === 'anyone') return patient;
  const isTreated = communitiesLedBy(world, account.userId).some(
    (community) =>
      talks(world).some(
        (talk) => talk.circleId === community.expertCircleId && talk.patientUserId === patient.userId,
      ) || membersOf(world, community).some(({ userId }) => userId === patient.userId),
  );
  if (!isTreated) throw new Refusal('该患者不在您的智慧社区中');
  return patient;
}
