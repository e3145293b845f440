/*
 * Tests what the home page shows on entry and where its buttons lead. Replies are prepared by
 * path, and the stage records requests, messages and opened pages. The cases cover the count of
 * recent sheets, the choice between two interpretations, the dates of a query and the upload page
 * for each organisation.
 */
import { TestBed } from '@angular/core/testing';
import { RequestFailure } from '@core/http/server-reply';
import { OrgId, orgInfoState } from '@core/state/org-info';
import { StateService } from '@core/state/state.service';
import { setStage } from '@core/testing/stage';
import { ColumnPicker } from '@shared/forms/column-picker';
import { throwError } from 'rxjs';
import { ReportAnalyserHomePage } from './report-analyser-home.page';

const failed = () => throwError(() => new RequestFailure());

describe('the home of the interpretation', () => {
  // The replies of a case come last and so override the default state. The column picker is
  // replaced by an empty object because no case opens it.
  const open = (replies: object = {}) =>
    setStage(ReportAnalyserHomePage, {
      replies: { 'ocrAPPReport/getReportState': { reportState: 1 }, ...replies },
      providers: [{ provide: ColumnPicker, useValue: {} }],
    });

  // Only state 0 says that there are no sheets; a reply of null goes on to ask for the count.
  // After a failure the count is not asked for, so its place in the sentence stays blank.
  it.each([
    ['sheets', { reportState: 1 }, '近一个月的3张化验单', 1, []],
    ['no sheets', { reportState: 0 }, '您还没有上传记录哟~', 0, []],
    ['a reply without data', null, '近一个月的3张化验单', 1, []],
    ['an unknown state', failed, '近一个月的张化验单', 0, ['服务器出错啦']],
  ])('with %s', async (_title, state, shown, counts, told) => {
    const stage = open({
      'ocrAPPReport/getReportState': state,
      'ocrAPPReport/getLastOcrReportCount': { ocrReportCount: 3 },
    });
    await stage.enter();
    expect(stage.text.replace(/ /g, '')).toContain(shown);
    expect(stage.sent('ocrAPPReport/getLastOcrReportCount')).toHaveLength(counts);
    expect(stage.told).toEqual(told);
  });

  // The first answer holds both interpretations and the month's is opened; the second has only the
  // year's, which is opened instead. The third is empty, and the fourth has a year without
  // content, so both end in a message. Its wording follows the type: 1 speaks of recent sheets, 2
  // of the past year.
  it('interprets what there is, the month before the year where both come', async () => {
    const once = { adviseArray: [] };
    const answers = [{ once, year: { templateList: [] } }, { year: once }, {}, { year: {} }];
    const stage = open({ 'ocrAPPReport/appOCRRecentBatch': () => answers.shift() });
    // The calls are awaited one by one, so that each takes the next answer from the queue.
    for (const type of [2, 2, 1, 2]) await stage.page.appOCRRecentBatch(type);
    const result = ['report-analyser/result-explanation', { pageInfo: once }];
    expect(stage.opened).toEqual([result, result]);
    expect(stage.told).toEqual(['没有查询到您最近的化验单情况', '没有查询到您近一年的化验单情况']);
  });

  // The first try lacks the start and the second the end, so only the third opens the query. Each
  // chosen date limits the other: the start becomes the earliest end, and the end becomes the
  // latest start.
  it('asks for both ends of a period, neither beyond the other', async () => {
    const stage = open();
    const { page } = stage;
    await page.navToReportQuery();
    page.startDate = '2023-03-01';
    page.onStartDateChanghe();
    await page.navToReportQuery();
    page.endDate = '2023-06-30';
    page.onEndDateChanghe();
    await page.navToReportQuery();
    expect(stage.told).toEqual(['请选择开始时间', '请选择结束时间']);
    expect([page.endMin, page.startMax]).toEqual(['2023-03-01', '2023-06-30']);
    expect(stage.opened).toEqual([
      ['report-analyser/report-query', { startDate: '2023-03-01', endDate: '2023-06-30' }],
    ]);
  });

  // The same button is tapped twice with a different organisation in the state, which shows that
  // the page looks it up at the tap and not once at the start.
  it('leads the members of the client organisation to their own upload', async () => {
    const stage = open();
    for (const orgId of [OrgId.Dorvitsa, OrgId.Civoran]) {
      TestBed.inject(StateService).updateState(orgInfoState.stateName, { orgId });
      await stage.tap('快速智能报告解读');
    }
    expect(stage.opened).toEqual([['report-analyser/report-dorvitsa-upload'], ['report-analyser/report-upload']]);
  });
});
