/*
 * Lets the doctors of a consultation read, write and withdraw their treatment opinions, and lets a
 * leader or secretary close the case with a final one. Reading needs only a place in the
 * consultation, whereas every change passes through runningConsultation. Opinions are kept in the
 * consultation's own list, and after each change the pages of its doctors are told. Publishing the
 * final opinion sets the state to Finished, which shuts out further changes.
 */
import {
  MdtDoctorState,
  MdtPatientInfoState,
  MdtRoleType,
} from '../../src/common-modules/multi-disciplinary-team/mdt-codes';
import type {
  MdtOpinionForm,
  MdtTreatmentOpinion,
} from '../../src/common-modules/multi-disciplinary-team/mdt-consultation';
import type { MdtServerApis } from '../../src/common-modules/multi-disciplinary-team/mdt.server';
import type { Id } from '../../src/core/http/server-reply';
import { Refusal, answersFor, required } from '../framework/operation';
import type { World } from '../framework/world';
import { notify, tellPages } from '../notifications';
import { type Account, accountOf } from '../people/accounts';
import { groupIdOf } from './discussions';
import { tellOthers } from './news';
import { type Consultation, type Opinion, ownConsultation, roleIn, consultationStateOf } from './records';

const answer = answersFor<MdtServerApis>();

function opinionView(world: World, { userId, content, imgUrlList, isFinal }: Opinion, viewer: Account) {
  const { name, faceUrl, hospitalValue, positionValue } = accountOf(world, userId);
  // Only the author of an opinion that is not final gets canEdit '1'. For the opinion in sample
  // 902, that is 2005; the leader 2001 gets '0'.
  const view: MdtTreatmentOpinion = {
    content,
    imgUrlList,
    doctorName: name,
    doctorFaceUrl: faceUrl,
    doctorHospital: hospitalValue,
    doctorPosition: positionValue,
    opinionType: isFinal ? '2' : '1',
    canEdit: !isFinal && userId === viewer.userId ? '1' : '0',
  };
  return view;
}

/** A consultation that still runs, for a doctor who takes part in it. */
function runningConsultation(world: World, patientInfoId: Id, account: Account) {
  const { consultation, place } = ownConsultation(world, patientInfoId, account);
  // The state is computed, not read from the field: a consultation stored as Waiting counts as
  // Running once its date has passed. Finished is tested first so that it gets its own message
  // instead of "not begun".
  if (consultationStateOf(consultation) === MdtPatientInfoState.Finished)
    throw new Refusal('会诊已结束，意见不能再修改');
  if (consultationStateOf(consultation) !== MdtPatientInfoState.Running) throw new Refusal('会诊尚未开始');
  // Having a place is not enough to write, since doctors who were only invited or have refused
  // hold one too.
  if (place.answer !== MdtDoctorState.Joined) throw new Refusal('您没有参加该会诊');
  return { consultation, place };
}

function writtenOpinion(form: MdtOpinionForm, userId: number): Opinion {
  const content = required(form, 'content');
  // The images arrive as one text joined by commas; without it the list is empty. isFinal is left
  // unset, and only publishFinalOpinion adds it.
  return { userId, content, imgUrlList: form.imgUrl?.split(',') ?? [] };
}

/** Who sums up must not miss what a colleague has just written. */
function showOpinions(world: World, { doctors }: Consultation) {
  for (const { userId } of doctors) tellPages(world, userId, 'consultation:opinions');
}

/** What the doctors write on a case, up to the final opinion that ends it. */
export const opinionOperations = [
  answer('getPatientOpinionList', 'POST', 'g', 'mdtPatientTreatmentOpinion/', (params, { world, account }) => {
    const { consultation } = ownConsultation(world, required(params, 'patientInfoId'), account);
    const { opinions } = consultation;
    // Only doctors who have joined count in the total and appear as members; invited ones and
    // those who refused do not.
    const joined = consultation.doctors.filter(({ answer }) => answer === MdtDoctorState.Joined);
    // The final opinion is not counted, as it belongs to the case and not to one doctor's share.
    // Sample 904 has two opinions, one of them final, and three joined doctors, which gives "1/3".
    return {
      opinionPercent: `${opinions.filter(({ isFinal }) => !isFinal).length}/${joined.length}`,
      opinionList: opinions.length ? opinions.map((opinion) => opinionView(world, opinion, account)) : null,
      groupMemberList: joined.map((doctor) => {
        const { userId, name, faceUrl, jmessageUsername } = accountOf(world, doctor.userId);
        // A temporary secretary is shown as Secretary here, whatever the stored role.
        const userRoleType = String(roleIn(doctor));
        return { userId, userName: name, userFaceUrl: faceUrl, userRoleType, jMessageUserName: jmessageUsername! };
      }),
      jMessageGroupId: groupIdOf(consultation),
    };
  }),

  answer(
    'createMyOpinion',
    'POST',
    'g',
    'mdtPatientTreatmentOpinion/',
    (form, { world, account: { userId }, account }) => {
      const { consultation } = runningConsultation(world, required(form, 'patientInfoId'), account);
      const written = writtenOpinion(form, userId);
      // Each doctor has one opinion while the consultation runs. Writing again overwrites its text
      // and images and keeps its position in the list.
      const earlier = consultation.opinions.find((opinion) => opinion.userId === userId);
      if (earlier) Object.assign(earlier, written);
      else consultation.opinions.push(written);
      showOpinions(world, consultation);
    },
  ),

  answer('deleteMyOpinion', 'POST', 'g', 'mdtPatientTreatmentOpinion/', (params, { world, account }) => {
    const { consultation } = runningConsultation(world, required(params, 'patientInfoId'), account);
    // Without an opinion of the doctor's own, this changes nothing. A final opinion cannot be hit,
    // because publishing one ends the running state that this call requires.
    consultation.opinions = consultation.opinions.filter(({ userId }) => userId !== account.userId);
    showOpinions(world, consultation);
  }),

  answer('publishFinalOpinion', 'POST', 'g', 'mdtPatientTreatmentOpinion/', (form, { world, account }) => {
    const { consultation, place } = runningConsultation(world, required(form, 'patientInfoId'), account);
    // roleIn lets a temporary secretary publish as well.
    if (roleIn(place) === MdtRoleType.Member) throw new Refusal('只有组长和秘书可以填写最终会诊意见');
    const opinion = writtenOpinion(form, account.userId);
    // It is added beside the author's earlier opinion and does not replace it.
    consultation.opinions.push({ ...opinion, isFinal: true });
    consultation.state = MdtPatientInfoState.Finished;
    showOpinions(world, consultation);
    // This userId is the patient's, not the publishing doctor's.
    const { userId, name } = accountOf(world, consultation.patientId);
    tellOthers(world, consultation, account.userId, `${name}患者的多学科会诊已结束，最终会诊意见已发布`);
    // The patient reads it in the message itself, which opens nothing.
    notify(world, userId, { jpushType: '3' }, `您的多学科会诊已结束。最终会诊意见：${opinion.content}`);
  }),
];
