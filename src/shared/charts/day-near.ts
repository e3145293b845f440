import type { EChartsOption, LineSeriesOption } from 'echarts';
import type { ECharts } from 'echarts/core';

/** A fingertip reaches this far, in px. */
const reach = 28;

/**
 * The day that a tap on a line chart means, by its position on the axis: the nearest one with a value. Points are smaller
 * than fingertips, and the chart's own hint too appears for a tap anywhere above a day. A tap may also land beside the
 * drawing, since the newest value stands at its edge.
 */
export function dayNear(chart: ECharts, { xAxis, series }: EChartsOption, x: number): number | undefined {
  const { length } = (xAxis as { data: string[] }).data;
  const hasValue = (position: number) =>
    (series as LineSeriesOption[]).some(({ data }) => {
      const { value } = (data?.[position] ?? { value: '' }) as { value: number | '' };
      return value !== '' && !Number.isNaN(value);
    });
  const leftOf = (position: number) => chart.convertToPixel({ xAxisIndex: 0 }, position);
  const tapped = chart.convertFromPixel({ xAxisIndex: 0 }, x);
  const farthest = Math.min(reach / (leftOf(1) - leftOf(0)) || 0, length);
  for (let distance = 0; distance <= farthest; distance++) {
    const position = [tapped - distance, tapped + distance].find(hasValue);
    if (position !== undefined) return position;
  }
  return undefined;
}
