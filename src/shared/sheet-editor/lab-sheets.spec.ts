/*
 * Runs LabSheets.photographed with the real ReportProvider and replaces the HTTP client alone. A
 * test sets the reply first and then calls read, which sends the lines through the template
 * request and readRow and returns the rows of the finished sheet. The parameters of the last
 * request are kept for checking.
 */
import { TestBed } from '@angular/core/testing';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import type { RequestDescription } from '@core/http/server-reply';
import type { OcrIndex } from '@shared/health-record/ocr-records';
import { firstValueFrom, of } from 'rxjs';
import { LabSheets } from './lab-sheets';

describe('what was read from a photographed sheet', () => {
  const glucose = {
    indexId: 151,
    indexCode: '5',
    indexName: '血糖',
    indexUnit: 'mmol/L',
    unitList: ['mmol/L', 'mg/dL'],
  };
  // The same indexCode as glucose, on purpose: a code is unique within its template only, so a
  // line has to find its template before its index.
  const protein = { indexId: 351, indexCode: '5', indexName: '尿蛋白' };
  let reply: object | undefined;
  let asked: object | undefined;

  const read = async (...lines: OcrIndex[]) => {
    const request = ({ params }: RequestDescription) => {
      asked = params;
      return of({ httpCode: 200, data: reply });
    };
    TestBed.configureTestingModule({ providers: [{ provide: HttpClientZelkorin, useValue: { request } }] });
    const ocr = { hospitalId: 301, ocrList: { indexDetailArray: lines } };
    return (await firstValueFrom(TestBed.inject(LabSheets).photographed(ocr))).rows;
  };
  // Made anew for each test, as some put another reply in its place. One reportId is text while
  // the lines carry numbers; ids are compared as strings.
  beforeEach(() => {
    // As the server sends them, the later one first.
    reply = {
      reportArray: [
        { reportId: 35, reportName: '尿常规', indexArray: [protein] },
        { reportId: '15', reportName: '血糖', indexArray: [glucose] },
      ],
    };
  });

  it('stands in the order of the sheet, each line in the index of its own template', async () => {
    const rows = await read(
      { basReportId: 35, index_id: 5, value: '阴性', originName: 'PRO', indexAnomaly: 'abnormal' },
      { basReportId: 15, index_id: '5', value: 0, sequence: 2 },
      { basReportId: 15, index_id: '99', value: 7 },
      { basReportId: null, index_id: null, value: 7 },
      { basReportId: 15, index_id: '5', value: null },
    );
    // The ids 35, 15, 15, 15 lose their duplicates and are sorted as numbers; the line without a
    // template adds none.
    expect(asked).toMatchObject({ reportIds: '15,35', hospitalId: 301 });
    // Code 99 and the line without a template are left out. A value of 0 is a result and becomes
    // "0", while null becomes an empty value in a row that stays.
    expect(rows).toMatchObject([
      { indexId: 351, indexName: 'PRO', indexValue: '阴性', indexAnomaly: 'abnormal', error_tip: false },
      { indexId: 151, indexName: '血糖', indexValue: '0', indexAnomaly: '', sequence: 2 },
      { indexId: 151, indexValue: '' },
    ]);
  });

  it.each([
    [undefined, 'mmol/L', undefined],
    ['MMOL / l', 'mmol/L', undefined],
    ['mg/dl', 'mg/dL', undefined],
    ['g/L', 'mmol/L', 'g/L'],
  ])('keeps the unit %s where the index comes in it: %s', async (unit, indexUnit, foreignUnit) => {
    const [row] = await read({ basReportId: 15, index_id: '5', value: '100', unit });
    expect(row).toMatchObject({ indexUnit, error_tip: !!foreignUnit });
    expect(row.foreignUnit).toBe(foreignUnit);
  });

  // Both spellings come down to one plain form: "10^9/L" and "×10⁹/L" to "109/l", "U/L" and "IU/L"
  // to "u/l". The row keeps the spelling of the index.
  it.each([
    ['μmol/L', 'umol/L'],
    ['10^9/L', '×10⁹/L'],
    ['U/L', 'IU/L'],
  ])('takes %s and %s for one unit', async (indexUnit, unit) => {
    reply = { reportArray: [{ reportId: 15, reportName: '血糖', indexArray: [{ ...glucose, indexUnit }] }] };
    const [row] = await read({ basReportId: 15, index_id: '5', value: '100', unit });
    expect([row.indexUnit, row.foreignUnit]).toEqual([indexUnit, undefined]);
  });

  // A template without indexes is filtered out, so the third reply ends like the first two: no
  // template is left, and templates() throws.
  it.each([undefined, {}, { reportArray: [{ reportId: 15, reportName: '血糖', indexArray: null }] }])(
    'is no sheet without templates: %o',
    async (data) => {
      reply = data;
      await expect(read({ basReportId: 15, index_id: '5', value: '100' })).rejects.toThrow();
    },
  );
});
