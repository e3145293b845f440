import { type World, worldPart } from '../framework/world';
import { communitiesLedBy } from '../group/records/communities';
import { membersOf, membershipOf } from '../group/records/memberships';

/** Patients for whom a doctor has opened the account. */
export const createdPatients = worldPart(() => [
  { doctorUserId: 2001, patientUserId: 1006 },
  { doctorUserId: 2001, patientUserId: 1014 },
  { doctorUserId: 2001, patientUserId: 1015 },
  { doctorUserId: 2002, patientUserId: 1012 },
]);

export const patientsCreatedBy = (world: World, doctorUserId: number): number[] =>
  createdPatients(world)
    .filter((created) => created.doctorUserId === doctorUserId)
    .map(({ patientUserId }) => patientUserId);

/** The members of the communities that a doctor looks after. Some are in more than one. */
export const communityPatientsOf = (world: World, doctorUserId: number) =>
  communitiesLedBy(world, doctorUserId).flatMap((community) =>
    membersOf(world, community).map(({ userId }) => ({ userId, expertCircleName: community.name })),
  );

export const isPatientOf = (world: World, patientUserId: number, doctorUserId: number): boolean =>
  patientsCreatedBy(world, doctorUserId).includes(patientUserId) ||
  communitiesLedBy(world, doctorUserId).some(({ expertCircleId }) =>
    membershipOf(world, patientUserId, expertCircleId),
  );
