import { cannotWait } from '../dangers/values';
import { reportDefinitions } from '../dictionary/examinations';
import type { HealthRecord } from './record';
import { type ShownValue, isPersonal, latestValues } from './values';

/** The axes of the radar chart, with the templates whose newest values count for each. */
const axes: Record<string, number[]> = {
  心血管: [202, 14],
  代谢: [15, 206],
  肝功能: [12],
  肾功能: [13, 16, 17],
  血液: [11],
  内分泌: [18],
};

const valuesFor = (record: HealthRecord, templates: number[]) =>
  reportDefinitions
    .filter(({ reportId }) => templates.includes(reportId))
    .flatMap((template) => latestValues(record, template))
    .filter((value) => !isPersonal(value));

/** The worst value decides. An axis that nobody has examined says so. */
export function scoresOf(record: HealthRecord): { indexName: string; score: number }[] {
  if (!record.reports.length) return [];
  return Object.entries(axes).map(([name, templates]) => {
    const scores = valuesFor(record, templates).map(scoreOf);
    return scores.length
      ? { indexName: name, score: Math.round(Math.min(...scores)) }
      : { indexName: `${name}\n未查`, score: 0 };
  });
}

/** The farther a value lies outside its range, the fewer points it gets. */
function scoreOf({ indexValue, indexAnomaly, referenceValue }: ShownValue): number {
  if (!indexAnomaly) return 96;
  if (indexAnomaly === 'abnormal') return 70;
  const [low, high] = referenceValue.split('-').map(Number);
  const excess = indexAnomaly === 'high' ? Number(indexValue) / high - 1 : 1 - Number(indexValue) / low;
  return Math.max(30, 80 - (excess || 1) * 120);
}

/** Of the newest values, in a sentence. */
export function diagnosisOf(record: HealthRecord): string {
  if (!record.reports.length) return '';
  const seen = Object.entries(axes).map(([name, templates]) => ({ name, values: valuesFor(record, templates) }));
  const grave = seen.flatMap(({ values }) => values.filter(cannotWait));
  if (grave.length) return `${grave.map(({ indexName }) => indexName).join('、')}不能等待，请今天联系医生`;
  const noted = seen
    .filter(({ values }) => values.some(({ indexAnomaly }) => indexAnomaly))
    .map(({ name }) => name)
    .join('、');
  return noted ? `请关注${noted}指标，并咨询医生` : '已查的指标都在参考范围内';
}

const sides = new Map([
  ['high', '高于'],
  ['low', '低于'],
]);

/** What the record opens with, in an alert, while the newest level of an immunosuppressant is out of its range. */
export function warningOf(record: HealthRecord): string | undefined {
  const [level] = valuesFor(record, [17]);
  const side = sides.get(level?.indexAnomaly);
  return side && `最近一次${level.indexName}${side}目标范围，请及时复查，并联系随访医生。`;
}

/** The whole in one figure and one word: those of the worst that has been examined. */
export function healthOf(record: HealthRecord): { healthScore?: number; healthScoreState?: string } {
  const scores = scoresOf(record).filter(({ score }) => score);
  if (!scores.length) return {};
  const healthScore = Math.min(...scores.map(({ score }) => score));
  const states: [from: number, state: string][] = [
    [90, 'excellent'],
    [80, 'good'],
    [70, 'passable'],
    [0, 'hard'],
  ];
  return { healthScore, healthScoreState: states.find(([from]) => healthScore >= from)![1] };
}
