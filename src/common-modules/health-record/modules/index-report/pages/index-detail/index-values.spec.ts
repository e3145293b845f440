/*
 * Checks the two things the index page makes of its values: the table that `mergeIndexDataList`
 * builds, and the sentence that `courseInWords` writes. Both take their input from the `index`
 * builder below.
 */
import type { IndexChartValues } from '../../index-report.server';
import { courseInWords } from './course-in-words';
import { mergeIndexDataList } from './index-data-grid';

/**
 * Gives each value a report id of the index name and its position, so that two reports of one day
 * can be told apart. Without a third entry the value itself is displayed.
 */
const index = (
  indexName: string,
  indexUnit: string,
  ...values: [date: string, value: number | string, told?: string][]
) =>
  ({
    indexId: indexName,
    indexName,
    indexUnit,
    examTemplateId: 13,
    values: values.map(([date, value, displayString = value], position) => {
      return { date, value, displayString, reportId: `${indexName}${position}` };
    }),
  }) as IndexChartValues;

it('puts the values of several indexes into one table, the newest day first', () => {
  // The 0 and the 95 share a day, and the later entry, `肌酐2`, is expected to win.
  const creatinine = index('肌酐', 'μmol/L', ['2026-01-09', 92], ['2025-12-31', 0], ['2025-12-31', 95]);
  const urea = index('尿素', 'mmol/L', ['2026-01-10', 5], ['2025-12-31', 0]);
  const shown = mergeIndexDataList([creatinine, urea]).map(({ date, valueArray }) => {
    // The test is on the entry, not on its number, so urea's 0 still shows and only a day without
    // a value stays undefined.
    return [date, ...valueArray.map((value) => value && `${value.displayString} of ${value.reportId}`)];
  });
  expect(shown).toEqual([
    ['2026-01-10', undefined, '5 of 尿素0'],
    ['2026-01-09', '92 of 肌酐0', undefined],
    // Of two reports of a day, the value and what edits it come from the same one.
    ['2025-12-31', '95 of 肌酐2', '0 of 尿素1'],
  ]);
  expect(mergeIndexDataList([])).toEqual([]);
});

// Values before 2026-01-01 do not count: the 300 of 2025-12-31 is neither the highest nor one of
// the 3, and an index with nothing later gives an empty text. A single record is told without
// highest and lowest, in its display text.
it.each([
  [
    index('肌酐', 'μmol/L', ['2026-01-09', '92'], ['2026-01-08', '103'], ['2026-01-07', '88'], ['2025-12-31', '300']),
    '肌酐共 3 次记录，最近一次 92 μmol/L（2026-01-09），最高 103 μmol/L（2026-01-08），最低 88 μmol/L（2026-01-07）',
  ],
  [index('尿蛋白', '', ['2026-01-09', 0, '阴性']), '尿蛋白共 1 次记录，最近一次 阴性（2026-01-09）'],
  [index('肌酐', 'μmol/L', ['2025-12-31', '92']), ''],
])('tells the course of %o in words', (values, text) => expect(courseInWords(values, '2026-01-01')).toBe(text));
