/*
 * Drives the report viewer through entering, sliding, leaving and coming back, with server replies
 * made up from the ids it asks for. Entering fetches the list of ids first and then the details
 * around the current slide, so most tests script the list and leave the details to `detailsOf`.
 * The timers are fake, which lets a test decide when the user has rested long enough.
 */
import { TestBed } from '@angular/core/testing';
import { Changes } from '@core/http/changes';
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { ownRecordState } from '@shared/health-record/health-record-page-state';
import { throwError } from 'rxjs';
import { ReportViewerPage } from './report-viewer.page';

describe('the report viewer', () => {
  const ids = 'recExam/getExamIdsByReportId';
  const details = 'recExam/getIndexListByReportIdAndExamIds';
  const healthRecordPageState = ownRecordState(1001);

  function openPage(replies: object, params: object = { healthRecordPageState, examTemplateId: 13 }) {
    // Answers in reverse order and with ids as strings, while the list holds numbers. The page
    // must therefore match details by the text of the id, not by position or type.
    const detailsOf = ({ examIds }: { examIds: string }) =>
      examIds
        .split(',')
        .reverse()
        .map((reportId) => ({
          reportId,
          checkTime: `第${reportId}日`,
          examTemplateIds: '13,17',
          indexList: [{ indexId: 1301, indexName: '肌酐', indexValue: `9${reportId}` }],
        }));
    return setStage(ReportViewerPage, { params, replies: { [details]: detailsOf, ...replies } });
  }
  const reports = (...examIds: number[]) => examIds.map((examId) => ({ examId }));

  // Just these two are faked, for the resting time of the slides; everything else keeps running on
  // real time.
  beforeEach(() => vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
  afterEach(() => vi.useRealTimers());

  it('loads the report on the screen and its neighbours, once the user has come to rest', async () => {
    const stage = openPage({ [ids]: reports(1, 2, 3, 4, 5, 6) });
    await stage.enter();
    const asked = () => stage.sent(details).map((params) => (params as { examIds: string }).examIds);
    expect(asked()).toEqual(['1,2']);
    expect(stage.text).toContain('第1日');

    // Each move starts the 300 ms again, so the slides passed on the way load nothing. At rest on
    // position 3 the page wants positions 2 to 4, which are reports 3, 4 and 5.
    for (const position of [1, 2, 3]) stage.page.updateSlideIndex(position);
    vi.advanceTimersByTime(299);
    expect(asked()).toHaveLength(1);
    vi.advanceTimersByTime(1);
    await stage.settle();
    expect(asked()).toEqual(['1,2', '3,4,5']);
    expect(stage.text).toMatch(/第4日.*93.*94.*95/);

    await stage.tap('编辑报告单');
    const options = { reportId: '4', checkTime: '第4日', examTemplateIdList: [13, 17] };
    expect(stage.opened.at(-1)).toEqual([
      'health-record/index-report/report-update',
      { healthRecordPageState, options },
    ]);
  });

  it('goes on with the report before it when the last one is gone, and closes with the only one', async () => {
    // `left` is declared below but read only when the page enters, so each visit sees its current
    // value.
    const replies: Record<string, unknown> = { [ids]: () => reports(...left) };
    let left = [1, 2];
    const stage = openPage(replies);
    await stage.enter();
    stage.page.updateSlideIndex(1);
    await stage.leave();
    // Position 1 no longer exists in a list of one, so the page falls back to position 0.
    left = [1];
    await stage.enter();
    expect(stage.text).toContain('第1日');
    expect(stage.closedWith).toEqual([]);

    left = [];
    await stage.leave();
    await stage.enter();
    expect([stage.told, stage.closedWith]).toEqual([['没有数据'], [undefined]]);
  });

  it('stays with a report that another date has moved', async () => {
    let order = [1, 2, 3];
    const stage = openPage({ [ids]: () => reports(...order) });
    await stage.enter();
    await stage.tap('编辑报告单');
    await stage.leave();
    // Report 1 moves from position 0 to 2. Had the page kept its position, it would now show
    // report 2.
    order = [2, 3, 1];
    await stage.enter();
    expect(stage.element.querySelector('[role=status]')?.textContent).toBe('第1日');
  });

  const failure = throwError(() => new RequestFailure());

  it('closes when the list does not load, and leaves what the page below shows', async () => {
    const stage = openPage({ [ids]: failure });
    // After a change, that would let go of its rows.
    const changed = vi.fn();
    TestBed.inject(Changes).ended.subscribe(changed);
    await stage.enter();
    expect([stage.told, stage.closedWith]).toEqual([['加载失败'], [undefined]]);
    expect(changed).not.toHaveBeenCalled();
  });

  // An empty reply is no error of the request, but the report asked for is not in it, so the page
  // must treat both alike.
  it.each([
    ['does not load', failure],
    ['is missing in the reply', []],
  ])('offers another try when a report %s', async (_title, reply) => {
    const stage = openPage({ [ids]: reports(1), [details]: reply });
    await stage.enter();
    expect(stage.text).toContain('加载失败');
    // Without a loaded report there are no templates or id to pass on, so neither button may open
    // the form.
    await stage.tap('新增');
    await stage.tap('编辑报告单');
    expect(stage.opened).toEqual([]);
    await stage.tap('重试');
    expect(stage.sent(details)).toHaveLength(2);
  });

  it('lets nobody write who was not said to', async () => {
    // No record state is passed, and with it no right to write. Template 0 counts as no filter,
    // and `toEqual` ignores undefined keys, hence the empty object expected for the list request.
    const stage = openPage({ [ids]: reports(1, 2) }, { pageType: 2, examTemplateId: 0 });
    await stage.enter();
    expect(stage.text).toMatch(/第1日.*91/);
    expect(stage.text).not.toMatch(/新增|编辑/);
    expect(stage.sent(ids)).toEqual([{}]);
    expect(stage.sent(details)).toEqual([{ examIds: '1,2', type: 2 }]);
    expect(stage.element.querySelector('index-row-component')).toBeNull();
  });
});
