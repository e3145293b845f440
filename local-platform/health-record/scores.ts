import { reportDefinitions } from '../dictionary/examinations';
import type { HealthRecord } from './record';
import { type ShownValue, latestValues } from './values';

/** The axes of the radar chart, with the templates whose newest values count for each. */
const axes: Record<string, number[]> = {
  心血管: [202, 14],
  代谢: [15, 206],
  肝功能: [12],
  肾功能: [13, 16, 17],
  血液: [11],
  内分泌: [18],
};

export function scoresOf(record: HealthRecord) {
  if (!record.reports.length) return [];
  return Object.entries(axes).map(([indexName, templates]) => {
    const values = reportDefinitions
      .filter(({ reportId }) => templates.includes(reportId))
      .flatMap((template) => latestValues(record, template));
    const average = values.reduce((sum, value) => sum + scoreOf(value), 0) / values.length;
    return { indexName, score: values.length ? Math.round(average) : 90 };
  });
}

/** The farther a value lies outside its range, the fewer points it gets. */
function scoreOf({ indexValue, indexAnomaly, referenceValue }: ShownValue): number {
  if (!indexAnomaly) return 96;
  if (indexAnomaly === 'abnormal') return 70;
  const [low, high] = referenceValue.split('-').map(Number);
  const excess = indexAnomaly === 'high' ? Number(indexValue) / high - 1 : 1 - Number(indexValue) / low;
  return Math.max(30, 80 - excess * 120);
}

export function diagnosisOf(scores: { indexName: string; score: number }[]): string {
  if (!scores.length) return '';
  const [lowest] = [...scores].sort((one, other) => one.score - other.score);
  if (lowest.score >= 90) return '各项指标良好，请继续保持';
  return `${lowest.score >= 75 ? '总体良好' : '需要重视'}，请关注${lowest.indexName}指标`;
}

/** The whole in one figure and one word. */
export function healthOf(record: HealthRecord): { healthScore?: number; healthScoreState?: string } {
  const scores = scoresOf(record);
  if (!scores.length) return {};
  const healthScore = Math.round(scores.reduce((sum, { score }) => sum + score, 0) / scores.length);
  const states: [from: number, state: string][] = [
    [90, 'excellent'],
    [80, 'good'],
    [70, 'passable'],
    [0, 'hard'],
  ];
  return { healthScore, healthScoreState: states.find(([from]) => healthScore >= from)![1] };
}
