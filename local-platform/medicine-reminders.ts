import { daysAgo } from './framework/days';
import { operation } from './framework/operation';
import { ownRecordOf } from './health-record/record';
import { isUnderway } from './health-record/treatments';

export const medicineReminderOperations = [
  /** The next three days of every medicine that the user takes. */
  operation('PUT', 'k', 'treatmentRemind/read/findMessageRemindByRecMainId', (_params, call) => {
    const taken = ownRecordOf(call)
      .treatments.flatMap((plan) => plan.recTreatmentList)
      .filter((item) => item.drugName && isUnderway(item));
    const list = taken.flatMap(({ drugName, detailTreatmentArray }) =>
      [-1, -2, -3].map(daysAgo).flatMap((day) =>
        (detailTreatmentArray ?? [{ useTime: '08:00' }]).map(({ useTime }) => ({
          drugName,
          remindTime: `${day} ${useTime}:00`,
        })),
      ),
    );
    return { list: list.length ? list : null };
  }),
];
