import type { Chosen, PickerColumn } from '@shared/forms/picker-columns';
import type { RemindDetail } from '../reminder';

/** 1 is Monday. */
const weekDayNames = '一二三四五六日';

export const weekDayName = (weekDay: RemindDetail['weekDay']): string => weekDayNames[Number(weekDay) - 1] ?? '';

/** "每周三 08:00", or the time alone of what is taken every day. */
export function doseTime({ weekDay, monthDay, remindTime }: RemindDetail): string {
  const day = monthDay ? `每月${monthDay}日` : weekDay ? `每周${weekDayName(weekDay)}` : '';
  return `${day} ${remindTime}`.trim();
}

/** The wheels for how often a medicine is taken. Every second day is the one longer interval, with one dose. */
export function frequencyColumns({ code }: Chosen): PickerColumn[] {
  const column = (name: string, values: string[], only?: string) => ({
    name,
    options: values.map((value) => ({ text: value, value, disabled: code === '2' && !!only && value !== only })),
  });
  return [
    column('code', ['1', '2']),
    column('frequencyUnit', ['天', '周', '月'], '天'),
    column('frequency', ['1', '2', '3', '4', '5', '6'], '1'),
    column('text', ['次']),
  ];
}
