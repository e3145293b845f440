/*
 * Works out reminders afresh for each call from the treatment plans in the user's own record; none
 * are stored.
 */
import { daysAgo } from './framework/days';
import { operation } from './framework/operation';
import { ownRecordOf } from './health-record/record';
import { isDue } from './health-record/treatment-days';

export const medicineReminderOperations = [
  /** The next three days of every medicine that the user takes. */
  operation('PUT', 'k', 'treatmentRemind/read/findMessageRemindByRecMainId', (_params, call) => {
    const medicines = ownRecordOf(call)
      .treatments.flatMap((plan) => plan.recTreatmentList)
      .filter((item) => item.drugName);
    // Today is left out. A medicine without times counts as taken at 08:00, and "24:00" becomes
    // 00:00 of the following day, so tomorrow's falls on the day after.
    const list = medicines.flatMap((item) =>
      [1, 2, 3]
        .filter((ahead) => isDue(item, daysAgo(-ahead)))
        .flatMap((ahead) =>
          (item.detailTreatmentArray ?? [{ useTime: '08:00' }]).map(({ useTime }) => ({
            drugName: item.drugName,
            remindTime: useTime === '24:00' ? `${daysAgo(-ahead - 1)} 00:00:00` : `${daysAgo(-ahead)} ${useTime}:00`,
          })),
        ),
    );
    // Nothing due is answered with null, not an empty list.
    return { list: list.length ? list : null };
  }),
];
