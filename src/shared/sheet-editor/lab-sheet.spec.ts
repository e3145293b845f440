/*
 * Checks LabSheet and examDay in memory, with neither Angular nor a server. Rows and templates
 * made here go into a sheet; a test then changes rows or calls a method and reads the sheet's
 * getters again. These compute their result from the groups and templates at each read, so a
 * change shows at once.
 */
import { LabSheet, type SheetRow, type SheetTemplates, examDay } from './lab-sheet';

const index = (reportId: number, indexId: number, indexName: string, more: Partial<SheetRow> = {}): SheetRow => {
  return { reportId, indexId, indexName, indexType: 'digital', indexUnit: 'g/L', referenceValue: '1-2', ...more };
};
/**
 * A function, so that each sheet gets indexes of its own: syncReferenceValue writes into the
 * templates' indexes, and a shared object would carry that into the next test.
 */
const templates = (): SheetTemplates => ({
  isAccessoryExam: false,
  templates: [
    { reportId: 12, reportName: '肝功能', indexArray: [index(12, 121, '谷丙'), index(12, 122, '谷草')] },
    { reportId: 35, reportName: '尿常规', indexArray: [index(35, 351, '尿蛋白', { indexType: 'text' })] },
  ],
});

/** As it comes from a photograph: all lines in one group. */
const sheetWith = (...rows: SheetRow[]) => {
  const sheet = new LabSheet(templates(), { checkTime: '2026-05-04', hospitalId: 301, hospitalName: '一院' });
  sheet.groups.push({ name: '扫描结果', rows });
  return sheet;
};
const names = (rows: SheetRow[]) => rows.map(({ indexName }) => indexName);

describe('a lab report in the making', () => {
  it('saves what it shows, in the order of the templates, whatever the order on the screen', () => {
    const sheet = sheetWith(
      index(35, 351, '蛋白', { indexValue: '阴性', indexUnit: '', unit: '' }),
      index(12, 122, 'AST', { indexValue: '31', indexUnit: '', unit: 'U/L', sequence: 3 }),
      index(12, 121, 'ALT', { indexValue: '  ', sequence: 1 }),
    );
    // Rows are matched by their ids, so the names AST and ALT do not matter. ALT holds blanks
    // alone and drops out; AST has an empty indexUnit, so unitOf falls back to "U/L".
    expect(sheet.examOf(7)).toEqual({
      newPatientUserId: 7,
      checkTime: '2026-05-04',
      hospitalId: 301,
      hospitalName: '一院',
      reportImageUrl: '',
      examDetails: [
        { basReportId: 12, dailyIndexInfoList: [{ indexId: 122, indexValue: '31', indexUnit: 'U/L', sequence: 3 }] },
        { basReportId: 35, dailyIndexInfoList: [{ indexId: 351, indexValue: '阴性', indexUnit: '' }] },
      ],
    });
  });

  it.each([
    ['两餐', '5.4', '9.8', ['空腹', '餐后']],
    ['一项抄了两遍', '5.4', '5.4', []],
    ['一项还没有填', '5.4', '', []],
  ])('has room for one result of an index: %s', (_title, one, other, rivals) => {
    const sheet = sheetWith(
      index(12, 121, '空腹', { indexValue: one }),
      index(12, 122, '谷草', { indexValue: '7' }),
      index(12, 121, '餐后', { indexValue: other }),
    );
    expect(names(sheet.rivals)).toEqual(rivals);
    // Each index takes its first row with a value, so 121 and 122 give two entries even where 121
    // has two different results.
    expect(sheet.examDetails[0].dailyIndexInfoList).toHaveLength(2);
    sheet.rows[2].indexValue = '12';
    expect(sheet.rows[0].indexValue).toBe(one);
  });

  it('names the first numeric index with something else for a value, in the order of the templates', () => {
    const rows = [index(35, 351, '尿蛋白', { indexType: 'text', indexValue: '弱阳性' }), index(12, 122, '谷草')];
    const sheet = sheetWith(...rows, index(12, 121, '谷丙'));
    const wrong = ['01', ' 5', '1,2', '+12.'].map((indexValue) => {
      // The first row keeps its words, which are fine for a text index. Both numeric rows get the
      // same value, so 121 is named for its place in the template, although 122 stands before it
      // on the sheet.
      for (const row of sheet.rows.slice(1)) row.indexValue = indexValue;
      return sheet.notANumber?.indexName;
    });
    expect(wrong).toEqual(['谷丙', '谷丙', '谷丙', undefined]);
  });

  it('offers what it does not show, and puts it behind a row or at the end of its own group', () => {
    const sheet = new LabSheet(templates());
    for (const { reportId, reportName: name } of sheet.templates) sheet.groups.push({ name, reportId, rows: [] });
    sheet.add(sheet.missing());
    const [liver, urine] = sheet.groups;
    expect([names(liver.rows), names(urine.rows), sheet.missing()]).toEqual([['谷丙', '谷草'], ['尿蛋白'], []]);

    const [first] = liver.rows.splice(0, 1);
    urine.rows.pop();
    expect(names(sheet.missing())).toEqual(['谷丙', '尿蛋白']);
    sheet.add(sheet.missing());
    expect([names(liver.rows), names(urine.rows)]).toEqual([['谷草', '谷丙'], ['尿蛋白']]);
    liver.rows.pop();
    liver.rows.push(index(12, 129, '白蛋白'));
    // In the liver group the row is found at 0, so the new one goes in at 1. In the urine group
    // indexOf gives -1, hence place 0, which stands for the end; hasRoomFor then keeps the row of
    // report 12 out.
    sheet.add([first], liver.rows[0]);
    expect(names(liver.rows)).toEqual(['谷草', '谷丙', '白蛋白']);
  });

  it('forgets at once what is normal at the former hospital, also of what can be added', () => {
    const sheet = sheetWith(index(12, 121, '谷丙', { indexValue: '9' }));
    const shown = () => [...sheet.rows, ...sheet.missing()].map(({ referenceValue }) => referenceValue);
    expect(shown()).toEqual(['1-2', '1-2', '1-2']);
    sheet.changeHospital({ hospitalId: 302 });
    expect(shown()).toEqual([undefined, undefined, undefined]);
    const elsewhere = [index(12, 121, '谷丙', { referenceValue: '5-6', referenceUnit: 'mg/L' })];
    // Index 121 alone is in the new templates; 122 and 351 find no match and are set to undefined.
    sheet.syncReferenceValue([{ reportId: 12, reportName: '肝功能', indexArray: elsewhere }]);
    expect(shown()).toEqual(['5-6', undefined, undefined]);
    expect(sheet.rows[0]).toMatchObject({ indexValue: '9', indexUnit: 'g/L', referenceUnit: 'mg/L' });
  });
});

it.each([
  ['2026-05-04 08:30:00', '2026-05-04'],
  [new Date(2026, 4, 4, 23).getTime(), '2026-05-04'],
  ['2026-05', ''],
  ['2026年5月', ''],
  ['2062-05-04', ''],
  ['1026-05-04', ''],
  ['2026-13-04', ''],
  [null, ''],
])('takes %o for the day of an examination: "%s"', (value, day) => {
  // Days are compared as text with "1900" and today. With the clock held at 2 January 2027,
  // 2026-05-04 is past and 2062-05-04 is yet to come, whenever the test runs.
  vi.useFakeTimers({ now: new Date(2027, 0, 2), toFake: ['Date'] });
  expect(examDay(value)).toBe(day);
  vi.useRealTimers();
});
