import type { EChartsOption, LineSeriesOption } from 'echarts';
import type { ValueRange } from '@shared/components/lab-value/value-range';

export interface RadarData {
  indexList?: { indexName?: string | null; score: number }[] | null;
  /** Printed beside the chart by the page. */
  healthScore?: number | string | null;
}

/** All series cover the same days. */
export interface LineData {
  series?: {
    dataName: string;
    /** An empty text stands for a day without a value. `text` is what a tap shows in place of the number. */
    dataValue: { date: string; value: number | ''; text?: number | string }[];
  }[];
  /** What is normal, shaded behind the lines. */
  normal?: ValueRange;
}

/** The six dimensions of health, each scored out of 100. */
export function radarOptions({ indexList }: RadarData = {}): EChartsOption {
  if (!indexList?.length) return {};
  return {
    radar: {
      radius: '65%',
      indicator: indexList.map(({ indexName }) => ({ name: indexName ?? '', max: 100 })),
      axisNameGap: 0,
      // Five characters stand beside the radar of the smallest phone; a longer name goes on below.
      axisName: { color: '#333', fontSize: 13, formatter: (name = '') => name.replace(/.{5}(?=.)/gu, '$&\n') },
    },
    series: {
      type: 'radar',
      name: '健康六维图',
      data: [
        {
          value: indexList.map(({ score }) => score),
          lineStyle: { width: 2 },
          areaStyle: {
            color: {
              type: 'radial',
              ...{ x: 0.5, y: 0.5, r: 0.5 },
              colorStops: [
                { offset: 0, color: 'rgba(255, 222, 120, 0.6)' },
                { offset: 1, color: 'rgba(74, 144, 226, 0.6)' },
              ],
            },
          },
        },
      ],
    },
  };
}

/** Line and points of the series, in turn. */
const seriesColours = [
  ['rgba(105, 118, 255, 0.9)', '#6976ff'],
  ['rgba(255, 110, 79, 0.9)', '#ff6e4f'],
  ['rgba(22, 211, 187, 0.9)', '#16d3bb'],
  ['rgba(246, 191, 79, 0.9)', '#f6bf4f'],
] as const;
const coloursOf = (position: number) => seriesColours[position % seriesColours.length]!;

/** For a legend that the page draws itself. */
export const seriesColour = (position: number) => coloursOf(position)[1];

/** More points than these would cover the line, and each is drawn by itself. */
const mostPoints = 60;

/** Follows the phone's text size, which a drawing knows nothing of. */
const textSize = () => 0.8125 * (parseFloat(getComputedStyle(document.documentElement).fontSize) || 16);

/** Values over time, one line a series. */
export function lineOptions({ series, normal }: LineData = {}): EChartsOption {
  if (!series) return {};
  const days = series[0]?.dataValue.map(({ date }) => date) ?? [];
  const hasPoints = series.every(({ dataValue }) => dataValue.filter(({ value }) => value !== '').length <= mostPoints);
  return {
    tooltip: { trigger: 'axis', axisPointer: { type: 'line' } },
    grid: {
      ...{ top: '5%', left: '3%', right: '4%', bottom: '3%' },
      outerBoundsMode: 'same',
      outerBoundsContain: 'axisLabel',
    },
    xAxis: {
      type: 'category',
      data: days,
      axisTick: { alignWithLabel: true },
      axisLabel: {
        fontSize: textSize(),
        // From when until when: more days have no room on a small phone.
        interval: days.length,
        showMaxLabel: true,
        alignMinLabel: 'left',
        alignMaxLabel: 'right',
      },
    },
    yAxis: {
      ...{ type: 'value', scale: true, min: 0 },
      // Values that are all too low stand below what is normal, not alone.
      max: ({ max }) => (normal && !(max > topOf(normal)) ? topOf(normal) : null!),
      axisLabel: { hideOverlap: true, fontSize: textSize() },
    },
    series: series.map(({ dataName, dataValue }, index) => {
      const [line, point] = coloursOf(index);
      const itemStyle = { color: point, borderColor: point };
      return {
        type: 'line',
        name: dataName,
        yAxisIndex: 0,
        connectNulls: true,
        showSymbol: hasPoints,
        showAllSymbol: true,
        animation: hasPoints,
        symbol: 'circle',
        symbolSize: 7,
        lineStyle: { width: 2, color: line },
        itemStyle,
        data: dataValue.map(({ value }) => ({ value })),
        tooltip: { valueFormatter: (value, day) => `${dataValue[day]?.text ?? value}` || '-' },
        ...(index === 0 && normal && { markArea: shaded(normal) }),
      };
    }),
  };
}

/** Of what has no upper limit, a part has to show. */
const topOf = ({ low = 0, high = 1.25 * low }: ValueRange) => high;

/** Without a limit it reaches to the edge of the chart. */
const shaded = ({ low, high }: ValueRange): LineSeriesOption['markArea'] => ({
  silent: true,
  itemStyle: { color: 'rgba(34, 160, 90, 0.14)' },
  label: { position: 'insideBottomLeft', color: '#4a6b58', fontSize: textSize() },
  data: [[{ name: '参考范围', yAxis: low }, { yAxis: high }]],
});
