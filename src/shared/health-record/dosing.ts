/** How often a medicine is taken, in the order of the menus. Stored and compared as these whole texts. */
export const frequencyTypes = [
  '每天一次qd',
  '每天两次bid',
  '每天三次tid',
  '每天四次qid',
  '隔天一次qod',
  '每周一次qw',
  '每周二次biw',
  '每周三次tiw',
  '每月一次qm',
  '必要时prn',
  '需要时sos',
] as const;
export type FrequencyType = (typeof frequencyTypes)[number];

const usualTimes: Partial<Record<FrequencyType, readonly string[]>> = {
  每天两次bid: ['08:00', '18:00'],
  每天三次tid: ['08:00', '11:30', '18:00'],
  每天四次qid: ['06:00', '12:30', '18:00', '24:00'],
};

/** The medicine plan that a frequency calls for: "2天" and 1 for every other day. What is taken when needed has none. */
const planPeriods: Partial<Record<FrequencyType, readonly [frequencyUnit: string, frequency: number]>> = {
  每天一次qd: ['天', 1],
  每天两次bid: ['天', 2],
  每天三次tid: ['天', 3],
  每天四次qid: ['天', 4],
  隔天一次qod: ['2天', 1],
  每周一次qw: ['周', 1],
  每周二次biw: ['周', 2],
  每周三次tiw: ['周', 3],
  每月一次qm: ['月', 1],
};

/** What a medicine is taken in. */
export interface Dosing {
  frequencyType?: FrequencyType | '' | null;
  /**
   * What is taken in a whole day where there are several doses a day, as `isDailyTotal` tells; what is taken at once
   * otherwise.
   */
  dose?: number | string | null;
  doseUnit?: string | null;
  /** How often, in the older form: a unit of time and a number of times. */
  frequencyUnit?: string | null;
  frequency?: number | string | null;
}

/** When the doses of a day are usually taken, for frequencies of several a day; no times for all others. */
export const usualTimesOf = ({ frequencyType }: Dosing): readonly string[] =>
  (frequencyType && usualTimes[frequencyType]) || [];

export const planPeriodOf = ({ frequencyType }: Dosing) => (frequencyType ? planPeriods[frequencyType] : undefined);

/** "第1次和第3次", where two doses would ring as one; nothing where each has its own time. */
export function doseTwice(times: readonly string[]): string {
  // The end of a day is the beginning of the next.
  const moments = times.map((time) => time.replace('24:00', '00:00'));
  const second = moments.findIndex((time, place) => moments.indexOf(time) < place);
  return second < 0 ? '' : `第${moments.indexOf(moments[second]!) + 1}次和第${second + 1}次`;
}

/** The doses of a day as they follow one another, each with its own amount. The last one may be at "24:00". */
export const inDayOrder = <Dose extends { useTime?: string | null }>(doses: readonly Dose[]): Dose[] =>
  [...doses].sort((one, other) => (one.useTime ?? '').localeCompare(other.useTime ?? ''));

export const isDailyTotal = (dosing: Dosing): boolean => usualTimesOf(dosing).length > 0;

/** "5mg"; nothing without a dose, whose unit would say nothing. */
export const amountText = ({ dose, doseUnit }: Dosing): string =>
  (dose ?? '') === '' ? '' : `${dose}${doseUnit ?? ''}`;

/** "8mg /天", or "5mg /次". */
export function doseText(dosing: Dosing): string {
  const amount = amountText(dosing);
  return amount && `${amount} /${isDailyTotal(dosing) ? '天' : '次'}`;
}

/** "每天两次bid", or "每天3 次". */
export const frequencyText = ({ frequencyType, frequencyUnit, frequency }: Dosing): string =>
  frequencyType || (frequencyUnit ? `每${frequencyUnit}${frequency ?? ''} 次` : '');
