/*
 * Answers requests about the treatment plans of a record. Plans live in one list per record, and
 * `immunizationProgram` decides which of the two list requests shows a plan: as it is stored, or
 * cut into stages by `programSummary`. Changes work on that list in place and ask for
 * `writeEntries`.
 */
import type { SentTreatmentPlan, TreatmentServerApis } from '../../src/shared/health-record/server/treatment.server';
import { answersFor } from '../framework/operation';
import { type StoredPlan, entryOf, recordOf } from './record';
import { programSummary } from './treatment-days';

const answer = answersFor<TreatmentServerApis>();

export const treatmentOperations = [
  answer('getTreatmentList', 'PUT', 'k', 'recTreatment/read/list', ({ healthRecordUserId }, call) => {
    const found = recordOf(call, healthRecordUserId).treatments.filter((plan) => !plan.immunizationProgram);
    return found.length ? found : null;
  }),

  answer('getRecTreatmentList', 'POST', 'k', 'healthRecords/', ({ healthRecordUserId }, call) =>
    recordOf(call, healthRecordUserId)
      .treatments.filter((plan) => plan.immunizationProgram)
      .map(programSummary),
  ),

  answer(
    'getTreatmentDetail',
    'PUT',
    'k',
    'recTreatment/read/detail',
    ({ id }, call) => entryOf(call, 'treatments', id).entry,
  ),

  answer(
    'updateTreatment',
    'POST',
    'k',
    'recTreatment',
    ({ newPatientUserId, ...plan }: SentTreatmentPlan & StoredPlan, call) => {
      // A plan without an id is a new one.
      if (plan.id) {
        const { record, position, entry } = entryOf(call, 'treatments', plan.id, 'writeEntries');
        // The sent plan replaces the stored one whole, so a field left out is gone; only the
        // stored id stays.
        record.treatments[position] = { ...plan, id: entry.id };
      } else {
        const { treatments } = recordOf(call, newPatientUserId ?? undefined, 'writeEntries');
        // `newPatientUserId` was taken out above and is not stored with the plan.
        treatments.unshift({ ...plan, id: call.world.newId() });
      }
    },
  ),

  answer('deleteTreatment', 'POST', 'k', 'recTreatment/delete', ({ id }, call) => {
    const { record, position } = entryOf(call, 'treatments', id, 'writeEntries');
    record.treatments.splice(position, 1);
  }),
];
