/*
 * Follows one set of reports through `filledIndexes` and then through both ways of sending. The
 * same input serves both tests, so they show which fields each target gets.
 */
import type { SupplyReport } from './index-entry';
import { examOf, filledIndexes, suppliedValuesOf } from './supplied-values';

describe('lab values that a patient supplies', () => {
  // Makes "阴性" one of the fixed choices, while "0" is not among them.
  const words = { valueType: 'select_type', selectValue: [{ value: '' }, { value: '阴性' }] };
  // Holds three kinds of nothing: a value of one space, an index without a value and a report
  // whose list is null. Reports 13 and 17 drop out whole; report 16 stays with two of its three
  // indexes.
  const reports: SupplyReport[] = [
    { basReportId: 13, basReportName: '肾功能', indexList: [{ indexId: 1301, indexName: '肌酐', indexValue: ' ' }] },
    {
      basReportId: 16,
      basReportName: '尿常规',
      indexList: [
        { indexId: 1601, indexCode: 'PRO', indexName: '尿蛋白', indexUnit: 'g/L', indexValue: '阴性', ...words },
        { indexId: 1602, indexCode: 'GLU-U', indexName: '尿糖', indexUnit: 'g/L', indexValue: '0', ...words },
        { indexId: 1603, indexName: '尿潜血' },
      ],
    },
    { basReportId: 17, basReportName: '药物浓度', indexList: null },
  ];

  // The list is flat, so each value carries the name and id of its report. "阴性" keeps its "g/L"
  // here although it is a fixed choice: the unit is sent regardless of that.
  it('go to a smart diagnosis, each with its unit', () => {
    const report = { parentName: '尿常规', reportId: 16 };
    expect(suppliedValuesOf(filledIndexes(reports), '2026-12-20')).toEqual({
      examDate: '2026-12-20',
      supplement: true,
      list: [
        { ...report, indexCode: 'PRO', indexName: '尿蛋白', indexValue: '阴性', indexUnit: 'g/L' },
        { ...report, indexCode: 'GLU-U', indexName: '尿糖', indexValue: '0', indexUnit: 'g/L' },
      ],
    });
  });

  // Values stay grouped under their report, reduced to id and value. The "0" is kept, because as
  // text it isn't empty.
  it('become an examination that holds only the reports with values', () => {
    const dailyIndexInfoList = [
      { indexId: 1601, indexValue: '阴性' },
      { indexId: 1602, indexValue: '0' },
    ];
    expect(examOf(filledIndexes(reports), '2026-12-20')).toEqual({
      checkTime: '2026-12-20',
      examDetails: [{ basReportId: 16, dailyIndexInfoList }],
    });
  });
});
