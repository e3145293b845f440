/*
 * Checks how `IndexReportServerApis` translates between the app's names and the server's, in both
 * directions. A fake HTTP client keeps the request it was given and answers with a prepared reply,
 * so no network is involved. Each row of the table gives a call, the request it should send, the
 * server's data and the result the app should see. The last test covers replies without data.
 */
import { TestBed } from '@angular/core/testing';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import type { RequestDescription } from '@core/http/server-reply';
import { type Observable, firstValueFrom, of } from 'rxjs';
import { IndexReportServerApis } from './index-report.server';

describe('the operations of the report pages', () => {
  // Set by the fake client and read by the assertions, so it describes a request only after a call
  // has been made.
  let sent: RequestDescription;
  let reply: unknown;

  beforeEach(() => {
    // The reply is read when the request is made, so it has to be set before the call. It is
    // wrapped with a code of 200, as a successful answer.
    const request = (description: RequestDescription) => {
      sent = description;
      return of({ httpCode: 200, data: reply });
    };
    TestBed.configureTestingModule({ providers: [{ provide: HttpClientZelkorin, useValue: { request } }] });
  });

  // Puts the reply in place first, then calls and waits for the first value. Without `data` the
  // server answers with undefined. An error in the stream rejects the promise, which the last test
  // relies on.
  function ask<T>(call: (server: IndexReportServerApis) => Observable<T>, data?: unknown): Promise<T> {
    reply = data;
    return firstValueFrom(call(TestBed.inject(IndexReportServerApis)));
  }

  // The columns are title, call, url, params, data and result. The names shift by one level: what
  // the server calls `reportId` is mostly the app's `examTemplateId`, and its `examId` the app's
  // `reportId`. So template 13 is sent as `reportId` 13, and `examId` 7 comes back as `reportId`
  // 7. The row for several examinations keeps `reportId` in its reply as it is.
  it.each<[string, (server: IndexReportServerApis) => Observable<unknown>, string, object, unknown, unknown]>([
    [
      'the templates that have reports, without a search text',
      (server) => server.getExamTemplateListWithReports(1001, ''),
      'recExamDetail/getExamDetailGroupByReport',
      { healthRecordUserId: 1001, indexName: '', type: 1 },
      { reportList: [{ reportId: 13, reportName: '肾功能', lastCheckTime: 5, indexList: [] }] },
      [{ examTemplateId: 13, examTemplateName: '肾功能', lastCheckTime: 5, indexList: [] }],
    ],
    [
      'the reports of a template',
      (server) => server.getReportIdList({ healthRecordUserId: 1001, examTemplateId: 13 }),
      'recExam/getExamIdsByReportId',
      { healthRecordUserId: 1001, reportId: 13 },
      [{ examId: 7 }, { examId: 5 }],
      [{ reportId: 7 }, { reportId: 5 }],
    ],
    [
      'several examinations',
      (server) => server.getReportDetails(1001, '7,5,6', 2, 301),
      'recExam/getIndexListByReportIdAndExamIds',
      { healthRecordUserId: 1001, examIds: '7,5,6', type: 2, reportId: 301 },
      [{ reportId: 5 }],
      [{ reportId: 5 }],
    ],
    [
      'an index over time',
      (server) => server.getIndexChartValues(1001, '1301'),
      'healthApp/getDateIndexMapListNew',
      { healthRecordUserId: 1001, indexId: '1301' },
      { list: [{ indexId: 1301, reportId: 13, values: [{ date: '2026-01-01', value: 90, examId: 7 }] }] },
      [{ indexId: 1301, examTemplateId: 13, values: [{ date: '2026-01-01', value: 90, reportId: 7 }] }],
    ],
    [
      'a saved report',
      (server) => server.reloadReport(7),
      'recExamDetail/getExamDetailByExamGroupByReport',
      { examId: 7 },
      {
        examDate: '2026-01-01',
        hospitalId: 301,
        examList: [{ reportId: 13, detailList: [{ indexId: 1301, indexValue: '90', unit: 'μmol/L' }] }],
      },
      {
        checkTime: '2026-01-01',
        hospitalId: 301,
        examList: [{ examTemplateId: 13, indexList: [{ indexId: 1301, indexValue: '90', indexUnit: 'μmol/L' }] }],
      },
    ],
    [
      'a photographed sheet',
      (server) => server.parseWithOCR('/sheet.jpg'),
      'healthApp/ocrListForAppNew',
      { path: '/sheet.jpg' },
      { hospitalId: 301, hospitalName: '一院', ocrList: { checkTime: '2026-01-01', indexDetailArray: [{ value: 5 }] } },
      { detail: { checkTime: '2026-01-01', hospitalId: 301, hospitalName: '一院', ocrList: [{ value: 5 }] } },
    ],
  ])('give %s', async (_title, call, url, params, data, result) => {
    // Compares the whole result, so a server name left beside its new one, such as `examId` next
    // to `reportId`, fails the test.
    expect(await ask(call, data)).toEqual(result);
    // Matches only the named fields, so the description may hold more, such as the method. It has
    // to follow the awaited call, which fills `sent`.
    expect(sent).toMatchObject({ url, params });
  });

  // The list of templates rejects without data, while the chart values become an empty list and a
  // sheet still yields a detail with an empty `ocrList`, so callers of these two can loop without
  // a check.
  it('find nothing where the reply brings nothing, unless the list has to come', async () => {
    await expect(ask((server) => server.getExamTemplateListWithReports(1001, ''))).rejects.toThrow();
    expect(await ask((server) => server.getIndexChartValues(1001, '1'))).toEqual([]);
    expect(await ask((server) => server.parseWithOCR(''))).toMatchObject({ detail: { ocrList: [] } });
  });
});
