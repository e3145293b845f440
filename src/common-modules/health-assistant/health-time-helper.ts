import { type RemindDetail, ReminderKind, ReminderType, type TreatmentRemind } from './reminder';

/** A day to choose. */
export interface DayChoice {
  text: string;
  value: number;
  checked: boolean;
}

/** The times of a reminder that are alike, as its card shows them: "每周 一 三 08:00". */
export interface TimeGroup {
  /** "每周"; empty where the reminder rings once. */
  period: string;
  /** Of the week, the month or the year. */
  days: string[];
  remindTime: string;
}

/** 1 is Monday. */
const weekDayNames = '一二三四五六日';

export const weekDayName = (weekDay: RemindDetail['weekDay']): string => weekDayNames[Number(weekDay) - 1] ?? '';

const dayChoice = (text: string, value: number): DayChoice => ({ text, value, checked: false });

/** The days of a month, up to the one before `end`. */
export const getTimeList = (end: number): DayChoice[] =>
  Array.from({ length: end - 1 }, (_, index) => dayChoice(String(index + 1), index + 1));

/** The days of the week. Sunday comes first, and is the seventh all the same. */
export const getWeekList = (): DayChoice[] =>
  [7, 1, 2, 3, 4, 5, 6].map((weekDay) => dayChoice(weekDayName(weekDay), weekDay));

const titles: Partial<Record<ReminderKind, string>> = {
  [ReminderKind.Medicine]: '用药提醒',
  [ReminderKind.Indicator]: '指标检测',
  [ReminderKind.Schedule]: '日程提醒',
  [ReminderKind.Habit]: '健康习惯',
};

export const getTitle = (type: ReminderKind): string => titles[type] ?? '体检';

export function timeGroups({ reminderType, frequencyUnit, detailList }: TreatmentRemind): TimeGroup[] {
  const period = frequencyUnit && reminderType !== ReminderType.Single ? `每${frequencyUnit}` : '';
  const groups = new Map<string, TimeGroup>();
  for (const { weekDay, monthDay, remindTime } of detailList ?? []) {
    const { day: date, time } = dayAndTime(remindTime);
    const group = groups.get(remindTime) ?? { period, days: [], remindTime: time };
    const day = monthDay ? `${monthDay}日` : weekDayName(weekDay) || date;
    if (day) group.days.push(day);
    groups.set(remindTime, group);
  }
  return [...groups.values()];
}

/** The parts of "2027-03-01 08:00", "03-01 08:00" or "08:00". */
export function dayAndTime(remindTime: string | null | undefined): { day: string; time: string } {
  const [time = '', day = ''] = (remindTime ?? '').split(' ').reverse();
  return { day, time };
}
