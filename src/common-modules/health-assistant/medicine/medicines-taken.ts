import { type Observable, catchError, map, of } from 'rxjs';
import type { HealthAssistantServerApis } from '../health-assistant.server';
import { type MedicineReminders, type RemindDetail, type TreatmentRemind, inOrder } from '../reminder';
import { doseTime } from './dose-times';

/** What the user takes. Fails where no answer comes. */
export const medicinesTaken = (server: HealthAssistantServerApis): Observable<MedicineReminders[]> =>
  server.treatmentRemindDetail().pipe(map((reminders) => reminders?.treatmentList ?? []));

/** The same for pages that can do without. */
export const medicinesKnown = (server: HealthAssistantServerApis): Observable<MedicineReminders[]> =>
  medicinesTaken(server).pipe(catchError(() => of([])));

const medicinesOf = (plan: TreatmentRemind, medicines: readonly MedicineReminders[]) =>
  medicines.filter(
    ({ frequencyUnit, frequency }) =>
      frequencyUnit === plan.frequencyUnit && Number(frequency) === Number(plan.frequency),
  );

/** "氨氯地平片、缬沙坦胶囊": what the phone rings for by a plan. */
export const namesOf = (plan: TreatmentRemind, medicines: readonly MedicineReminders[]): string =>
  medicinesOf(plan, medicines)
    .map(({ drugName }) => drugName)
    .join('、');

/**
 * The medicines that a plan is for, so that nobody moves one with another unawares. One that rings at other times says so:
 * those give way to what is changed.
 */
export function takenBy(plan: TreatmentRemind, medicines: readonly MedicineReminders[]): string {
  const times = timesOf(plan.detailList);
  return medicinesOf(plan, medicines)
    .map(({ drugName, remindList }) => {
      const own = timesOf(remindList);
      return own && own !== times ? `${drugName}（现为${own}）` : drugName;
    })
    .join('、');
}

const timesOf = (doses?: readonly RemindDetail[] | null): string =>
  inOrder(doses ?? [])
    .map(doseTime)
    .filter(Boolean)
    .join('、');
