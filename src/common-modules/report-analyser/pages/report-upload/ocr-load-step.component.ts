/*
 * Asks the platform for the current batch as soon as the step opens, and again ten seconds after
 * each inconclusive answer. The loop ends when every awaited id is listed, or when an answer comes
 * to a question asked more than a minute after the stored upload time. Both ends go out through
 * changeStep, to confirmation or back to upload.
 */
import { Component, DestroyRef, EventEmitter, Input, type OnInit, Output, inject } from '@angular/core';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { OwnStorage } from '@core/state/own-storage';
import type { OcrBatchItem } from '@shared/health-record/ocr-records';
import { RecognitionComponent } from '../../components/recognition.component';
import { recognitionProgress } from '../../components/recognition-progress';
import { ReportAnalyserServerApis } from '../../report-analyser.server';
import { UPLOAD_TIME, UploadStep } from './upload-step';

const POLL_AGAIN = 10_000;
const LONGEST_WAIT = 60_000;

/** Waits until the platform lists every sheet of the last upload. */
@Component({
  selector: 'ocr-load-step-component',
  imports: [RecognitionComponent],
  template: '<recognition-component [percentage]="progress.percentage" />',
  styles: ':host { display: contents; }',
})
export class OcrLoadStepComponent implements OnInit {
  private readonly server = inject(ReportAnalyserServerApis);
  private readonly storage = inject(OwnStorage);
  private readonly toastUtils = inject(ToastUtils);
  private readonly untilClosed = untilClosed();
  readonly progress = recognitionProgress();

  /** Joined by ",". */
  @Input({ required: true }) localOcrIds!: string;
  @Output() readonly changeStep = new EventEmitter<UploadStep>();

  private isOver = false;
  private pollTimer?: ReturnType<typeof setTimeout>;

  constructor() {
    inject(DestroyRef).onDestroy(() => {
      this.isOver = true;
      clearTimeout(this.pollTimer);
    });
  }

  ngOnInit(): void {
    void this.poll();
  }

  private async poll(): Promise<void> {
    // While another page covers this one, an answer waits, and says nothing of the sheets by now.
    const asked = Date.now();
    const batch = await this.untilClosed(this.server.ocrList());
    // A request under way at destruction has no timer to clear, so this flag keeps its late answer
    // from emitting or starting another timer.
    if (this.isOver) return;
    if (batch && this.isComplete(batch.list ?? [])) {
      this.progress.finish(() => this.changeStep.emit(UploadStep.Confirmation));
    } else if (batch !== undefined && this.hasWaitedTooLong(asked)) {
      void this.toastUtils.showToast('解析失败，请重新上传..');
      this.changeStep.emit(UploadStep.Upload);
    } else {
      this.pollTimer = setTimeout(() => void this.poll(), POLL_AGAIN);
    }
  }

  /**
   * Being listed is enough, whatever the sheet's state. Both sides are compared as text, so the
   * number 12 matches "12" in "11, 12"; an empty text is never complete.
   */
  private isComplete(list: OcrBatchItem[]): boolean {
    const listed = new Set(list.map(({ ocrId }) => String(ocrId)));
    const awaited = this.localOcrIds.split(',').filter(Boolean);
    return awaited.length > 0 && awaited.every((ocrId) => listed.has(ocrId.trim()));
  }

  /**
   * Asked 61 s after the upload gives 61000 > 60000 and ends the wait; exactly 60 s does not. A
   * missing upload time counts as 0, which is far past the limit.
   */
  private hasWaitedTooLong(asked: number): boolean {
    return asked - (this.storage.getItem<number>(UPLOAD_TIME) ?? 0) > LONGEST_WAIT;
  }
}
