import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, type Outcome, isNotRefused, isCodeZero } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import type {
  MdtConsultationAnswer,
  MdtOpinionForm,
  MdtOpinions,
  MdtPatientDoctor,
  MdtPatientInfo,
  MdtTask,
  MdtTaskQuery,
} from './mdt-consultation';
import type {
  MDTLaunchSubmitData,
  MdtGroupChoice,
  MdtLaunchDoctor,
  MdtPatient,
  MdtPatientForm,
  MdtPatientQuery,
} from './mdt-launch';
import type { MdtAnswer } from './mdt-notice';
import type {
  MdtDoctorQuery,
  MdtFoundDoctor,
  MdtGroup,
  MdtGroupAnswer,
  MdtGroupForm,
  MdtGroupInfo,
  MdtGroupItem,
  MdtGroupQuery,
  MdtInvitation,
  MdtRoleTransfer,
  MdtShares,
  MdtWechatJoin,
} from './mdt-team';

/** Everything the platform does for consultations between doctors, and for the teams that hold them. */
@Injectable({ providedIn: 'root' })
export class MdtServerApis extends ServerApis {
  // Teams

  getMyMdtGroupNum() {
    return this.data<{ groupNum?: number }>('POST', 'g', 'mdtGroup/getMyMdtGroupNum');
  }

  getMyMdtGroupList(query: MdtGroupQuery) {
    return this.rows<MdtGroupItem>('POST', 'g', 'mdtGroup/getMyMdtGroupList', query);
  }

  createMdtGroup(form: MdtGroupForm) {
    return this.outcome('POST', 'g', 'mdtGroup/createMdtGroup', form, isCodeZero);
  }

  getMdtGroupInfo(group: { mdtGroupId: Id }) {
    return this.data<MdtGroupInfo>('POST', 'g', 'mdtGroup/getMdtGroupInfo', group);
  }

  /** What everybody may know of a team. Needs no login. */
  getMdtGroupInfoByNotLogin(mdtGroupId: Id) {
    return this.data<{ groupContentInfo?: MdtGroup }>('POST', 'g', 'mdtGroup/getMdtGroupInfoAnon', { mdtGroupId });
  }

  /** Puts a team online (1) or offline (2). */
  changeEnableForMdtGroup(change: { groupId: Id; type: Id }) {
    return this.outcome('POST', 'g', 'mdtGroup/changeEnableForMdtGroup', change);
  }

  /** The teams in which the user can launch a consultation. */
  getMyMdtGroupForPatient(page: PageRequest) {
    return this.rows<MdtGroupChoice>('POST', 'g', 'mdtGroup/getMyMdtGroupForPatient', page);
  }

  /** The doctors of a team who can take part in a consultation. */
  getMemberList(group: { mdtGroupId?: Id }) {
    return this.rows<MdtLaunchDoctor>('POST', 'g', 'mdtGroup/getMemberList', group);
  }

  delMdtGroup(groupId: Id) {
    return this.outcome('DELETE', 'g', 'mdtGroup/delMdtGroup', { groupId }, isCodeZero);
  }

  // Doctors in a team

  searchDoctorForMdt(query: MdtDoctorQuery) {
    const found = this.data<{ doctorInfo?: MdtFoundDoctor[] | null }>(
      'POST',
      'g',
      'mdtGroupDoctor/searchDoctorForMdt',
      query,
    );
    return found.pipe(map((data) => data?.doctorInfo ?? []));
  }

  inviteDoctorForMdtByJpush(invitation: MdtInvitation) {
    return this.outcome('POST', 'g', 'mdtGroupDoctor/inviteDoctorForMdtByJpush', invitation);
  }

  inviteDoctorFromContacts(invitation: object) {
    return this.reply('POST', 'g', 'mdtGroupDoctor/inviteDoctorFromContacts', invitation);
  }

  /** Takes several doctors out of a team, their user ids joined by ",". */
  deleteGroupDoctor(doctors: { doctorIds: string; mdtGroupId?: Id }) {
    return this.reply('POST', 'g', 'mdtGroupDoctor/deleteGroupDoctor', doctors);
  }

  transferRoleType(transfer: MdtRoleTransfer) {
    return this.outcome('POST', 'g', 'mdtGroupDoctor/transferRoleType', transfer);
  }

  /** Says how the doctors of a team share its fees. */
  updateProportion(shares: MdtShares) {
    return this.reply('POST', 'g', 'mdtGroupDoctor/updateProportion', shares);
  }

  /** Answers the invitation into a team. */
  joinGroupOrNot(answer: MdtGroupAnswer) {
    return this.outcome('POST', 'g', 'mdtGroupDoctor/joinGroupOrNot', answer, isNotRefused);
  }

  /** Joins a team by a shared link. Needs no login: phone number and code say who it is. */
  joinGroupByWechatInvite(form: MdtWechatJoin) {
    return this.outcome('POST', 'g', 'mdtGroupDoctor/joinGroup', form, isCodeZero);
  }

  outGroup(mdtGroupId: Id) {
    return this.outcome('POST', 'g', 'mdtGroupDoctor/outGroup', { mdtGroupId }, isCodeZero);
  }

  cancelSecretarialIdentity(secretary: { mdtGroupId: Id; doctorUserId: Id }) {
    return this.outcome('POST', 'g', 'mdtGroupDoctor/cancelSecretarialIdentity', secretary, isCodeZero);
  }

  getInvitedGroupList() {
    return this.reply('POST', 'g', 'mdtGroupDoctor/getInvitedGroupList');
  }

  // Consultations

  findPatientListForMdt(query: MdtPatientQuery) {
    return this.rows<MdtPatient>('PUT', 'g', 'mdtPatientInfo/findPatientListForMdt', query);
  }

  myMdtGroupPatient(query: MdtTaskQuery) {
    return this.rows<MdtTask>('POST', 'g', 'mdtPatientInfo/myMdtGroupPatient', query);
  }

  createMdtPatientInfoByDoctor(launch: MDTLaunchSubmitData) {
    return this.outcomeOrMsg<{ patientInfoId: Id }>('POST', 'g', 'mdtPatientInfo/createMdtPatientInfoByDoctor', launch);
  }

  /** The doctors asked to a consultation, with their answers. */
  doctorJoinedInfo(consultation: { patientInfoId: Id }) {
    const found = this.data<{ patientDoctorUserList?: MdtPatientDoctor[] | null }>(
      'POST',
      'g',
      'mdtPatientInfo/doctorJoinedInfo',
      consultation,
    );
    return found.pipe(map((data) => data?.patientDoctorUserList ?? []));
  }

  /** Opens an account for a patient who has none, or says by `msg` why not. */
  createPatientUserByDoctor(form: MdtPatientForm) {
    return this.dataOrRefusal<Outcome & { userId: Id }>('POST', 'g', 'mdtPatientInfo/createPatientUserByDoctor', form);
  }

  // Doctors in a consultation

  findPatientInfoDetail(patientInfoId: Id) {
    const found = this.data<{ detail?: MdtPatientInfo }>('POST', 'g', 'mdtPatientDoctor/findPatientInfoDetail', {
      patientInfoId,
    });
    return found.pipe(map((data) => data?.detail ?? null));
  }

  /** Answers the invitation to a patient's consultation; a refusal gives its reason. */
  joinPatientGroupOrNot(answer: MdtConsultationAnswer) {
    return this.outcome('POST', 'g', 'mdtPatientDoctor/joinPatientGroupOrNot', answer, isCodeZero);
  }

  /** The leader's answer to a consultation that a member has launched. */
  agreePatientInfoOrNot(patientInfoId: Id, type: MdtAnswer) {
    return this.outcomeOrMsg('POST', 'g', 'mdtPatientDoctor/agreePatientInfoOrNot', { patientInfoId, type });
  }

  /** Makes secretaries of doctors for one consultation, their user ids joined by ",". */
  transferTempSecretary(doctorUserIdList: string, patientInfoId: Id) {
    return this.outcomeOrMsg('POST', 'g', 'mdtPatientDoctor/transferTempSecretary', {
      patientInfoId,
      doctorUserIdList,
    });
  }

  cancelTempSecretary(doctorUserIdList: string, patientInfoId: Id) {
    return this.outcome('POST', 'g', 'mdtPatientDoctor/cancelTempSecretary', { patientInfoId, doctorUserIdList });
  }

  inviteDoctorWhenCreatePatient(doctorList: (MdtLaunchDoctor | MdtPatientDoctor)[], patientInfoId: Id) {
    return this.outcomeOrMsg('POST', 'g', 'mdtPatientDoctor/inviteDoctorWhenCreatePatient', {
      patientInfoId,
      doctorList,
    });
  }

  findMemberNotJoinPatientGroup(consultation: object) {
    return this.reply('POST', 'g', 'mdtPatientDoctor/findMemberNotJoinPatientGroup', consultation);
  }

  inviteDoctorForPatientByJpush(invitation: object) {
    return this.reply('POST', 'g', 'mdtPatientDoctor/inviteDoctorForPatientByJpush', invitation);
  }

  // Opinions

  getPatientOpinionList(consultation: { patientInfoId: Id }) {
    return this.data<MdtOpinions>('POST', 'g', 'mdtPatientTreatmentOpinion/getPatientOpinionList', consultation);
  }

  /** Writes the user's own opinion, in place of an earlier one. */
  createMyOpinion(form: MdtOpinionForm) {
    return this.reply('POST', 'g', 'mdtPatientTreatmentOpinion/createMyOpinion', form);
  }

  /** Ends the consultation. */
  publishFinalOpinion(form: MdtOpinionForm) {
    return this.reply('POST', 'g', 'mdtPatientTreatmentOpinion/publishFinalOpinion', form);
  }

  deleteMyOpinion(consultation: { patientInfoId: Id }) {
    return this.reply('POST', 'g', 'mdtPatientTreatmentOpinion/deleteMyOpinion', consultation);
  }

  /** Sends a code by SMS. Needs no login. */
  sendVerificationAnon(phone: Id) {
    return this.dataOrRefusal('PUT', 'g', 'message/sendVerificationAnon', { phone });
  }
}
