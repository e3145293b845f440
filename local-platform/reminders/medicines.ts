import {
  type MedicineReminders,
  type RemindDetail,
  ReminderKind,
  ReminderSwitch,
  type TreatmentRemind,
} from '../../src/common-modules/health-assistant/reminder';
import type { MedicineReminder } from '../../src/core/calendar/medicine-reminder.server';
import type { FrequencyType } from '../../src/shared/health-record/dosing';
import { daysAgo, now } from '../framework/days';
import type { Call } from '../framework/operation';
import { type TreatmentItem, ownRecordOf } from '../health-record/record';
import { isDue, takenOn } from '../health-record/treatment-days';
import { type Reminder, ownReminders } from './records';

type Period = Pick<TreatmentRemind, 'frequencyUnit'> & { frequency?: number | string | null };

/** The medicine plan that a frequency calls for. What is taken when it is needed has none. */
const periods: Partial<Record<FrequencyType, [frequencyUnit: string, frequency: number]>> = {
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

function periodOf({ frequencyType }: TreatmentItem): Period {
  const [frequencyUnit, frequency] = (frequencyType && periods[frequencyType]) || [];
  return { frequencyUnit, frequency };
}

/** What the user takes on a day, by the treatments in the health record. */
const medicinesOn = (day: string, call: Call) =>
  ownRecordOf(call).treatments.flatMap((plan) =>
    takenOn(day, plan.recTreatmentList).filter(({ drugName }) => drugName),
  );
const presentMedicines = (call: Call) => medicinesOn(daysAgo(0), call);

export const medicinePlans = (call: Call) =>
  ownReminders(call).reminders.filter(({ type }) => type === ReminderKind.Medicine);

const isAlike = (one: Period, other: Period) =>
  one.frequencyUnit === other.frequencyUnit && String(one.frequency) === String(other.frequency);

/** Nobody has two medicine plans of one frequency. */
export const planFor = (period: Period, call: Call) => medicinePlans(call).find((plan) => isAlike(plan, period));

const takenBy = (plan: Reminder, call: Call) => presentMedicines(call).filter((item) => isAlike(plan, periodOf(item)));

/** When a medicine is taken: where its doses have times of their own in the treatment, at those. */
const timesOf = (item: TreatmentItem, plan: Reminder): RemindDetail[] =>
  plan.detailList.map((detail, place) => ({
    ...detail,
    remindTime: item.detailTreatmentArray?.[place]?.useTime ?? detail.remindTime,
  }));

/** A plan as its editor shows it: with the times of the medicines that are taken by it, as far as they agree. */
export function shownPlan(plan: Reminder, call: Call): Reminder {
  const times = takenBy(plan, call).map((item) => timesOf(item, plan));
  const areAgreed = new Set(times.map((list) => JSON.stringify(list))).size === 1;
  return areAgreed ? { ...plan, detailList: times[0] } : plan;
}

/** Writes the times of a plan into the treatments, so that the record says when the phone rings. */
export function takeBy(plan: Reminder, call: Call): void {
  for (const item of takenBy(plan, call)) {
    item.detailTreatmentArray?.forEach((dose, place) => (dose.useTime = plan.detailList[place].remindTime));
  }
}

export function medicineReminders(call: Call): MedicineReminders[] {
  return presentMedicines(call).map((item, place) => {
    const { drugId, drugName, dose, doseUnit, frequencyType, detailTreatmentArray } = item;
    const period = periodOf(item);
    const plan = planFor(period, call);
    const remindList = plan ? timesOf(item, plan) : [];
    const drug = { id: place + 1, drugId: drugId!, drugName: drugName! };
    return { ...drug, dose, doseUnit, frequencyType, detailTreatmentArray, ...period, remindList };
  });
}

/** What is still to be taken today and in the week to come, which has a day of every weekly medicine. */
export function comingReminders(call: Call): MedicineReminder[] {
  if (ownReminders(call).switches.get(ReminderKind.Medicine) !== ReminderSwitch.On) return [];
  const coming = Array.from({ length: 8 }, (_, ahead) =>
    medicinesOn(daysAgo(-ahead), call).flatMap((item) => {
      const plan = planFor(periodOf(item), call);
      const times = plan ? timesOf(item, plan).filter((detail) => isOn(detail, item, daysAgo(-ahead))) : [];
      return times.map(({ remindTime }) => ({ drugName: item.drugName!, remindTime: moment(ahead, remindTime) }));
    }),
  ).flat();
  // The phone would sound the alarm of a dose that was taken an hour ago at once.
  return coming.filter(({ remindTime }) => remindTime > now());
}

function isOn({ weekDay, monthDay }: RemindDetail, item: TreatmentItem, day: string): boolean {
  const date = new Date(`${day}T00:00`);
  if (weekDay) return (date.getDay() || 7) === Number(weekDay);
  return monthDay ? date.getDate() === Number(monthDay) : isDue(item, day);
}

/** The last dose of a day may be at "24:00". */
const moment = (ahead: number, time: string) =>
  time === '24:00' ? `${daysAgo(-ahead - 1)} 00:00:00` : `${daysAgo(-ahead)} ${time}:00`;
