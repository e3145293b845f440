import type { IndexValue } from '../../src/shared/health-record/server/index-value';
import {
  type IndexDefinition,
  type ReportDefinition,
  inOwnUnit,
  indexDefinition,
  judge,
  referenceValue,
  reportDefinition,
} from '../dictionary/examinations';
import { meaningOf } from '../dictionary/index-meanings';
import type { HealthRecord, Report } from './record';

/** A value with everything that the dictionary knows about it, as reports are shown. */
export type ShownValue = Required<IndexValue> & { indexId: number };

export function shownValue(index: IndexDefinition, { values }: Report): ShownValue | undefined {
  const value = values[index.indexId];
  if (!value) return undefined;
  const indexAnomaly = judge(index, value.indexValue, value.unit);
  return {
    indexId: index.indexId,
    indexName: index.indexName,
    indexValue: value.indexValue,
    unit: value.unit,
    indexAnomaly,
    referenceValue: referenceValue(index, value.unit),
    clinicalSignificance: meaningOf(index, indexAnomaly),
  };
}

/** What is normal for one person is not for another. */
export const isPersonal = ({ indexId }: ShownValue): boolean =>
  ['WT', 'WC'].includes(indexDefinition(indexId)!.indexCode);

/** A value to hold against others, or against a limit: sheets print it in several units. */
export function comparableValue(index: IndexDefinition, { values }: Report): string | undefined {
  const value = values[index.indexId];
  return value && inOwnUnit(index, value.indexValue, value.unit);
}

const isShown = (value: ShownValue | undefined): value is ShownValue => !!value;

/** The templates of which a sheet holds values. */
export function templatesOf({ values }: Report): ReportDefinition[] {
  return [...new Set(Object.values(values).map(({ reportId }) => reportId))].map((reportId) =>
    reportDefinition(reportId)!,
  );
}

export function valuesOf(report: Report): ShownValue[] {
  return templatesOf(report).flatMap(({ indexes }) =>
    indexes.map((index) => shownValue(index, report)).filter(isShown),
  );
}

/** The newest value of every index of a template. */
export function latestValues({ reports }: Pick<HealthRecord, 'reports'>, { indexes }: ReportDefinition): ShownValue[] {
  return indexes
    .map((index) => {
      const newest = reports.find(({ values }) => values[index.indexId]);
      return newest && shownValue(index, newest);
    })
    .filter(isShown);
}
