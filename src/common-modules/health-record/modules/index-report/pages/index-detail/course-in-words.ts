import { isNumericValue } from '@shared/components/index-row/numeric-value';
import { unitText } from '@shared/components/lab-value/unit-text';
import type { DatedValue, IndexChartValues } from '../../index-report.server';

/**
 * What a chart shows of an index, for those who cannot see it: "收缩压共 182 次记录，最近一次 135 mmHg（2026-12-31），最高 …，
 * 最低 …". Empty where the index has no value since then.
 */
export function courseInWords({ indexName, indexUnit = '', values }: IndexChartValues, since: string): string {
  const shown = values.filter(({ date }) => date >= since);
  if (!shown.length) return '';
  const told = ({ date, displayString }: DatedValue) => {
    const unit = isNumericValue(displayString) && indexUnit ? ` ${unitText(indexUnit)}` : '';
    return `${displayString}${unit}（${date}）`;
  };
  const newest = shown.reduce((one, other) => (other.date > one.date ? other : one));
  const measured = shown.filter(({ value }) => value !== '' && !Number.isNaN(Number(value)));
  const parts = [`${indexName}共 ${shown.length} 次记录`, `最近一次 ${told(newest)}`];
  if (measured.length < 2) return parts.join('，');
  const highest = measured.reduce((one, other) => (Number(other.value) > Number(one.value) ? other : one));
  const lowest = measured.reduce((one, other) => (Number(other.value) < Number(one.value) ? other : one));
  return [...parts, `最高 ${told(highest)}`, `最低 ${told(lowest)}`].join('，');
}
