/*
 * Answers requests about consultations of several doctors: lists, details, invitations and the
 * leader's decision. A request first finds the consultation and the caller's place in it. That
 * place decides which list the consultation is in and what the caller may do. Views are built
 * afresh from records and accounts, with states and roles given as strings. The two kinds of
 * decision change the records and then tell the doctor who created the consultation.
 */
import {
  MdtDoctorState,
  MdtPatientInfoState,
  MdtRoleType,
} from '../../src/common-modules/multi-disciplinary-team/mdt-codes';
import type {
  MdtPatientDoctor,
  MdtPatientInfo,
  MdtTask,
} from '../../src/common-modules/multi-disciplinary-team/mdt-consultation';
import { MdtAnswer } from '../../src/common-modules/multi-disciplinary-team/mdt-notice';
import type { MdtServerApis } from '../../src/common-modules/multi-disciplinary-team/mdt.server';
import type { Id } from '../../src/core/http/server-reply';
import { answersFor, operation, pageOf, required } from '../framework/operation';
import type { World } from '../framework/world';
import { accountOf } from '../people/accounts';
import { tellDoctor } from './news';
import {
  type Consultation,
  type ConsultationDoctor,
  consultationOf,
  consultations,
  ownConsultation,
  teamPlaceOf,
  roleIn,
  consultationStateOf,
  teamOf,
} from './records';

const answer = answersFor<MdtServerApis>();

const { Pending, Refused, Waiting, Finished, AwaitsLeader } = MdtPatientInfoState;

/** In which list a consultation stands: "1" waits for this doctor, "2" is under way, "3" is over for him. */
export function listOf(consultation: Consultation, { role, answer }: ConsultationDoctor): string {
  // The order of the tests matters. Being over is tested first and outweighs the role. A leader is
  // then sorted by the consultation's state, other doctors by their own answer: while it awaits
  // the leader, it is in "1" for him but in "2" for a member who has joined.
  const state = consultationStateOf(consultation);
  if ([Refused, Finished].includes(state) || answer === MdtDoctorState.Refused) return '3';
  if (role === MdtRoleType.Leader) return state === AwaitsLeader ? '1' : '2';
  return answer === MdtDoctorState.Invited ? '1' : '2';
}

/** The patient, the time and the state, as the lists and the consultation's own page show them. */
function headOf(world: World, consultation: Consultation) {
  const { name, faceUrl } = accountOf(world, consultation.patientId);
  return {
    patientInfoId: consultation.id,
    patientInfoState: String(consultationStateOf(consultation)),
    patientName: name,
    patientUrl: faceUrl,
    consultationDate: consultation.date,
  };
}

function taskOf(world: World, consultation: Consultation, place: ConsultationDoctor): MdtTask {
  // personNum counts all entries in doctors, whatever they answered. The detail's personNumAgree
  // counts only those who joined.
  const { teamId, createTime, doctors } = consultation;
  return {
    ...headOf(world, consultation),
    patientInfoTypeName: `${teamOf(world, teamId).name}会诊`,
    createTime,
    personNum: doctors.length,
    userRoleType: String(roleIn(place)),
  };
}

/**
 * Used for doctors with a place and for those merely listed as not asked, who have no refuseReason
 * or isTempSecretary.
 */
function doctorView(world: World, doctor: ConsultationDoctor): MdtPatientDoctor {
  const { userId, answer, refuseReason, isTempSecretary } = doctor;
  const { name, faceUrl, departmentValue, hospitalValue } = accountOf(world, userId);
  return {
    userId,
    userName: name,
    userFaceUrl: faceUrl,
    userRoleType: String(roleIn(doctor)),
    userDepartment: departmentValue,
    userHospital: hospitalValue,
    state: String(answer),
    refuseReason,
    isTempSecretary,
  };
}

/** Doctors of the team who have not been asked stand at the end, so that they still can be. */
function doctorsAround(world: World, consultation: Consultation): MdtPatientDoctor[] {
  // Leaves out doctors flagged isInvited in the team and those who already have a place in this
  // consultation, so nobody is listed twice.
  const others = teamOf(world, consultation.teamId).doctors.filter(
    ({ userId, isInvited }) => !isInvited && !teamPlaceOf(consultation, userId),
  );
  // These entries exist for the view only. They are not added to the consultation's doctors, so
  // they do not count in personNumAgree.
  const notAsked = others.map(({ userId, role }) => ({ userId, role, answer: MdtDoctorState.NotInvited }));
  return [...consultation.doctors, ...notAsked].map((doctor) => doctorView(world, doctor));
}

/**
 * The place must be the caller's own: doctorRoleType, isJoined and isMeCreate are all told from
 * it, so the same consultation looks different to different doctors.
 */
function detailOf(world: World, consultation: Consultation, place: ConsultationDoctor): MdtPatientInfo {
  const { patientId, createdBy, description, chiefComplaint, imgUrlList, doctors } = consultation;
  return {
    ...headOf(world, consultation),
    patientId,
    doctorRoleType: String(roleIn(place)),
    isJoined: String(place.answer),
    isMeCreate: createdBy === place.userId,
    chiefComplaint,
    description,
    imgUrlList,
    patientDoctorList: doctorsAround(world, consultation),
    personNumAgree: doctors.filter(({ answer }) => answer === MdtDoctorState.Joined).length,
  };
}

/** Consultations as those who take part in them know them. */
export const consultationOperations = [
  answer('myMdtGroupPatient', 'POST', 'g', 'mdtPatientInfo/', (query, { world, account }) => {
    const type = required(query, 'type');
    // Without mdtGroupId the consultations of all the caller's teams count. The place is tested
    // first because listOf and taskOf cannot do without one. The type is compared strictly, so it
    // has to be the string "1", "2" or "3".
    const tasks = consultations(world).flatMap((consultation) => {
      const place = teamPlaceOf(consultation, account.userId);
      const isAskedFor = !query.mdtGroupId || String(consultation.teamId) === String(query.mdtGroupId);
      return place && isAskedFor && listOf(consultation, place) === type ? [taskOf(world, consultation, place)] : [];
    });
    // Nothing found is answered with null instead of an empty list. Paging comes last, so that
    // pages are cut from the caller's matching consultations only.
    return { list: tasks.length ? pageOf(tasks, query) : null };
  }),

  operation<{ patientInfoId: Id }>(
    'POST',
    'g',
    'mdtPatientDoctor/findPatientInfoDetail',
    (params, { world, account }) => {
      const { consultation, place } = ownConsultation(world, required(params, 'patientInfoId'), account);
      return { detail: detailOf(world, consultation, place) };
    },
  ),

  operation<{ patientInfoId: Id }>('POST', 'g', 'mdtPatientInfo/doctorJoinedInfo', (params, { world, account }) => {
    // Unlike the detail, this lists only doctors with an entry in the consultation and leaves out
    // team members who have not been asked.
    const { consultation } = ownConsultation(world, required(params, 'patientInfoId'), account);
    return { patientDoctorUserList: consultation.doctors.map((doctor) => doctorView(world, doctor)) };
  }),

  answer('joinPatientGroupOrNot', 'POST', 'g', 'mdtPatientDoctor/', (params, { world, account }) => {
    const { type, refuseReason } = params;
    const consultation = consultationOf(world, required(params, 'patientInfoId'));
    const place = teamPlaceOf(consultation, account.userId);
    // Also catches a caller without a place, and a second answer to the same invitation, since the
    // first one has moved it away from Invited.
    if (place?.answer !== MdtDoctorState.Invited) return { code: -1, msg: '该邀请已失效' };
    if (consultationStateOf(consultation) === Finished) return { code: -1, msg: '会诊已结束' };
    // The last of the checks. They all stand before the change below, so a request that is turned
    // down leaves the invitation open.
    if (type === MdtAnswer.Refuse && !refuseReason) return { code: -1, msg: '请填写拒绝理由' };

    const agrees = type === MdtAnswer.Agree;
    // Writes into the place itself, so teamPlaceOf has to hand out the stored entry and not a
    // copy. In an open consultation a member's "1" becomes "2" on agreeing and "3" on refusing.
    Object.assign(place, { answer: agrees ? MdtDoctorState.Joined : MdtDoctorState.Refused, refuseReason });
    const { name } = accountOf(world, consultation.patientId);
    const text = agrees
      ? `${account.name}医生同意参加${name}患者的多学科会诊`
      : `${account.name}医生不能参加${name}患者的多学科会诊：${refuseReason}`;
    tellDoctor(world, consultation, consultation.createdBy, text);
    return { code: 0 };
  }),

  answer('agreePatientInfoOrNot', 'POST', 'g', 'mdtPatientDoctor/', (params, { world, account }) => {
    const { consultation, place } = ownConsultation(world, required(params, 'patientInfoId'), account);
    // Objections are reported here through success, where answering an invitation uses code.
    if (place.role !== MdtRoleType.Leader) return { success: false, msg: '只有组长可以操作' };
    // Allows one decision per consultation: both outcomes below move the stored state away from
    // AwaitsLeader, so a repeated request ends here.
    if (consultation.state !== AwaitsLeader) return { success: false, msg: '该会诊已处理' };

    const agrees = params.type === MdtAnswer.Agree;
    // Agreement leads to Waiting when a date is set and to Pending when there is none yet. Without
    // agreement the state is Refused, with or without a date.
    consultation.state = agrees ? (consultation.date === undefined ? Pending : Waiting) : Refused;
    // The decision doubles as the leader's own answer. Joined also lets him into the discussion,
    // which admits nobody else.
    place.answer = agrees ? MdtDoctorState.Joined : MdtDoctorState.Refused;
    const { name } = accountOf(world, consultation.patientId);
    const text = `组长${account.name}医生${agrees ? '同意' : '拒绝'}了您为${name}患者发起的多学科会诊`;
    tellDoctor(world, consultation, consultation.createdBy, text);
    return { success: true };
  }),
];
