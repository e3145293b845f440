import type { Id } from '@core/http/server-reply';
import { dateText } from '@shared/dates/date-text';
import type { FormCheck } from '@shared/forms/form-checks';
import type { StoredFields } from '@shared/forms/stored-form';
import { type DayChoice, dayAndTime, getTimeList, getWeekList } from './health-time-helper';
import { type RemindDetail, ReminderType, type TreatmentRemind } from './reminder';

/** How a reminder repeats. "单次" rings once, and is never sent. */
export type Cycle = '单次' | '天' | '周' | '月' | '年';

export const cycleNames: Record<Cycle, string> = {
  单次: '不重复',
  天: '每天',
  周: '每周',
  月: '每月',
  年: '每年',
};

/** A time of a habit, with the days of the week on which it holds; none where that is every day. */
export interface HabitTime {
  remindTime: string;
  weekDays: number[];
}

/** A reminder as its editor has it. What its cycle does not use stays, in case the user comes back to another one. */
export interface ReminderForm {
  content: string;
  reminderContent: string;
  targetName: string;
  targetId: Id;
  frequencyUnit: Cycle | '';
  /** "HH:mm", the same on all days. */
  remindTime: string;
  /** "YYYY-MM-DD", where it rings once. */
  remindDay: string;
  weekList: DayChoice[];
  monthList: DayChoice[];
  /** How many dates of the year count. */
  frequency: number;
  /** "MM-DD", never a date with a year: 29 February comes back, too. */
  yearDays: string[];
  habitTimes: { 天: HabitTime[]; 周: HabitTime[] };
}

/** A new one; where it can repeat in one way alone, it does. */
export const newReminder = (cycles: readonly Cycle[]): ReminderForm => ({
  content: '',
  reminderContent: '',
  targetName: '',
  targetId: '',
  frequencyUnit: cycles.length === 1 ? cycles[0]! : '',
  remindTime: '',
  remindDay: '',
  weekList: getWeekList(),
  monthList: getTimeList(32),
  frequency: 0,
  yearDays: [],
  habitTimes: { 天: [], 周: [] },
});

/** What is on file, in the editor's terms. */
export function formOf(record: TreatmentRemind): StoredFields<ReminderForm> {
  const { content, reminderContent, targetName, targetId, reminderType, frequencyUnit, frequency } = record;
  const details = record.detailList ?? [];
  const hasDays = frequencyUnit === '周' || frequencyUnit === '月';
  const { day, time } = dayAndTime(details.at(hasDays ? -1 : 0)?.remindTime);
  const isYearly = frequencyUnit === '年' && reminderType !== ReminderType.Single;
  const texts = { content, reminderContent, targetName, targetId, remindTime: time };
  if (day && !isYearly) return { ...texts, frequencyUnit: '单次', remindDay: day };
  if (isYearly) {
    const yearDays = details.map((detail) => dayAndTime(detail.remindTime).day);
    return { ...texts, frequencyUnit, frequency, yearDays };
  }
  return {
    ...texts,
    frequencyUnit: frequencyUnit as Cycle | undefined,
    weekList: ticked(getWeekList(), details, 'weekDay'),
    monthList: ticked(getTimeList(32), details, 'monthDay'),
    habitTimes: { 天: [], 周: [], ...(frequencyUnit && { [frequencyUnit]: groupedTimes(details) }) },
  };
}

function ticked(days: DayChoice[], details: readonly RemindDetail[], field: 'weekDay' | 'monthDay'): DayChoice[] {
  const stored = details.map((detail) => Number(detail[field]));
  return days.map((day) => ({ ...day, checked: stored.includes(day.value) }));
}

function groupedTimes(details: readonly RemindDetail[]): HabitTime[] {
  const times = [...new Set(details.map(({ remindTime }) => remindTime))];
  return times.map((remindTime) => {
    const alike = details.filter((detail) => detail.remindTime === remindTime);
    return { remindTime, weekDays: alike.flatMap(({ weekDay }) => (weekDay ? [Number(weekDay)] : [])) };
  });
}

/** Shows as many dates of the year. Those that were chosen before stay, and come back when there are more again. */
export function setFrequency(form: ReminderForm, frequency: number): void {
  form.frequency = frequency;
  while (form.yearDays.length < frequency) form.yearDays.push(dateText(new Date(), 'MM-dd'));
}

const chosen = (days: DayChoice[]) => days.filter(({ checked }) => checked);

const at = (remindTime: string, day: Partial<RemindDetail> = {}): RemindDetail => ({
  monthDay: '',
  weekDay: '',
  ...day,
  remindTime,
});

/** The times at which the reminder rings, as they are saved. */
export function detailsOf({ frequencyUnit, remindTime, ...form }: ReminderForm): RemindDetail[] {
  switch (frequencyUnit) {
    case '单次':
      return form.remindDay ? [at(`${form.remindDay} ${remindTime}`)] : [];
    case '周':
      return chosen(form.weekList).map(({ value }) => at(remindTime, { weekDay: value }));
    case '月':
      return chosen(form.monthList).map(({ value }) => at(remindTime, { monthDay: value }));
    case '年':
      return form.yearDays.slice(0, form.frequency).map((day) => at(`${day} ${remindTime}`));
    default:
      return [at(remindTime)];
  }
}

/** Those of the chosen cycle. The others wait for the user to come back to theirs. */
export const habitTimesOf = ({ frequencyUnit, habitTimes }: ReminderForm): HabitTime[] =>
  frequencyUnit === '周' || frequencyUnit === '天' ? habitTimes[frequencyUnit] : [];

/** The times of a habit, as they are saved. */
export const habitDetailsOf = (form: ReminderForm): RemindDetail[] =>
  habitTimesOf(form).flatMap(({ remindTime, weekDays }) =>
    form.frequencyUnit === '周' ? weekDays.map((weekDay) => at(remindTime, { weekDay })) : [at(remindTime)],
  );

/** How the reminder repeats, as it is saved: also that it does so no longer. */
export const cycleOf = ({ frequencyUnit, frequency }: ReminderForm): TreatmentRemind => ({
  reminderType: frequencyUnit === '单次' ? ReminderType.Single : ReminderType.Repeating,
  frequencyUnit: frequencyUnit === '单次' ? undefined : frequencyUnit,
  frequency: frequencyUnit === '年' ? frequency : undefined,
});

/** Its only moment has passed: the wheels for the day begin with today, also in the evening. */
export const isOver = ({ frequencyUnit, remindDay, remindTime }: ReminderForm): boolean =>
  frequencyUnit === '单次' && `${remindDay} ${remindTime}` <= dateText(new Date(), 'yyyy-MM-dd HH:mm');

export const cycleChecks = (form: ReminderForm): FormCheck[] => [
  [form.remindTime, '请选择提醒时间'],
  [form.frequencyUnit, '请选择提醒周期'],
  [form.frequency || form.frequencyUnit !== '年', '请选择提醒次数'],
  [detailsOf(form).length, '填写提醒日期'],
];

/** "重复 每周 日、一" */
export function repetitionText({ frequencyUnit, weekList }: ReminderForm, { weekDays }: HabitTime): string {
  const days = weekList.filter(({ value }) => weekDays.includes(value)).map(({ text }) => text);
  return `重复 每${frequencyUnit} ${days.join('、')}`;
}
