import { numbersIn } from '../dangers/numbers';
import { indexNamed } from '../dictionary/examinations';
import { daysAgo } from '../framework/days';
import { type KnowledgeEntry, findKnowledge } from '../pelkin/knowledge';
import type { HealthRecord } from './record';
import { comparableValue } from './values';

/** What somebody has and takes today, by the record as it stands. */
export interface CurrentHealth {
  /** In words, as the bot's knowledge and drugs' inserts use them. */
  conditions: string[];
  drugs: KnowledgeEntry[];
  hasTransplant: boolean;
  isChild: boolean;
}

const isOver = (endDate: string | null | undefined) => !!endDate && endDate <= daysAgo(0);

/** The values of an index in its own unit, the newest first. */
export function numbersOf({ reports }: Pick<HealthRecord, 'reports'>, code: string): number[] {
  const index = indexNamed(code);
  return reports.flatMap((report) => numbersIn(comparableValue(index, report) ?? '').slice(0, 1));
}

/** Told by what is taken against them, too: not everybody writes down an illness. */
const treatedBy: Record<string, string> = { 降压药: '高血压', 降糖药: '糖尿病' };

export function currentHealth(record: HealthRecord): CurrentHealth {
  const latest = (code: string) => numbersOf(record, code)[0] ?? NaN;
  const drugs = record.treatments
    .flatMap(({ recTreatmentList }) => recTreatmentList)
    .filter(({ drugId, endTimeStr }) => drugId && !isOver(endTimeStr))
    .flatMap(({ drugId }) => findKnowledge('drug', drugId!) ?? []);
  const illnesses = record.diseases.filter(({ endDateStr }) => !isOver(endDateStr));
  const written = [
    ...illnesses.map(({ diseaseName = '' }) => diseaseName),
    ...record.operations.map(({ operationName = '' }) => operationName).filter((name) => name.includes('移植')),
  ];
  const found = [
    ...drugs.map(({ group = '' }) => treatedBy[group]),
    latest('SBP') >= 140 || latest('DBP') >= 90 ? '高血压' : '',
    latest('EGFR') < 60 || latest('CREA') > 133 ? '慢性肾脏病' : '',
    latest('GLU') >= 7 || latest('HBA1C') >= 6.5 ? '糖尿病' : '',
    Number(record.basicInformation.pregnancyFlag) === 1 ? '怀孕' : '',
  ];
  const conditions = [...new Set([...written, ...found].filter(Boolean))];
  const { birthday } = record.basicInformation;
  return {
    conditions,
    drugs,
    hasTransplant: conditions.some((name) => name.includes('移植')),
    isChild: !!birthday && birthday > daysAgo(14 * 365.25),
  };
}
