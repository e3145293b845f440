import { inDayOrder, usualTimesOf } from '@shared/health-record/dosing';
import type { PerDoseRow, TreatmentItem } from '@shared/health-record/server/treatment.server';

/** Empty or a number, however it is written. */
const doseOf = ({ dose }: PerDoseRow) => (dose === '' || dose === null || dose === undefined ? '' : Number(dose));

/**
 * The doses of a day, as they follow one another. Where fewer are stored than the frequency needs, there are empty ones at
 * the usual times that are free.
 */
export function doseRowsOf(item: TreatmentItem): PerDoseRow[] {
  const times = usualTimesOf(item);
  const stored = times.length ? (item.detailTreatmentArray ?? []) : [];
  const free = times.filter((time) => !stored.some(({ useTime }) => useTime === time));
  const missing = free.slice(0, Math.max(0, times.length - stored.length));
  return inDayOrder([...stored, ...missing.map((useTime) => ({ dose: null, useTime, doseUnit: item.doseUnit }))]);
}

export const haveSameDose = (rows: readonly PerDoseRow[]): boolean => new Set(rows.map(doseOf)).size < 2;

/** What is taken in a whole day, to three decimals. What is no number counts as nothing. */
export function totalDose(rows: readonly PerDoseRow[]): number {
  const sum = rows.reduce((total, row) => total + (Number(row.dose) || 0), 0);
  return Math.round(1000 * sum) / 1000;
}
