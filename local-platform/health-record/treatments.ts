import type { SentTreatmentPlan, TreatmentServerApis } from '../../src/shared/health-record/server/treatment.server';
import { operation } from '../framework/operation';
import { type Id, type TreatmentPlan, entryOf, recordOf } from './record';
import { programSummary } from './treatment-days';

export const treatmentOperations = [
  operation<{ healthRecordUserId?: Id }, TreatmentServerApis['getTreatmentList']>(
    'PUT',
    'k',
    'recTreatment/read/list',
    ({ healthRecordUserId }, call) => {
      const found = recordOf(call, healthRecordUserId).treatments.filter((plan) => !plan.immunizationProgram);
      return found.length ? found : null;
    },
  ),

  operation<{ healthRecordUserId?: Id }, TreatmentServerApis['getRecTreatmentList']>(
    'POST',
    'k',
    'healthRecords/getRecTreatmentList',
    ({ healthRecordUserId }, call) =>
      recordOf(call, healthRecordUserId)
        .treatments.filter((plan) => plan.immunizationProgram)
        .map(programSummary),
  ),

  operation<{ id: Id }, TreatmentServerApis['getTreatmentDetail']>(
    'PUT',
    'k',
    'recTreatment/read/detail',
    ({ id }, call) => entryOf(call, 'treatments', id).entry,
  ),

  operation<SentTreatmentPlan & TreatmentPlan>('POST', 'k', 'recTreatment', ({ newPatientUserId, ...plan }, call) => {
    if (plan.id) {
      const { record, position, entry } = entryOf(call, 'treatments', plan.id, 'writeEntries');
      record.treatments[position] = { ...plan, id: entry.id };
    } else {
      const { treatments } = recordOf(call, newPatientUserId ?? undefined, 'writeEntries');
      treatments.unshift({ ...plan, id: call.world.newId() });
    }
  }),

  operation<{ id: Id }>('POST', 'k', 'recTreatment/delete', ({ id }, call) => {
    const { record, position } = entryOf(call, 'treatments', id, 'writeEntries');
    record.treatments.splice(position, 1);
  }),
];
