import type { Id } from '@core/http/server-reply';

/*
 * The codes of consultations and their teams. They come as digits in texts, and now and then as numbers: compare them with
 * `isCode`.
 */

/** A doctor's role in a team, and in one consultation. */
export enum MdtRoleType {
  Member = 0,
  Secretary = 1,
  Leader = 2,
  /** Only of the viewer: not in the team at all. */
  Outside = 3,
}

/** How far a consultation has come. */
export enum MdtPatientInfoState {
  Pending = 0,
  Unassigned = 1,
  Refused = 2,
  Waiting = 3,
  Running = 4,
  Finished = 5,
  Unpaid = 8,
  Launched = 9,
  /** Launched by a member; the leader has to agree. */
  AwaitsLeader = 10,
}

/** A doctor's answer to a consultation. */
export enum MdtDoctorState {
  Invited = 1,
  Joined = 2,
  Refused = 3,
  /** In the team, and not asked to take part. */
  NotInvited = 4,
}

/** The type of the opinion that ends a consultation; any other is a doctor's own. */
export const FINAL_OPINION = 2;

type Code = Id | null | undefined;

/** `isCode(doctor.userRoleType, MdtRoleType.Leader)`; with several codes, whether it is one of them. */
export function isCode(code: Code, ...expected: number[]): boolean {
  return expected.some((one) => String(one) === String(code));
}

const roleLabels: Record<string, string> = { [MdtRoleType.Secretary]: '秘书', [MdtRoleType.Leader]: '组长' };

/** What stands beside a doctor's name; nothing for a member. */
export const roleLabel = (role: Code): string => roleLabels[String(role)] ?? '';

const stateNames: Record<string, string> = {
  [MdtPatientInfoState.Pending]: '待处理',
  [MdtPatientInfoState.Unassigned]: '待分配',
  [MdtPatientInfoState.Refused]: '已拒绝',
  [MdtPatientInfoState.Waiting]: '待会诊',
  [MdtPatientInfoState.Running]: '会诊中',
  [MdtPatientInfoState.Finished]: '已结束',
  [MdtPatientInfoState.Unpaid]: '待支付',
  [MdtPatientInfoState.Launched]: '医生新建会诊',
  [MdtPatientInfoState.AwaitsLeader]: '待组长同意',
};

/** Empty for a code that has no name. */
export const stateName = (state: Code): string => stateNames[String(state)] ?? '';

const answerNames: Record<string, string> = {
  [MdtDoctorState.Invited]: '待同意',
  [MdtDoctorState.Joined]: '已加入',
  [MdtDoctorState.Refused]: '已拒绝',
};

export const answerName = (answer: Code): string => answerNames[String(answer)] ?? '';

/** When a consultation takes place: `{{ task.consultationDate | dateText: consultationTime }}`. */
export const consultationTime = 'yyyy年MM月dd日 HH:mm';
