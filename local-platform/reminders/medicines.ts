import {
  type MedicineReminders,
  type RemindDetail,
  ReminderKind,
  ReminderSwitch,
  type TreatmentRemind,
  inOrder,
} from '../../src/common-modules/health-assistant/reminder';
import type { MedicineReminder } from '../../src/core/calendar/medicine-reminder.server';
import type { Id } from '../../src/core/http/server-reply';
import { inDayOrder, planPeriodOf } from '../../src/shared/health-record/dosing';
import { daysLater, timeText, today } from '../framework/days';
import type { Call } from '../framework/operation';
import type { PerDoseRow } from '../../src/shared/health-record/server/treatment.server';
import { type TreatmentItem, ownRecordOf } from '../health-record/record';
import { isDue, takenOn } from '../health-record/treatment-days';
import { type Reminder, ownReminders } from './records';

type Period = Pick<TreatmentRemind, 'frequencyUnit'> & { frequency?: number | string | null };

function periodOf(item: TreatmentItem): Period {
  const [frequencyUnit, frequency] = planPeriodOf(item) ?? [];
  return { frequencyUnit, frequency };
}

/** What the user takes on a day, by the treatments in the health record. */
const medicinesOn = (day: string, call: Call) =>
  ownRecordOf(call).treatments.flatMap((plan) =>
    takenOn(day, plan.recTreatmentList).filter(({ drugName }) => drugName),
  );
const presentMedicines = (call: Call) => medicinesOn(today(call.world), call);

export const medicinePlans = (call: Call) =>
  ownReminders(call).reminders.filter(({ type }) => type === ReminderKind.Medicine);

const isAlike = (one: Period, other: Period) =>
  one.frequencyUnit === other.frequencyUnit && String(one.frequency) === String(other.frequency);

/** Nobody has two medicine plans of one frequency. */
export const medicinePlanFor = (period: Period, call: Call) =>
  medicinePlans(call).find((plan) => isAlike(plan, period));

const takenBy = (plan: Reminder, call: Call) => presentMedicines(call).filter((item) => isAlike(plan, periodOf(item)));

/** Which dose of the day each row of a plan stands for, in whatever order they are written. */
function ranksOf(rows: readonly RemindDetail[]): number[] {
  const ranked = inOrder(rows);
  return rows.map((row) => ranked.indexOf(row));
}

/** The doses of these ranks in a treatment; none where it knows of more or fewer. */
function dosesOf({ detailTreatmentArray }: TreatmentItem, ranks: readonly number[]): PerDoseRow[] {
  if (detailTreatmentArray?.length !== ranks.length) return [];
  const doses = inDayOrder(detailTreatmentArray);
  return ranks.map((rank) => doses[rank]);
}

/** When a medicine is taken: where its doses have times of their own in the treatment, at those. */
function timesOf(item: TreatmentItem, { detailList }: Reminder): RemindDetail[] {
  const doses = dosesOf(item, ranksOf(detailList));
  return detailList.map((row, place) => ({ ...row, remindTime: doses[place]?.useTime || row.remindTime }));
}

/**
 * A plan as its editor shows it: with the times of the medicine from whose card it was opened, else with those of all that
 * are taken by it, as far as they agree.
 */
export function shownPlan(plan: Reminder, call: Call, treatmentId?: Id): Reminder {
  const tapped = treatmentId && presentMedicines(call)[Number(treatmentId) - 1];
  const times = (tapped ? [tapped] : takenBy(plan, call)).map((item) => timesOf(item, plan));
  const areAgreed = new Set(times.map((list) => JSON.stringify(list))).size === 1;
  return areAgreed ? { ...plan, detailList: times[0] } : plan;
}

/**
 * Writes the times that were changed in a plan into the treatments, so that the record says when the phone rings. What was
 * left as the editor had shown it moves no medicine. A dose goes with the row that stood for it there: moved past another
 * one, it is still as much.
 */
export function takeBy(plan: Reminder, former: Reminder | undefined, call: Call, treatmentId?: Id): void {
  const isOneByOne = former?.detailList.length === plan.detailList.length;
  const shown = isOneByOne ? shownPlan(former, call, treatmentId).detailList : [];
  // Of a plan that was not there before, the first row stands for the first dose.
  const ranks = isOneByOne ? ranksOf(shown) : [...plan.detailList.keys()];
  const steps = takenBy(plan, call).flatMap((item) => [item, ...laterSteps(item, call)]);
  const doses = steps.map((step) => dosesOf(step, ranks));
  for (const [place, row] of plan.detailList.entries()) {
    if (row.remindTime === shown[place]?.remindTime) row.remindTime = former!.detailList[place].remindTime;
    else for (const { [place]: dose } of doses) if (dose && row.remindTime) dose.useTime = row.remindTime;
  }
}

/** The doses to come of a medicine that is taken in steps, as far as they were to be taken at the times of the present one. */
function laterSteps(item: TreatmentItem, call: Call): TreatmentItem[] {
  const timesIn = ({ detailTreatmentArray }: TreatmentItem) =>
    inDayOrder(detailTreatmentArray ?? []).map(({ useTime }) => useTime);
  return ownRecordOf(call)
    .treatments.flatMap(({ recTreatmentList }) => recTreatmentList)
    .filter(
      (other) =>
        other.startTimeStr > today(call.world) &&
        other.drugId === item.drugId &&
        other.frequencyType === item.frequencyType &&
        String(timesIn(other)) === String(timesIn(item)),
    );
}

export function medicineReminders(call: Call): MedicineReminders[] {
  return presentMedicines(call).map((item, place) => {
    const { drugId, drugName, dose, doseUnit, frequencyType, detailTreatmentArray } = item;
    const period = periodOf(item);
    const plan = medicinePlanFor(period, call);
    const remindList = plan ? timesOf(item, plan) : [];
    const drug = { id: place + 1, drugId: drugId!, drugName: drugName! };
    return { ...drug, dose, doseUnit, frequencyType, detailTreatmentArray, ...period, remindList };
  });
}

/** What is still to be taken today and in the five weeks to come, which have a day of every monthly medicine. */
export function comingReminders(call: Call): MedicineReminder[] {
  if (ownReminders(call).switches.get(ReminderKind.Medicine) !== ReminderSwitch.On) return [];
  const days = Array.from({ length: 36 }, (_, ahead) => daysLater(today(call.world), ahead));
  const coming = days.flatMap((day) =>
    medicinesOn(day, call).flatMap((item) => {
      const plan = medicinePlanFor(periodOf(item), call);
      const times = plan ? timesOf(item, plan).filter((detail) => isOn(detail, item, day)) : [];
      return times.map(({ remindTime }) => ({ drugName: item.drugName!, remindTime: moment(day, remindTime) }));
    }),
  );
  // The phone would sound the alarm of a dose that was taken an hour ago at once.
  const now = `${today(call.world)} ${timeText(new Date()).slice(11)}`;
  return coming
    .filter(({ remindTime }) => remindTime > now)
    .sort((one, other) => one.remindTime.localeCompare(other.remindTime));
}

function isOn({ weekDay, monthDay }: RemindDetail, item: TreatmentItem, day: string): boolean {
  const date = new Date(`${day}T00:00`);
  if (weekDay) return (date.getDay() || 7) === Number(weekDay);
  if (!monthDay) return isDue(item, day);
  // What is taken on the 31st is taken in February, too.
  const lastDay = new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate();
  return date.getDate() === Math.min(Number(monthDay), lastDay);
}

/** The last dose of a day may be at "24:00". */
const moment = (day: string, time: string) =>
  time === '24:00' ? `${daysLater(day, 1)} 00:00:00` : `${day} ${time}:00`;
