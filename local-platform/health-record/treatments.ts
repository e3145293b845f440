import type { TreatmentServerApis } from '../../src/shared/health-record/server/treatment.server';
import { daysAgo } from '../framework/days';
import { operation } from '../framework/operation';
import { type Id, type TreatmentItem, type TreatmentPlan, entryOf, recordOf } from './record';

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

  operation<{ healthRecordUserId?: Id }>(
    'POST',
    'k',
    'healthRecords/getRecTreatmentList',
    ({ healthRecordUserId }, call) =>
      recordOf(call, healthRecordUserId)
        .treatments.filter((plan) => plan.immunizationProgram)
        .map(programSummary),
  ),

  operation<{ id: Id }>(
    'PUT',
    'k',
    'recTreatment/read/detail',
    ({ id }, call) => entryOf(call, 'treatments', id).entry,
  ),

  operation<TreatmentPlan & { newPatientUserId?: Id }>(
    'POST',
    'k',
    'recTreatment',
    ({ newPatientUserId, ...plan }, call) => {
      if (plan.id) {
        const { record, position, entry } = entryOf(call, 'treatments', plan.id, 'writeEntries');
        record.treatments[position] = { ...plan, id: entry.id };
      } else {
        const { treatments } = recordOf(call, newPatientUserId, 'writeEntries');
        treatments.unshift({ ...plan, id: call.world.newId() });
      }
    },
  ),

  operation<{ id: Id }>('POST', 'k', 'recTreatment/delete', ({ id }, call) => {
    const { record, position } = entryOf(call, 'treatments', id, 'writeEntries');
    record.treatments.splice(position, 1);
  }),
];

export const isUnderway = ({ endTimeStr }: { endTimeStr: string }) => !endTimeStr || endTimeStr > daysAgo(0);

const [NEW, UP, DOWN, STOPPED] = [1, 2, 3, 4];

/** A program cut into stages: a new one begins wherever a drug begins, ends or changes its dose. */
function programSummary(plan: TreatmentPlan) {
  const { recTreatmentList: items } = plan;
  const turns = [...new Set(items.flatMap((item) => [item.startTimeStr, item.endTimeStr]))].filter(Boolean).sort();
  const on = (day: string) =>
    items.filter((item) => item.startTimeStr <= day && (!item.endTimeStr || item.endTimeStr > day));
  const stages = turns.map((startTimeStr, index) => {
    const before = index ? on(turns[index - 1]) : [];
    const now = on(startTimeStr);
    const stopped = before.filter((item) => !now.some(({ drugId }) => drugId === item.drugId));
    return {
      id: `${plan.id}-${index}`,
      startTimeStr,
      endTimeStr: turns[index + 1] ?? '',
      variationType: now.length ? 0 : STOPPED,
      valueList: [
        ...now.map((item) => ({ ...item, ...changeOf(item, before) })),
        ...stopped.map((item) => ({ ...item, variationType: STOPPED })),
      ],
    };
  });
  return {
    treatmentMainId: plan.id,
    isUnderway: isUnderway(plan) ? 1 : 2,
    treatmentStage: plan.name,
    endDateStr: plan.endTimeStr,
    treatmentContent: '',
    treatmentList: stages.reverse(),
  };
}

export function changeOf(item: TreatmentItem, before: TreatmentItem[]) {
  const previous = before.find(({ drugId }) => drugId === item.drugId);
  if (!previous) return { variationType: NEW };
  const change = Number(item.dose) - Number(previous.dose);
  if (!change) return { variationType: 0 };
  return { variationType: change > 0 ? UP : DOWN, variation: `${Math.abs(change)}${item.doseUnit}` };
}
