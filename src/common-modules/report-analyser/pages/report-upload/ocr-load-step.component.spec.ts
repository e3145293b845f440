import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ToastUtils } from '@core/overlays/toast-utils';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { OwnStorage } from '@core/state/own-storage';
import { StateService } from '@core/state/state.service';
import { type Observable, delay, of, throwError } from 'rxjs';
import { ReportAnalyserServerApis } from '../../report-analyser.server';
import { OcrLoadStepComponent } from './ocr-load-step.component';

@Component({
  imports: [OcrLoadStepComponent],
  template: '<ocr-load-step-component [localOcrIds]="ids" (changeStep)="steps.push($event)" />',
})
class HostComponent {
  ids = '12,13';
  steps: number[] = [];
}

describe('the recognition of photographed sheets', () => {
  const listing = (...ocrIds: number[]) => of({ list: ocrIds.map((ocrId) => ({ ocrId })) });
  let polls: Observable<unknown>[];
  let asked: number;
  const told: string[] = [];

  const start = (ids: string, uploadedAgo = 0) => {
    const host = TestBed.createComponent(HostComponent);
    host.componentInstance.ids = ids;
    // Stored before the first change detection, which creates the step, so the time of the upload
    // is there when it starts.
    TestBed.inject(OwnStorage).setItem('ocr_timestamp', Date.now() - uploadedAgo);
    host.detectChanges();
    return host;
  };

  beforeEach(() => {
    // Vitest's fake timers also replace `Date`, so the stored time and the advancing clock agree.
    vi.useFakeTimers();
    vi.spyOn(console, 'warn').mockReturnValue();
    told.length = 0;
    asked = 0;
    const ocrList = () => {
      asked++;
      // The last answer stays in the queue and is repeated. With `[listing(12), listing(12, 13)]`
      // the first request finds one sheet and every later one finds both.
      return polls.length > 1 ? polls.shift() : polls[0];
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: ReportAnalyserServerApis, useValue: { ocrList } },
        { provide: ToastUtils, useValue: { showToast: async (text: string) => told.push(text) } },
      ],
    });
    TestBed.inject(StateService).updateState(userDetailInfoState.stateName, { userId: 7 });
  });
  afterEach(() => vi.useRealTimers());

  const failed = '解析失败，请重新上传..';
  // The sheets may come in another order and among others, as 13, 12, 9 shows. An incomplete list
  // causes nothing within 60 seconds but leads to step 1 by 71. An answer delayed by 61 seconds
  // does not end the wait by itself: the next one still counts. Failing requests alone lead to no
  // step, even after 200 seconds.
  it.each([
    { name: 'every sheet at once', ids: '12,13', list: [listing(13, 12, 9)], after: 1_500, steps: [3] },
    { name: 'one sheet is still missing', ids: '12,13', list: [listing(12)], after: 60_000, steps: [] },
    { name: 'one sheet never comes', ids: '12,13', list: [listing(12)], after: 71_000, steps: [1], text: failed },
    { name: 'the second comes later', ids: '12,13', list: [listing(12), listing(12, 13)], after: 12_000, steps: [3] },
    {
      name: 'an answer was held back while another page was open',
      ids: '12',
      list: [listing().pipe(delay(61_000)), listing(12)],
      after: 73_000,
      steps: [3],
    },
    {
      name: 'requests fail for longer than the wait',
      ids: '12',
      list: [throwError(() => new Error())],
      after: 200_000,
      steps: [],
    },
    { name: 'nothing was uploaded', ids: '', list: [listing(12), listing()], after: 71_000, steps: [1], text: failed },
  ])('$name: $steps', async ({ ids, list, after, steps, text }) => {
    polls = list;
    const host = start(ids);
    await vi.advanceTimersByTimeAsync(after);
    // An expected empty list means that nothing at all was emitted; otherwise the first emission
    // is what counts.
    expect(host.componentInstance.steps.slice(0, 1)).toEqual(steps);
    expect(told.slice(0, 1)).toEqual(text ? [text] : []);
    host.destroy();
  });

  it('shows a number that slows down below 80, and ends with its step', async () => {
    polls = [listing()];
    const host = start('12');
    const seen: string[] = [];
    // Counted in tenths of a second and added up, so the number is read after 1.1, 2.6, 5.1 and
    // 60.1 seconds.
    for (const ticks of [11, 15, 25, 550]) {
      await vi.advanceTimersByTimeAsync(ticks * 100);
      host.detectChanges();
      seen.push(host.nativeElement.querySelector('[role=progressbar]').textContent.trim());
    }
    expect(seen).toEqual(['19%', '40%', '56%', '77%']);
    host.destroy();
    // The count of requests must not grow during a further minute, which shows that destroying the
    // step stops the polling.
    const before = asked;
    await vi.advanceTimersByTimeAsync(60_000);
    expect(asked).toBe(before);
  });
});
