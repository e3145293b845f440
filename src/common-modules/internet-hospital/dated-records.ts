import type { Facts } from '@shared/lists/fact-list.component';
import type { ShownState } from '@theme/state-look';
import { campusNameOf } from './campuses';
import { isFlag } from './gateway-values';
import type { HisAppointmentRecord, HisVisitRecord } from './his-records';
import type { RegistrationDateUtils } from './registration-date-utils';

/** A record of the hospital with its day as the user reads it. */
export type Dated<T> = T & {
  /** As the hospital writes them. */
  hours: string;
  /** Day and hours, to sort by. */
  seq: string;
  /** "yyyy-MM-dd" */
  day: string;
  /** Today or later. */
  enable: boolean;
  isToday: boolean;
};

export function dated<T>(
  record: T,
  date: string,
  hours: string | null | undefined,
  dateUtils: RegistrationDateUtils,
): Dated<T> {
  const day = dateUtils.formatDate(date);
  const [enable, isToday] = [!dateUtils.isPastDay(day), dateUtils.isToday(day)];
  return { ...record, hours: hours ?? '', seq: `${day} ${hours}`, day, enable, isToday };
}

const appointmentStates: Record<string, ShownState | undefined> = {
  0: { text: '已录入', look: 'good' },
  1: { text: '已确认', look: 'good' },
  2: { text: '已作废', look: 'refused' },
  3: { text: '已取消', look: 'over' },
  8: { text: '爽约', look: 'refused' },
};

/** None for a state that nobody knows. */
export const appointmentState = ({ yyzt }: HisAppointmentRecord): ShownState | undefined =>
  appointmentStates[String(yyzt ?? '').trim()];

/** Open and unpaid, for a day that is not over. */
export const mayCancel = ({ enable, yyzt, zfzt }: Dated<HisAppointmentRecord>): boolean =>
  enable && isFlag(yyzt, 0) && isFlag(zfzt, 0);

export function visitState({ jzbz, enable, isToday }: Dated<HisVisitRecord>): ShownState | undefined {
  if (isFlag(jzbz, 3)) return { text: '已就诊', look: 'good' };
  if (!isFlag(jzbz, 0)) return undefined;
  if (isToday) return { text: '未就诊', look: 'waiting' };
  return enable ? { text: '已预约', look: 'good' } : { text: '已过期', look: 'over' };
}

/** Where it is and with whom, in the words of an appointment or of a visit. The campus goes by its code. */
export const clinicFacts = (
  word: '预约' | '挂号',
  { ksmc, ysmc }: HisAppointmentRecord | HisVisitRecord,
  campus?: string,
): Facts => [
  [`${word}院区`, `${campusNameOf(campus)}院区`],
  [`${word}类型`, ysmc ? '专家门诊' : '普通门诊'],
  [`${word}科室`, ksmc],
  ysmc && [`${word}专家`, ysmc],
];
