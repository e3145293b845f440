import type { FormCheck } from '@shared/forms/form-checks';
import type { Chosen, PickerColumn, PickerOption } from '@shared/forms/picker-columns';
import { amountText, inDayOrder, usualTimesOf } from '@shared/health-record/dosing';
import { weekDayName } from '../health-time-helper';
import { type MedicineReminders, type RemindDetail, type TreatmentRemind, inOrder } from '../reminder';

/** When a medicine is taken, and how much of it, where the record says that. */
export interface Dose extends RemindDetail {
  amount?: string;
}

/**
 * The doses by which a medicine rings, in the order of its plan. The plan has the times and the treatment the amounts: the
 * first amount of a day belongs to its first time, in whatever order either is written.
 */
export function dosesOf({ remindList, detailTreatmentArray, doseUnit }: MedicineReminders): Dose[] {
  const times = remindList ?? [];
  const amounts = detailTreatmentArray?.length === times.length ? inDayOrder(detailTreatmentArray) : [];
  const ranked = inOrder(times);
  return times.map((time) => {
    const taken = amounts[ranked.indexOf(time)];
    return taken ? { ...time, amount: amountText({ ...taken, doseUnit: taken.doseUnit || doseUnit }) } : time;
  });
}

/** "每周三 08:00", or the time alone of what is taken every day. */
export function doseTime({ weekDay, monthDay, remindTime }: RemindDetail): string {
  const day = monthDay ? `每月${monthDay}日` : weekDay ? `每周${weekDayName(weekDay)}` : '';
  return `${day} ${remindTime}`.trim();
}

/** The doses of a medicine that no plan rings for yet, at the times that its record holds. */
export function recordedDosesOf(medicine: MedicineReminders): Dose[] {
  const recorded = inDayOrder(medicine.detailTreatmentArray ?? []).map(({ useTime }) => useTime);
  const remindList = (recorded.length ? recorded : usualTimesOf(medicine)).map((remindTime) => ({ remindTime }));
  return dosesOf({ ...medicine, remindList });
}

/** The doses of a plan, with those that are missing for its frequency: without a row, none could be given its time. */
export function wholeDoses({ frequency, detailList }: TreatmentRemind): RemindDetail[] {
  const doses = detailList ?? [];
  const missing = Math.max(0, Number(frequency ?? 0) - doses.length);
  return [...doses, ...Array.from({ length: missing }, () => ({ remindTime: '' }))];
}

/** Without all its times a plan would silence the medicines that ring by the one before. */
export const doseChecks = (plan: TreatmentRemind): FormCheck[] =>
  wholeDoses(plan).flatMap(({ weekDay, monthDay, remindTime }, place): FormCheck[] => [
    [weekDay || plan.frequencyUnit !== '周', `请选择第${place + 1}次提醒星期`],
    [monthDay || plan.frequencyUnit !== '月', `请选择第${place + 1}次提醒日期`],
    [remindTime, `请选择第${place + 1}次提醒时间`],
  ]);

/** The days of doses that are not taken every day, by the unit of their period. */
export const doseDays: Partial<
  Record<string, { field: 'weekDay' | 'monthDay'; title: string; options: PickerOption<number>[] }>
> = {
  周: {
    field: 'weekDay',
    title: '选择星期',
    options: Array.from({ length: 7 }, (_, index) => ({ value: index + 1, text: `周${weekDayName(index + 1)}` })),
  },
  月: {
    field: 'monthDay',
    title: '选择日期',
    options: Array.from({ length: 31 }, (_, index) => ({ value: index + 1, text: `${index + 1}日` })),
  },
};

/** How often the doses of a medicine plan are taken: "天" and 3, or "2天" and 1 for every other day. */
export type Frequency = { frequencyUnit: string; frequency: number };

/** "1天3次", "2天1次" */
export const frequencyName = ({ frequencyUnit, frequency }: Frequency): string =>
  `${frequencyUnit.startsWith('2') ? '' : '1'}${frequencyUnit}${frequency}次`;

/** The wheels for how often a medicine is taken. Every second day is the one longer interval, with one dose. */
export function frequencyColumns({ code }: Chosen): PickerColumn<'code' | 'frequencyUnit' | 'frequency' | 'text'>[] {
  const column = <Name extends string>(name: Name, values: string[], only?: string) => ({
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
