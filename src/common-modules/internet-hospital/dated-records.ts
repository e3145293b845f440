import { isFlag } from './gateway-values';
import type { HisAppointmentRecord, HisVisitRecord } from './his-records';
import type { RegistrationDateUtils } from './registration-date-utils';

/** A record of the hospital with its day as the user reads it. */
export type Dated<T> = T & {
  /** Day and hours, to sort by. */
  seq: string;
  /** "yyyy-MM-dd" */
  day: string;
  /** Today or later. */
  enable: boolean;
  isToday: boolean;
};

export function dated<T>(record: T, date: string, hours: string, dateUtils: RegistrationDateUtils): Dated<T> {
  const day = dateUtils.formatDate(date);
  const [enable, isToday] = [!dateUtils.isPastDay(day), dateUtils.isToday(day)];
  return { ...record, seq: `${day} ${hours}`, day, enable, isToday };
}

const appointmentStates: Record<string, string | undefined> = {
  0: '已录入',
  1: '已确认',
  2: '已作废',
  3: '已取消',
  8: '爽约',
};

/** Empty for a state that nobody knows. */
export const appointmentState = ({ yyzt }: HisAppointmentRecord): string =>
  appointmentStates[String(yyzt ?? '').trim()] ?? '';

/** Open and unpaid, for a day that is not over. */
export const mayCancel = ({ enable, yyzt, zfzt }: Dated<HisAppointmentRecord>): boolean =>
  enable && isFlag(yyzt, 0) && isFlag(zfzt, 0);

export function visitState({ jzbz, enable, isToday }: Dated<HisVisitRecord>): string {
  if (isFlag(jzbz, 3)) return '已就诊';
  if (!isFlag(jzbz, 0)) return '';
  if (isToday) return '未就诊';
  return enable ? '已预约' : '已过期';
}
