import { MdtDoctorState } from '../../src/common-modules/multi-disciplinary-team/mdt-codes';
import { type World } from '../framework/world';
import { notify } from '../notifications';
import { accountOf } from '../people/accounts';
import { type Consultation, type ConsultationDoctor, leaderOf, teamOf } from './records';

/** What the dialogs of a notification about a consultation show. */
function extrasOf(world: World, { id, teamId, patientId, date }: Consultation) {
  return {
    patientInfoId: String(id),
    doctorUserName: accountOf(world, leaderOf(teamOf(world, teamId)).userId).name,
    patientUserName: accountOf(world, patientId).name,
    ...(date !== undefined && { consultationDate: timeText(date) }),
  };
}

function timeText(time: number): string {
  const date = new Date(time);
  const [month, day, hour, minute] = [date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes()].map(
    (part) => String(part).padStart(2, '0'),
  );
  return `${date.getFullYear()}年${month}月${day}日 ${hour}:${minute}`;
}

/** Asks a doctor to a consultation, or once more who has refused. */
export function askToConsultation(world: World, consultation: Consultation, doctor: ConsultationDoctor) {
  consultation.doctors = consultation.doctors.filter(({ userId }) => userId !== doctor.userId);
  consultation.doctors.push(doctor);
  const extras = extrasOf(world, consultation);
  const text = `${extras.doctorUserName}医生邀请您参加${extras.patientUserName}患者的多学科会诊`;
  notify(world, doctor.userId, { jpushType: '6', ...extras }, text);
}

/** Tells one of a consultation's doctors what has happened. */
export function tellDoctor(world: World, consultation: Consultation, userId: number, text: string) {
  notify(world, userId, { jpushType: '13', ...extrasOf(world, consultation) }, text);
}

/** Tells everybody who takes part, but for the one who has done it. */
export function tellOthers(world: World, consultation: Consultation, doer: number, text: string) {
  for (const { userId, answer } of consultation.doctors) {
    if (answer === MdtDoctorState.Joined && userId !== doer) tellDoctor(world, consultation, userId, text);
  }
}
