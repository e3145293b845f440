/*
 * Shows callers which doctors may read their health record, and stores their decisions for doctors
 * and for social circles. Changes go into what `decisionsOf` holds for the caller, while the
 * doctor list asks `mayRead` for the outcome instead of reading the stored decision.
 */
import { PublicFlag } from '../../src/common-modules/my-info/health-permission';
import type { HealthPermissionServer } from '../../src/common-modules/my-info/health-permission.server';
import { Refusal, answersFor, operation } from '../framework/operation';
import { communitiesOf, decisionsOf, doctorsOf } from '../health-record/access';
import { mayRead } from '../health-record/record';
import { accountOf } from '../people/accounts';

const answer = answersFor<HealthPermissionServer>();

/** Who may look into the caller's health record. */
export const recordPermissionOperations = [
  answer('getJoinCircleDoctorList', 'PUT', 'h', 'health/', ({ circleId }, { world, account }) => {
    const joined = communitiesOf(world, account.userId);
    const asked = circleId
      ? joined.filter(({ expertCircleId }) => String(expertCircleId) === String(circleId))
      : joined;
    // With a community named, only its owner is listed, and nobody if the caller has not joined
    // it. Otherwise all the caller's doctors are, each with the joined communities that doctor
    // owns, which may be none.
    const doctors = circleId ? asked.map(({ ownerId }) => ownerId) : doctorsOf(world, account.userId);
    return doctors.map((userId) => {
      const doctor = accountOf(world, userId);
      return {
        doctorUserId: userId,
        name: doctor.name,
        faceUrl: doctor.faceUrl,
        publicFlag: mayRead(world, doctor, account.userId) ? PublicFlag.Granted : PublicFlag.Withdrawn,
        circleList: asked
          .filter(({ ownerId }) => ownerId === userId)
          .map(({ name, faceUrl }) => ({ circleName: name, circleFaceUrl: faceUrl })),
      };
    });
  }),

  answer('setHealthPublicByDoctors', 'PUT', 'h', 'health/setHealthRecordPublic', (params, { world, account }) => {
    const own = doctorsOf(world, account.userId);
    // "2001,2002" becomes [2001, 2002]. An empty text becomes [0], not an empty list.
    const named = params.doctorIds.split(',').map(Number);
    // All ids are checked before the first decision is written, so a single wrong one leaves
    // everything unchanged.
    if (!named.every((userId) => own.includes(userId))) throw new Refusal('您没有加入该医生的智慧社区');
    const { doctors } = decisionsOf(world, account.userId);
    // Any flag other than `Granted` is stored as false; the entry is kept, not removed.
    for (const userId of named) doctors.set(userId, Number(params.publicFlag) === PublicFlag.Granted);
  }),

  answer('getSocialHealthAuthentication', 'POST', 'e', 'userCommon/', (_params, { world, account }) => ({
    authentication: decisionsOf(world, account.userId).socialCircles,
  })),

  operation<{ socialCircleOpen: boolean }>('POST', 't', 'me/setHealthAuthentication', (params, { world, account }) => {
    // A missing value counts as closed.
    decisionsOf(world, account.userId).socialCircles = !!params.socialCircleOpen;
  }),
];
