import { createdPatients } from '../consultation-teams/patients';
import { type World, worldPart } from '../framework/world';
import { type Community, communities, isDoctorOf } from '../group/records/communities';
import { talks } from '../group/records/conversations';
import { memberships } from '../group/records/memberships';
import { accountOf, isVerified } from '../people/accounts';
import { shareCircle } from '../social/records/circles';

/** What somebody has decided about who reads the own health record. */
interface Decisions {
  /** By the doctor's user id: whether that one may. */
  doctors: Map<number, boolean>;
  /** Whether the doctors may who follow the same circles of friends. */
  socialCircles: boolean;
}

const decisions = worldPart(() => new Map<number, Decisions>());

export function decisionsOf(world: World, userId: number): Decisions {
  const made = decisions(world);
  if (!made.has(userId)) made.set(userId, { doctors: new Map(), socialCircles: false });
  return made.get(userId)!;
}

/** The communities that a patient has joined, or has asked something in. */
export function communitiesOf(world: World, patientUserId: number): Community[] {
  const places = [...memberships(world), ...talks(world).map((talk) => ({ ...talk, userId: talk.patientUserId }))];
  const joined = new Set(places.filter(({ userId }) => userId === patientUserId).map(({ circleId }) => circleId));
  return communities(world).filter(({ expertCircleId }) => joined.has(expertCircleId));
}

/** Those who have opened the patient's account. */
const foundersOf = (world: World, patientUserId: number): number[] =>
  createdPatients(world)
    .filter((created) => created.patientUserId === patientUserId)
    .map(({ doctorUserId }) => doctorUserId);

/** Those who look after a patient, each of whom the patient decides about. */
export const doctorsOf = (world: World, patientUserId: number): number[] => [
  ...new Set([
    ...communitiesOf(world, patientUserId).map(({ ownerId }) => ownerId),
    ...foundersOf(world, patientUserId),
  ]),
];

/** Whether a patient is one of a doctor's own, by a community, where guests count as well, or by the doctor's opening the account. */
export const isLookedAfterBy = (world: World, patientUserId: number, doctorUserId: number): boolean =>
  communitiesOf(world, patientUserId).some((community) => isDoctorOf(community, doctorUserId)) ||
  foundersOf(world, patientUserId).includes(doctorUserId);

export const isWithdrawn = (world: World, patientUserId: number, doctorUserId: number): boolean =>
  decisionsOf(world, patientUserId).doctors.get(doctorUserId) === false;

/** Whether a patient lets a doctor read the health record because they follow the same circle of friends. */
const isOpenToCircles = (world: World, patientUserId: number, doctorUserId: number): boolean =>
  decisionsOf(world, patientUserId).socialCircles &&
  !isWithdrawn(world, patientUserId, doctorUserId) &&
  isVerified(accountOf(world, doctorUserId)) &&
  shareCircle(world, patientUserId, doctorUserId);

/**
 * Whether a patient lets a doctor read the health record. `openToDoctors` speaks for the doctors of whom the patient has
 * decided nothing yet. Guests of a community have what its owner has. Whoever was refused by name has no other way in.
 */
export function isOpenTo(
  world: World,
  { userId, openToDoctors }: { userId: number; openToDoctors: boolean },
  doctorUserId: number,
): boolean {
  if (isWithdrawn(world, userId, doctorUserId)) return false;
  const { doctors } = decisionsOf(world, userId);
  const may = (doctor: number) => doctors.get(doctor) ?? openToDoctors;
  return (
    communitiesOf(world, userId).some((community) => isDoctorOf(community, doctorUserId) && may(community.ownerId)) ||
    (foundersOf(world, userId).includes(doctorUserId) && may(doctorUserId)) ||
    isOpenToCircles(world, userId, doctorUserId)
  );
}
