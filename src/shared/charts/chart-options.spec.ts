/*
 * Checks the plain option objects that `lineOptions` and `radarOptions` build, without drawing a
 * chart. The line cases still need a document, because the label size is read from the root
 * element's style.
 */
import { lineOptions, radarOptions } from './chart-options';

describe('chart descriptions', () => {
  it('have one line a series, the fifth in the first colour, and leave no point on a day without a value', () => {
    const days = [
      { date: '2021-03-01', value: 5.6 },
      { date: '2021-03-02', value: '' as const },
    ];
    // Five series are one more than there are colours: the fifth has index 4, and 4 % 4 = 0 gives
    // it the first pair again.
    const options = lineOptions({
      series: ['血糖', '血压', '体重', '心率', '血脂'].map((dataName) => ({ dataName, dataValue: days })),
    });
    const series = options.series as { name: string; itemStyle: { color: string }; data: { value: unknown }[] }[];
    expect(options.xAxis).toMatchObject({ data: ['2021-03-01', '2021-03-02'] });
    expect(series.map(({ name }) => name).join()).toBe('血糖,血压,体重,心率,血脂');
    expect(new Set(series.map(({ itemStyle }) => itemStyle.color)).size).toBe(4);
    expect(series[4].itemStyle.color).toBe('#6976ff');
    expect(series[0].data.map(({ value }) => value)).toEqual([5.6, '']);
    // No `series` at all gives an empty description, while an empty list still gives a full one
    // with no lines.
    expect([lineOptions(), lineOptions({ series: [] }).series]).toEqual([{}, []]);
  });

  it('shade what is normal behind the lines, also where every value is below it', () => {
    // The series can stay without values, since `yAxis.max` is handed the highest value as an
    // argument.
    const optionsFor = (normal?: object) =>
      lineOptions({ series: [{ dataName: '肌酐', dataValue: [] }], normal }) as {
        yAxis: { max: (extent: { max: number }) => number | null };
        series: { markArea?: { data: { yAxis: number }[][] } }[];
      };
    const { yAxis, series } = optionsFor({ low: 57, high: 111 });
    expect(series[0].markArea?.data[0]).toMatchObject([{ yAxis: 57 }, { yAxis: 111 }]);
    // A highest value of 40 lies below 111, so the axis is stretched to 111; 128 already exceeds
    // it, and null leaves the end of the axis to the chart.
    expect([40, 128].map((max) => yAxis.max({ max }))).toEqual([111, null]);
    // Without `high` the top is 1.25 * 60 = 75, so part of the shaded area shows above 60.
    expect(optionsFor({ low: 60 }).yAxis.max({ max: 45 })).toBeGreaterThan(60);
    expect(optionsFor().series[0].markArea).toBeUndefined();
  });

  it('have no radar without dimensions', () => {
    expect([radarOptions(), radarOptions({ indexList: [] })]).toEqual([{}, {}]);
    const six = Array.from({ length: 6 }, (_, index) => ({ indexName: `${index}`, score: index * 20 }));
    const options = radarOptions({ indexList: six }) as { radar: { indicator: object[] }; series: { data: object[] } };
    expect(options.radar.indicator[5]).toEqual({ name: '5', max: 100 });
    expect(options.series.data[0]).toMatchObject({ value: [0, 20, 40, 60, 80, 100] });
  });
});
