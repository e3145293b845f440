import { type Code, isCode } from '@core/http/codes';
import { dateText } from '@shared/dates/date-text';
import type { ShownState } from '@theme/state-look';
import type { MdtTreatmentOpinion } from './mdt-consultation';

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

/** The viewer's own opinion, which can be changed until the consultation ends. */
export const isOwnOpinion = ({ canEdit, opinionType }: MdtTreatmentOpinion): boolean =>
  isCode(canEdit, 1) && !isCode(opinionType, FINAL_OPINION);

const roleLabels: Record<string, string> = { [MdtRoleType.Secretary]: '秘书', [MdtRoleType.Leader]: '组长' };

/** What stands beside a doctor's name; nothing for a member. */
export const roleLabel = (role: Code): string => roleLabels[String(role)] ?? '';

const consultationStates: Record<string, ShownState | undefined> = {
  [MdtPatientInfoState.Pending]: { text: '待处理', look: 'waiting' },
  [MdtPatientInfoState.Unassigned]: { text: '待分配', look: 'waiting' },
  [MdtPatientInfoState.Refused]: { text: '已拒绝', look: 'refused' },
  [MdtPatientInfoState.Waiting]: { text: '待会诊', look: 'waiting' },
  [MdtPatientInfoState.Running]: { text: '会诊中', look: 'good' },
  [MdtPatientInfoState.Finished]: { text: '已结束', look: 'over' },
  [MdtPatientInfoState.Unpaid]: { text: '待支付', look: 'waiting' },
  [MdtPatientInfoState.Launched]: { text: '医生新建会诊', look: 'waiting' },
  [MdtPatientInfoState.AwaitsLeader]: { text: '待组长同意', look: 'waiting' },
};

/** None for a code that has no name. */
export const consultationState = (state: Code): ShownState | undefined => consultationStates[String(state)];

const doctorAnswers: Record<string, ShownState | undefined> = {
  [MdtDoctorState.Invited]: { text: '待同意', look: 'waiting' },
  [MdtDoctorState.Joined]: { text: '已加入', look: 'good' },
  [MdtDoctorState.Refused]: { text: '已拒绝', look: 'refused' },
};

export const doctorAnswer = (answer: Code): ShownState | undefined => doctorAnswers[String(answer)];

/** The doctors meet by the clocks of China, wherever this phone is. Gives the time at which its own clock shows the same. */
export const inChina = (time: number): number => time + (new Date(time).getTimezoneOffset() + 8 * 60) * 60_000;

/** When a consultation takes place; empty as long as nobody has said. */
export const consultationTime = (date?: number | null): string =>
  date ? dateText(inChina(Number(date)), 'yyyy年MM月dd日 HH:mm') : '';
