import {
  MdtDoctorState,
  MdtPatientInfoState,
  MdtRoleType,
} from '../../src/common-modules/multi-disciplinary-team/mdt-codes';
import type { Id } from '../../src/core/http/server-reply';
import { Refusal, findOrRefuse } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import type { Account } from '../people/accounts';
import { sampleConsultations, sampleTeams } from './samples';

/** All that the operations on teams and consultations work on. */

export interface Team {
  id: number;
  name: string;
  imgUrl: string;
  departmentId: number;
  /** In yuan. */
  price: number;
  summary: string;
  isOnline: boolean;
  /** The leader is among them. */
  doctors: TeamDoctor[];
}

export interface TeamDoctor {
  userId: number;
  role: MdtRoleType;
  /** Has been invited, and has not answered. */
  isInvited?: boolean;
  /** The weight with which the doctor shares in the fees. */
  proportion: number;
}

export interface Consultation {
  id: number;
  teamId: number;
  patientId: number;
  /** The doctor who has launched it. */
  createdBy: number;
  createTime: string;
  /** In milliseconds. */
  date?: number;
  /** As it was set last; `consultationStateOf` knows what time has made of it. */
  state: MdtPatientInfoState;
  description: string;
  chiefComplaint: string;
  imgUrlList: string[];
  /** Those who were asked to it, the team's leader among them. */
  doctors: ConsultationDoctor[];
  opinions: Opinion[];
}

export interface ConsultationDoctor {
  userId: number;
  role: MdtRoleType;
  answer: MdtDoctorState;
  refuseReason?: string;
  isTempSecretary?: boolean;
}

export interface Opinion {
  userId: number;
  content: string;
  imgUrlList: string[];
  isFinal?: boolean;
}

export const teams = worldPart((): Team[] => structuredClone(sampleTeams));
export const consultations = worldPart((): Consultation[] => sampleConsultations());

export const teamOf = (world: World, id: Id) => findOrRefuse(teams(world), { id }, '该团队不存在');

export const leaderOf = ({ doctors }: Team) => doctors.find(({ role }) => role === MdtRoleType.Leader)!;

/** A team that the user leads. */
export function ledTeam(world: World, id: Id, { userId }: Account): Team {
  const team = teamOf(world, id);
  if (leaderOf(team).userId !== userId) throw new Refusal('只有组长可以操作');
  return team;
}

/** The user's place in a team or in a consultation. */
export const teamPlaceOf = <T extends { userId: number }>({ doctors }: { doctors: T[] }, userId: Id): T | undefined =>
  doctors.find((doctor) => String(doctor.userId) === String(userId));

/** Belongs to the team by now, and is not only invited. */
export function isMember(team: Team, { userId }: Account): boolean {
  const place = teamPlaceOf(team, userId);
  return !!place && !place.isInvited;
}

export const consultationOf = (world: World, id: Id) => findOrRefuse(consultations(world), { id }, '该会诊不存在');

/** A consultation with the user's place in it. It is nobody else's business. */
export function ownConsultation(world: World, id: Id, { userId }: Account) {
  const consultation = consultationOf(world, id);
  const place = teamPlaceOf(consultation, userId);
  if (!place) throw new Refusal('您没有参加该会诊');
  return { consultation, place };
}

/** A consultation begins by itself once its time has come. */
export function consultationStateOf({ state, date }: Consultation): MdtPatientInfoState {
  const hasBegun = state === MdtPatientInfoState.Waiting && date !== undefined && date <= Date.now();
  return hasBegun ? MdtPatientInfoState.Running : state;
}

/** A temporary secretary does in this consultation what a secretary does. */
export const roleIn = ({ role, isTempSecretary }: ConsultationDoctor): MdtRoleType =>
  isTempSecretary ? MdtRoleType.Secretary : role;

/** The roles in which a doctor takes part in the consultations about a patient, or is asked to. */
export const rolesOver = (world: World, doctorUserId: number, patientUserId: number): MdtRoleType[] =>
  consultations(world)
    .filter(({ patientId }) => patientId === patientUserId)
    .flatMap((consultation) => teamPlaceOf(consultation, doctorUserId) ?? [])
    .filter(({ answer }) => answer !== MdtDoctorState.Refused)
    .map(roleIn);
