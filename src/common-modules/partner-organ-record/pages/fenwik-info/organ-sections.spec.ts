/*
 * Checks the cards built from the partner's data by their labels and values, above all how missing
 * and zero values come out.
 */
import { type OrganSection, infuseSections, organSections } from './organ-sections';

/**
 * Turns a card's rows into an object by label; a title that is not found makes the test fail with
 * an error.
 */
const valuesOf = (sections: OrganSection[], title: string) =>
  Object.fromEntries(sections.find((section) => section.title === title)!.rows);

describe('an organ’s sections', () => {
  it('count the recipient’s age by calendar years, and leave empty what the partner does not know', () => {
    const recipient = (birthday?: string) => valuesOf(organSections({ accepterInfo: { birthday } }), '受体信息');
    const year = new Date().getFullYear() - 46;
    // Born on the last day of the year, the recipient still counts as 46 all year long.
    expect(recipient(`${year}-12-31`)['年龄']).toBe(46);
    expect(recipient()['年龄']).toBeUndefined();
    expect(valuesOf(organSections({}), '术后信息')['移植日期']).toBe('');
  });

  it('show the perfusion on the 24-hour clock, hourly values only where there are some', () => {
    const sections = infuseSections({
      infuseRecord: { startTime: '2026-03-01 14:15:00' },
      infuseData: {
        systolic: 32,
        systolicHour: 0,
        systolicMin: 0,
        flowRate: 118,
        flowRateHour: '112',
        flowRateMin: 121,
      },
    });
    expect(valuesOf(sections, '灌注记录')['灌注开始时间:']).toBe('2026-03-01 14:15');
    // Zero hides the hourly row, while a zero by the minute stays.
    expect(valuesOf(sections, '收缩压')).toEqual({ '收缩压:': '32 mmHg', '收缩压/分:': 0 });
    expect(valuesOf(sections, '液体流速')).toEqual({
      '液体流速:': '118 ml/min',
      '液体流速/小时': '112',
      '液体流速分:': 121,
    });
    // Without measurements just the record card is left.
    expect(infuseSections({ infuseRecord: {} })).toHaveLength(1);
  });
});
