import type { FrequencyType } from '../../src/shared/health-record/dosing';
import type { TreatmentItem } from '../../src/shared/health-record/server/treatment.server';
import { daysAgo } from '../framework/days';
import { indexDefinition, reportDefinition } from '../dictionary/examinations';
import { drugOf } from '../dictionary/drugs';
import { workplaceNames } from '../dictionary/hospitals';
import type { Report, StoredPlan } from './record';

/** The same kind of sheet again and again, oldest first. */
interface Course {
  reportIds: number[];
  days: number[];
  hospitalId?: number;
  picture?: string;
  /** The codes of the indexes on the sheet; all of its templates where nothing is said. */
  indexes?: string[];
  isHomeReading?: boolean;
  /** By index code: a course of numbers, spread over the days, or a word for every day. Healthy where nothing is said. */
  values?: Record<string, number[] | string[]>;
}

let lastId = 0;

export const nextId = () => ++lastId;

/** Each person's entries have the same ids in every world. */
export function startIds(userId: number): void {
  lastId = userId * 10_000;
}

export function reportsOf(courses: Course[]): Report[] {
  const reports = courses.flatMap((course) => {
    const { reportIds, days, hospitalId = 301, picture = '', indexes, isHomeReading, values = {} } = course;
    return days.map((day, position): Report => {
      const rows = reportIds.flatMap((reportId) =>
        reportDefinition(reportId)!
          .indexes.filter(({ indexCode }) => indexes?.includes(indexCode) ?? true)
          .map(({ indexId, indexCode, unit }) => {
            const indexValue = valueOf(indexId, values[indexCode], position / Math.max(days.length - 1, 1), day);
            return [indexId, { reportId, indexValue, unit }] as const;
          }),
      );
      return {
        id: nextId(),
        checkTime: daysAgo(day),
        hospitalId,
        hospitalName: workplaceNames.hospital(hospitalId) ?? '其它医院',
        reportImageUrl: picture && `/api/i/health-record/${picture}`,
        ...(isHomeReading && { isHomeReading }),
        values: Object.fromEntries(rows),
      };
    });
  });
  return reports.sort((one, other) => other.checkTime.localeCompare(one.checkTime));
}

function valueOf(indexId: number, course: number[] | string[] | undefined, progress: number, day: number): string {
  const { range, words } = indexDefinition(indexId)!;
  const place = progress * ((course?.length ?? 1) - 1);
  if (!range) return String(course?.[Math.round(place)] ?? words![0] ?? '');

  // No two measurements are alike, yet the samples are the same at every start.
  const noise = Math.sin(indexId * 12.9898 + day * 78.233) * 43758.5453;
  const chance = noise - Math.floor(noise) - 0.5;
  const { low, high, digits } = range;
  if (!course) return ((low + high) / 2 + chance * (high - low) * 0.6).toFixed(digits);
  const before = Number(course[Math.floor(place)]);
  const after = Number(course[Math.ceil(place)]);
  return ((before + (after - before) * (place % 1)) * (1 + chance * 0.04)).toFixed(digits);
}

/** `dose` is what is taken in a day. */
export const drug = (
  drugId: number,
  dose: number,
  doseUnit: string,
  frequencyType: FrequencyType,
  start: number,
  end?: number,
): TreatmentItem => ({
  type: 2,
  drugId,
  drugName: drugOf(drugId).showName,
  content: `${drugOf(drugId).showName}治疗`,
  dose,
  doseUnit,
  frequencyType,
  ...(frequencyType === '每天两次bid' && {
    detailTreatmentArray: ['08:00', '18:00'].map((useTime) => ({ dose: dose / 2, doseUnit, useTime })),
  }),
  startTimeStr: daysAgo(start),
  endTimeStr: end === undefined ? '' : daysAgo(end),
});

export function plan(name: string, immunizationProgram: boolean, recTreatmentList: TreatmentItem[]): StoredPlan {
  const starts = recTreatmentList.map(({ startTimeStr }) => startTimeStr).sort();
  const ends = recTreatmentList.map(({ endTimeStr }) => endTimeStr ?? '').sort();
  return {
    id: nextId(),
    name,
    immunizationProgram,
    startTimeStr: starts[0],
    endTimeStr: ends[0] && ends.at(-1)!,
    recTreatmentList,
  };
}
