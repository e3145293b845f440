/*
 * Derives the next step from a consultation's record and a given time, without any state of its
 * own. The doctor's own outstanding decision is looked at first, then the end of the consultation,
 * and only then the clock.
 */
import { isCode } from '@core/http/codes';
import { MdtDoctorState, MdtPatientInfoState, MdtRoleType } from '../../mdt-codes';
import type { MdtPatientInfo } from '../../mdt-consultation';

/** What a doctor can do next about a consultation. */
export type RoomFooter = 'answer' | 'refused' | 'approve' | 'countdown' | 'next' | 'opinions' | undefined;

export function roomFooter(room: MdtPatientInfo, now: number): RoomFooter {
  const { doctorRoleType, isJoined, patientInfoState, consultationDate } = room;
  if (isCode(doctorRoleType, MdtRoleType.Member, MdtRoleType.Secretary)) {
    // These two checks precede those of the state, so a member who has not answered gets 'answer'
    // even after the end.
    if (isCode(isJoined, MdtDoctorState.Refused)) return 'refused';
    if (!isCode(isJoined, MdtDoctorState.Joined)) return 'answer';
  } else if (isCode(doctorRoleType, MdtRoleType.Leader) && isCode(patientInfoState, MdtPatientInfoState.AwaitsLeader)) {
    return 'approve';
  }
  if (isCode(patientInfoState, MdtPatientInfoState.Finished)) return 'opinions';
  // A missing date becomes 0 and so counts as reached, which lets a running consultation without a
  // date go on.
  const timeHasCome = now >= Number(consultationDate ?? 0);
  if (timeHasCome) return isCode(patientInfoState, MdtPatientInfoState.Running) ? 'next' : undefined;
  // Before the time only a waiting consultation counts down. One that is already running gets no
  // footer until its date is reached.
  return isCode(patientInfoState, MdtPatientInfoState.Waiting) ? 'countdown' : undefined;
}
