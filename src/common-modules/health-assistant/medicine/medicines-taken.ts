import { type Observable, catchError, map, of } from 'rxjs';
import type { HealthAssistantServerApis } from '../health-assistant.server';
import type { MedicineReminders, RemindDetail, TreatmentRemind } from '../reminder';
import { doseTime, inOrder } from './dose-times';

/** What the user takes; nothing where no answer comes, for pages that can do without. */
export const medicinesTaken = (server: HealthAssistantServerApis): Observable<MedicineReminders[]> =>
  server.treatmentRemindDetail().pipe(
    map((reminders) => reminders?.treatmentList ?? []),
    catchError(() => of([])),
  );

/**
 * The medicines that a plan is for, so that nobody moves one with another unawares. One that rings at other times says so:
 * those give way to the plan's.
 */
export function takenBy(plan: TreatmentRemind, medicines: readonly MedicineReminders[]): string {
  const times = timesOf(plan.detailList);
  return medicines
    .filter(({ frequencyUnit, frequency }) => {
      return frequencyUnit === plan.frequencyUnit && Number(frequency) === Number(plan.frequency);
    })
    .map(({ drugName, remindList }) => {
      const own = timesOf(remindList);
      return own && own !== times ? `${drugName}（现为${own}）` : drugName;
    })
    .join('、');
}

const timesOf = (doses?: readonly RemindDetail[] | null): string =>
  inOrder(doses ?? [])
    .map(doseTime)
    .join('、');
