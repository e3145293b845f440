/*
 * Lays lines read from a photographed sheet into two report templates and checks what is shown,
 * saved, flagged and offered for adding. Both templates have an index with code "5", so a line
 * finds its place only by report and code together, and the ids come partly as numbers, partly as
 * text.
 */
import type { OcrIndex } from '@shared/health-record/ocr-records';
import { EditedSheet } from './edited-sheet';

describe('a photographed lab sheet', () => {
  const line = (basReportId: number, index_id: string, value: OcrIndex['value'], more: Partial<OcrIndex> = {}) => ({
    basReportId,
    index_id,
    value,
    ...more,
  });

  // The sheet writes values, units and names into the templates it is given, so each test needs
  // new ones.
  const sheetWith = (lines: OcrIndex[]) => {
    const templates = [
      {
        reportId: 12,
        reportName: '肝功能',
        indexArray: [
          { indexId: 121, indexCode: '5', indexName: '谷丙转氨酶', indexType: 'digital', indexUnit: 'U/L' },
          { indexId: 122, indexCode: '6', indexName: '白蛋白', indexType: 'digital', unit: 'g/L' },
        ],
      },
      { reportId: '35', reportName: '尿常规', indexArray: [{ indexId: 351, indexCode: '5', indexName: '尿蛋白' }] },
    ];
    return new EditedSheet(templates, lines);
  };

  it('saves what it shows, with the units beside the values, in the order of the templates', () => {
    const sheet = sheetWith([
      line(35, '5', '15', { unit: 'mg/dL', sequence: 1 }),
      line(12, '6', 0, { originName: 'ALB', sequence: 2 }),
      line(12, '5', '31', { unit: 'IU', sequence: 3 }),
      line(12, '99', '7'),
    ]);
    expect(sheet.rows.map(({ indexDetail }) => indexDetail.indexName)).toEqual(['尿蛋白', 'ALB', '谷丙转氨酶']);
    // Turning the rows round must not change what is saved, which follows the templates. The 0 is
    // saved as "0", not taken for empty, and the line with code 99 fits no index and is left out.
    sheet.rows.reverse();
    expect(sheet.examDetails).toEqual([
      {
        basReportId: 12,
        dailyIndexInfoList: [
          { indexId: 121, indexValue: '31', indexUnit: 'U/L', sequence: 3 },
          { indexId: 122, indexValue: '0', indexUnit: 'g/L', sequence: 2 },
        ],
      },
      { basReportId: '35', dailyIndexInfoList: [{ indexId: 351, indexValue: '15', indexUnit: 'mg/dL', sequence: 1 }] },
    ]);
  });

  it.each([
    ['U/L', false],
    ['u / l', false],
    [undefined, false],
    ['μkat/L', true],
  ])('has a value checked that the sheet prints with the unit %s: %s', (unit, isChecked) => {
    const [row] = sheetWith([line(12, '5', '31', { unit })]).rows;
    // The template's own unit stays beside the value whatever the sheet prints; a different one
    // only raises the mark.
    expect([row.indexDetail.error_tip, row.indexDetail.indexUnit]).toEqual([isChecked, 'U/L']);
  });

  it('keeps the value of an index that another line still shows, and offers it again after the last', () => {
    const read = line(12, '5', '31', { indexAnomaly: 'high', error_tip: '请核对' });
    const sheet = sheetWith([read, read]);
    const offered = () => [...sheet.missing().keys()].map(({ indexId }) => indexId);
    // The row has to leave the list first, since `forget` empties an index only when no remaining
    // row holds it.
    const remove = () => sheet.forget(sheet.rows.pop()!);
    remove();
    // Index 351 is not offered yet, because a row with code "5" is still there and codes are
    // compared without the report.
    expect([sheet.examDetails.length, offered()]).toEqual([1, [122]]);
    remove();
    expect([sheet.examDetails.length, offered()]).toEqual([0, [121, 122, 351]]);
    // What was said of the value is gone with it.
    expect([...sheet.missing().keys()][0]).toMatchObject({ indexValue: '', indexAnomaly: '', error_tip: false });
  });

  it.each([
    ['12', undefined],
    ['+3', undefined],
    ['7.', undefined],
    ['', undefined],
    ['01', '谷丙转氨酶'],
    ['1,2', '谷丙转氨酶'],
  ])('takes "%s" for a number: what is wrong is %s', (value, wrong) => {
    // "阴性" is never reported, as its index is not of the digital type.
    expect(sheetWith([line(12, '5', value), line(35, '5', '阴性')]).wrongNumber).toBe(wrong);
  });
});
