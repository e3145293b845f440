import type { FrequencyType } from '../../src/shared/health-record/dosing';
import type { ImmunizationProgramSummary, TreatmentItem } from '../../src/shared/health-record/server/treatment.server';
import { VariationType } from '../../src/shared/health-record/treatment-types';
import { daysAgo, daysLater } from '../framework/days';
import type { StoredPlan } from './record';

type Period = Pick<TreatmentItem, 'endTimeStr'>;

/** The last day belongs to it. */
export const isUnderway = ({ endTimeStr }: Period) => !endTimeStr || endTimeStr >= daysAgo(0);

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
export function isDue(item: TreatmentItem, day: string): boolean {
  if (!takenOn(day, [item]).length) return false;
  const passed = Math.round((Date.parse(day) - Date.parse(item.startTimeStr)) / 86_400_000);
  const isDueAfter = item.frequencyType && dueDays[item.frequencyType];
  return isDueAfter ? isDueAfter(passed) : true;
}

/** What is taken on a day. A medicine whose next dose begins on the last day of the one before is taken once. */
export function takenOn(day: string, items: TreatmentItem[]): TreatmentItem[] {
  const begun = items.filter(({ startTimeStr }) => startTimeStr === day);
  const isReplaced = (item: TreatmentItem) =>
    item.drugId && item.endTimeStr === day && begun.some((other) => other !== item && other.drugId === item.drugId);
  return items.filter(
    (item) => item.startTimeStr <= day && (!item.endTimeStr || item.endTimeStr >= day) && !isReplaced(item),
  );
}

/** What is taken on a day, and what was until the day before, each with what has changed. */
export function changesOn(day: string, items: TreatmentItem[]) {
  const before = takenOn(daysLater(day, -1), items);
  const now = takenOn(day, items);
  const stopped = before.filter((item) => !now.some(({ drugId }) => drugId === item.drugId));
  return [
    ...now.map((item) => ({ ...item, ...changeOf(item, before) })),
    ...stopped.map((item) => ({ ...item, variationType: VariationType.Stopped })),
  ];
}

function changeOf(item: TreatmentItem, before: TreatmentItem[]) {
  const previous = before.find(({ drugId }) => drugId === item.drugId);
  if (!previous) return { variationType: VariationType.New };
  // Doses that are taken more or less often, or measured otherwise, are not compared by their numbers.
  const isAlike = previous.frequencyType === item.frequencyType && previous.doseUnit === item.doseUnit;
  const change = isAlike ? Number(item.dose) - Number(previous.dose) : 0;
  if (!change) return {};
  const variation = `${Number(Math.abs(change).toFixed(3))}${item.doseUnit ?? ''}`;
  return { variationType: change > 0 ? VariationType.Up : VariationType.Down, variation };
}

/** A program cut into stages, the latest first: a new one begins on every day that changes what is taken. */
export function programSummary(plan: StoredPlan): ImmunizationProgramSummary {
  const items = plan.recTreatmentList;
  const days = items.flatMap(({ startTimeStr, endTimeStr }) =>
    endTimeStr ? [startTimeStr, daysLater(endTimeStr, 1)] : [startTimeStr],
  );
  const taken = (day: string) => takenOn(day, items).map((item) => items.indexOf(item));
  const turns = [...new Set(days)]
    .sort()
    .filter((day) => day <= daysAgo(0) && String(taken(day)) !== String(taken(daysLater(day, -1))));
  const stages = turns.map((startTimeStr, index) => ({
    id: `${plan.id}-${index}`,
    startTimeStr,
    endTimeStr: turns[index + 1] && daysLater(turns[index + 1], -1),
    variationType: taken(startTimeStr).length ? undefined : VariationType.Stopped,
    valueList: changesOn(startTimeStr, items),
  }));
  return {
    treatmentMainId: plan.id,
    isUnderway: isUnderway(plan) ? 1 : 2,
    treatmentStage: plan.name,
    endDateStr: plan.endTimeStr,
    treatmentContent: '',
    treatmentList: stages.reverse(),
  };
}
