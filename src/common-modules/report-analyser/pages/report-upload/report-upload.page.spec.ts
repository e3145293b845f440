/*
 * Drives the whole upload page against scripted replies and checks what the user sees, which
 * requests go out and which step stays in storage. Most cases start through open, which stores
 * step 3 first, so that entering the page loads a batch at once. Replies that are functions are
 * used where the answer must change between requests, and Subjects where it must arrive after
 * something else has happened.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { RequestFailure } from '@core/http/server-reply';
import { OwnStorage } from '@core/state/own-storage';
import { setStage } from '@core/testing/stage';
import type { OcrBatchItem } from '@shared/health-record/ocr-records';
import { Subject, of, throwError } from 'rxjs';
import { OcrUploadStepComponent } from './ocr-upload-step.component';
import { ReportUploadPage } from './report-upload.page';

describe('the way from photographed sheets to their interpretation', () => {
  // The defaults make a sheet with lab values; a case states just the id, the state and what it is
  // about.
  const sheet = (ocrId: number, ocrState: number, more: Partial<OcrBatchItem> = {}): OcrBatchItem => ({
    ocrId,
    ocrState,
    resultFlag: 1,
    image: 'sheet.jpg',
    createTime: '2026-05-04 08:00:00',
    ...more,
  });

  /** As somebody who comes back to a batch. */
  const open = async (list: OcrBatchItem[], replies: object = {}) => {
    // This must be stored before the page is entered, because ionViewWillEnter reads the step
    // there. 3 is UploadStep.Confirmation, which loads the batch without an upload.
    localStorage.setItem('zelkorin_client-ocr_step', JSON.stringify({ value: 3 }));
    const stage = setStage(ReportUploadPage, {
      user: { userId: 7 },
      replies: { 'ocrAPPReport/ocrList': { list, healthRecordUserId: 7 }, ...replies },
    });
    await stage.enter();
    // Read at the time of the call, so a test sees the step as its taps have left it.
    const storedStep = () => stage.fixture.debugElement.injector.get(OwnStorage).getItem('ocr_step');
    return { stage, storedStep };
  };
  // The step outlives a page in localStorage; left there, it would make the next test resume
  // instead of starting at the upload.
  afterEach(() => localStorage.clear());

  it('interprets the confirmed sheets once nothing waits, and gives up those that nobody could read', async () => {
    // Sheets 1 and 3 are confirmed and carry the examinations 7 and 9, which are interpreted as
    // "7,9". Sheets 2 and 4 are in state 4, unreadable, and are deleted as "2,4".
    const list = [sheet(1, 2, { examId: 7 }), sheet(2, 4), sheet(3, 2, { examId: 9 }), sheet(4, 4)];
    const pageInfo = { mrMedicalReport: 5 };
    const { stage, storedStep } = await open(list, { 'ocrAPPReport/appOneKeyInterpretation': pageInfo });
    await stage.tap('一键解读');
    expect(stage.sent('ocrAPPReport/deleteOcrByIds')).toEqual([{ ocrIds: '2,4' }]);
    expect(stage.sent('ocrAPPReport/appOneKeyInterpretation')).toEqual([{ examIds: '7,9' }]);
    expect(stage.opened).toEqual([['report-analyser/result-explanation', { pageInfo }]]);
    expect(storedStep()).toBeNull();
  });

  it('keeps its place when the interpretation brings nothing', async () => {
    // No interpretation is scripted here, so the stored step has to stay 3 for the user to try
    // again.
    const { stage, storedStep } = await open([sheet(1, 2, { examId: 7 })]);
    await stage.tap('一键解读');
    expect([stage.told, stage.opened, storedStep()]).toEqual([['未获取到记录详情~'], [], 3]);
  });

  it('goes on waiting for the sheets that were sent when the user left', async () => {
    let list: OcrBatchItem[] = [];
    // Holds back the reply to the upload until the page is gone.
    const accepted = new Subject<object>();
    const scene = {
      user: { userId: 7 },
      replies: { 'ocrAPPReport/ocrAnalysis': () => accepted, 'ocrAPPReport/ocrList': () => ({ list }) },
    };
    const first = setStage(ReportUploadPage, scene);
    await first.enter();
    const upload = first.fixture.debugElement.query(By.directive(OcrUploadStepComponent));
    (upload.componentInstance as OcrUploadStepComponent).picList = ['sheet.jpg'];
    await first.tap('化验单识别');
    // Destroyed before the platform accepts the sheets. The ids can then reach the next visit
    // through storage alone, not through the outputs of the upload step.
    first.fixture.destroy();
    accepted.next({ ocrIds: '12' });
    TestBed.resetTestingModule();

    // The awaited id 12 is now listed, so the first poll of the second visit completes the
    // recognition.
    list = [sheet(12, 1)];
    const stage = setStage(ReportUploadPage, scene);
    await stage.enter();
    // Real timers run here, and the step changes only when the progress calls back, hence up to
    // three seconds of patience.
    await vi.waitFor(() => expect(stage.page.step).toBe(3), 3_000);
    expect(stage.told).toEqual([]);
  });

  it('looks again every ten seconds while a sheet is being read, without a word where no answer comes', async () => {
    // One answer for each expected request: still being read, a failure, then read. The failure
    // must neither show a message nor end the looking.
    const answers = [of({ list: [sheet(1, 0)] }), throwError(() => new RequestFailure()), of({ list: [sheet(1, 1)] })];
    // RxJS timers run on setInterval, so faking this pair moves the ten seconds of lookAgain,
    // while setTimeout stays real for whatever else waits on it.
    vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
    const { stage } = await open([], { 'ocrAPPReport/ocrList': () => answers.shift() });
    const texts: string[] = [];
    for (let look = 0; look < 4; look++) {
      // The lookahead passes over 化验单确认 where 及 follows, so only the other occurrences count as
      // the confirmation text.
      texts.push(stage.text.match(/正在解析|化验单确认(?!及)/)![0]);
      vi.advanceTimersByTime(10_000);
      await stage.settle();
    }
    vi.useRealTimers();
    expect(texts).toEqual(['正在解析', '正在解析', '化验单确认', '化验单确认']);
    // Four looks but three requests: once no sheet is in state 0, load starts no further wait.
    expect([stage.told, stage.sent('ocrAPPReport/ocrList').length]).toEqual([[], 3]);
  });

  it.each([
    {
      name: 'the first sheet of its own',
      list: [sheet(1, 4), sheet(2, 2, { parentexamMainId: 30 }), sheet(3, 2, { examMainId: 31 })],
    },
    { name: 'what all have joined', list: [sheet(1, 2, { parentexamMainId: 31, examMainId: 40 })] },
  ])('adds further sheets to the examination of $name', async ({ list }) => {
    const { stage, storedStep } = await open(list);
    await stage.tap('继续上传其它化验单');
    expect([stage.page.parentexamMainId, storedStep()]).toEqual([31, 1]);
  });

  it.each([
    { name: 'waits for confirmation', ocrState: 1, opens: 1 },
    { name: 'holds no lab values', ocrState: 1, resultFlag: 0, deletes: 1 },
    { name: 'is confirmed', ocrState: 2 },
    { name: 'cannot be read', ocrState: 4, resultFlag: 0 },
  ])('a tap on a sheet that $name', async ({ ocrState, resultFlag = '1', opens = 0, deletes = 0 }) => {
    const { stage } = await open([sheet(1, ocrState, { resultFlag })], { 'ocrAPPReport/ocrDetail': { hospitalId: 3 } });
    stage.element.querySelector<HTMLElement>('ion-item')!.click();
    await stage.settle();
    expect([stage.opened.length, stage.sent('ocrAPPReport/deleteOcrById').length]).toEqual([opens, deletes]);
  });

  it('deletes a sheet while its values load, and does not open it then', async () => {
    // Keeps the values of the tapped sheet pending, so that the deletion overtakes them.
    const values = new Subject<object>();
    const { stage } = await open([sheet(1, 1), sheet(2, 1)], {
      'ocrAPPReport/ocrDetail': values,
      'ocrAPPReport/deleteOcrById': { code: 0 },
    });
    stage.element.querySelector<HTMLElement>('ion-item')!.click();
    await stage.tap('删除');
    // The values arrive for a sheet that is already deleted; opening them now would let the user
    // save it after all.
    values.next({ hospitalId: 3 });
    await stage.settle();
    expect([stage.told, stage.opened]).toEqual([['删除成功'], []]);
  });

  it('shows nothing that may have been saved meanwhile where the present batch does not come', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const failure = throwError(() => new RequestFailure());
    // The first answer serves open, the failure the second entry, and the last one the retry,
    // where the sheet has been confirmed in the meantime.
    const answers = [of({ list: [sheet(1, 1)] }), failure, of({ list: [sheet(1, 2, { examId: 7 })] })];
    const { stage } = await open([], { 'ocrAPPReport/ocrList': () => answers.shift() });
    expect(stage.text).toContain('化验单确认');
    // Entering again is what happens on the way back from a page above, and it renews the batch.
    await stage.enter();
    expect(stage.element.querySelector('ion-item')).toBeNull();
    await stage.tap('重试');
    expect(stage.text).toContain('已确认');
  });

  it('begins anew when the last batch is interpreted, also where that is only known at the second try', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    // The message about the last batch is set on entering and must survive the failed load, since
    // the empty list comes only with the retry.
    const answers = [throwError(() => new RequestFailure()), of({ list: [] })];
    const { stage, storedStep } = await open([], { 'ocrAPPReport/ocrList': () => answers.shift() });
    await stage.tap('重试');
    expect([stage.told, stage.page.step, storedStep()]).toEqual([['上次报告单已解读完毕..'], 1, null]);
  });
});
