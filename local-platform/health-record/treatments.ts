import type { FrequencyType } from '../../src/shared/health-record/dosing';
import type {
  ImmunizationProgramSummary,
  SentTreatmentPlan,
  TreatmentItem,
  TreatmentServerApis,
} from '../../src/shared/health-record/server/treatment.server';
import { VariationType } from '../../src/shared/health-record/treatment-types';
import { daysAgo } from '../framework/days';
import { operation } from '../framework/operation';
import { type Id, type TreatmentPlan, entryOf, recordOf } from './record';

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

export const isUnderway = ({ endTimeStr }: { endTimeStr?: string | null }) => !endTimeStr || endTimeStr > daysAgo(0);

/** How many days after the first one a medicine is due, where that is not every day. */
const dueDays: Partial<Record<FrequencyType, (passed: number) => boolean>> = {
  隔天一次qod: (passed) => passed % 2 === 0,
  每周一次qw: (passed) => passed % 7 === 0,
  每周二次biw: (passed) => [0, 3].includes(passed % 7),
  每周三次tiw: (passed) => [0, 2, 4].includes(passed % 7),
  每月一次qm: (passed) => passed % 30 === 0,
  必要时prn: () => false,
  需要时sos: () => false,
};

/** Whether a medicine is to be taken on a day. */
export function isDue({ frequencyType, startTimeStr, endTimeStr }: TreatmentItem, day: string): boolean {
  if (day < startTimeStr || (endTimeStr && day > endTimeStr)) return false;
  const passed = Math.round((Date.parse(day) - Date.parse(startTimeStr)) / 86_400_000);
  const isDueAfter = frequencyType && dueDays[frequencyType];
  return isDueAfter ? isDueAfter(passed) : true;
}

/** A program cut into stages: a new one begins wherever a drug begins, ends or changes its dose. */
function programSummary(plan: TreatmentPlan): ImmunizationProgramSummary {
  const { recTreatmentList: items } = plan;
  const turns = [...new Set(items.flatMap((item) => [item.startTimeStr, item.endTimeStr ?? '']))]
    .filter(Boolean)
    .sort();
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
      variationType: now.length ? undefined : VariationType.Stopped,
      valueList: [
        ...now.map((item) => ({ ...item, ...changeOf(item, before) })),
        ...stopped.map((item) => ({ ...item, variationType: VariationType.Stopped })),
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
  if (!previous) return { variationType: VariationType.New };
  // Doses that are taken more or less often, or measured otherwise, are not compared by their numbers.
  const isAlike = previous.frequencyType === item.frequencyType && previous.doseUnit === item.doseUnit;
  const change = isAlike ? Number(item.dose) - Number(previous.dose) : 0;
  if (!change) return {};
  const variation = `${Number(Math.abs(change).toFixed(3))}${item.doseUnit ?? ''}`;
  return { variationType: change > 0 ? VariationType.Up : VariationType.Down, variation };
}
