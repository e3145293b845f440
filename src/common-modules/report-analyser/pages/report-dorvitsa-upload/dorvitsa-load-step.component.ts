/*
 * Sends the uploaded pictures and the person's details to be read, and shows progress meanwhile.
 * The request starts once, when the step is created. A reading is handed on together with the
 * change to step 3 after the progress display has finished; an error leads back to step 1 with a
 * message.
 */
import { Component, DestroyRef, EventEmitter, Input, type OnInit, Output, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ToastUtils } from '@core/overlays/toast-utils';
import { IdCardUtils } from '@core/person/id-card-utils';
import { RecognitionComponent } from '../../components/recognition.component';
import { recognitionProgress } from '../../components/recognition-progress';
import { type AnonymousReading, type AnonymousSheets, ReportAnalyserServerApis } from '../../report-analyser.server';
import { type ReportedPerson, birthdayOf, isPregnant } from './person';

/** Has the photograph read; the answer brings what stands on it. */
@Component({
  selector: 'ocr-dorvitsa-load-step-component',
  imports: [RecognitionComponent],
  template: '<recognition-component [percentage]="progress.percentage" />',
  styles: ':host { display: contents; }',
})
export class DorvitsaLoadStepComponent implements OnInit {
  private readonly server = inject(ReportAnalyserServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly destroyRef = inject(DestroyRef);
  readonly progress = recognitionProgress();

  @Input({ required: true }) picList!: string[];
  @Input({ required: true }) userData!: ReportedPerson;
  @Output() readonly changeStep = new EventEmitter<number>();
  @Output() readonly transferOcrResult = new EventEmitter<AnonymousReading>();

  /**
   * The request is built from required inputs, which are bound by now but not yet in the
   * constructor. Destroying the step unsubscribes, so a late answer can no longer change the step.
   */
  ngOnInit(): void {
    // The answer counts as well when another page covers this one by then.
    this.server
      .ocrBatchAnalysisImagesAnon(this.sheets)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe({ next: (reading) => this.finish(reading), error: (error) => this.startOver(error) });
  }

  /**
   * The birthday is asked for without a separator here, unlike in the confirmation step. The
   * addresses are joined by commas, so two pictures "a" and "b" become "a,b".
   */
  private get sheets(): AnonymousSheets {
    const { userData } = this;
    const { userId, gender, phone, pregnancyFlag, pregnancyDate, userName } = userData;
    return {
      accessType: 'dorvitsa',
      birthday: birthdayOf(userData, this.idCardUtils),
      gender,
      idCard: userId,
      imageUrls: this.picList.join(),
      phone,
      pregnancyFlag,
      ...(isPregnant(userData) && { pregnancyDate }),
      realName: userName,
      userId,
    };
  }

  private finish(reading: AnonymousReading): void {
    // Both events wait for the progress display to call back. They are emitted synchronously one
    // after the other, so the reading follows the step change within the same turn.
    this.progress.finish(() => {
      this.changeStep.emit(3);
      this.transferOcrResult.emit(reading);
    });
  }

  private startOver(error: unknown): void {
    console.warn('DorvitsaLoadStepComponent', error);
    void this.toastUtils.showToast('解析失败，请重新上传..');
    this.changeStep.emit(1);
  }
}
