import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { OwnStorage } from '@core/state/own-storage';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type OcrBatchItem, OcrState } from '@shared/health-record/ocr-records';
import { loaded } from '@shared/loading/loaded';
import { catchError, of, tap, timer } from 'rxjs';
import { ReportAnalyserServerApis } from '../../report-analyser.server';
import { OcrConfirmStepComponent } from './ocr-confirm-step.component';
import { OcrLoadStepComponent } from './ocr-load-step.component';
import { OcrUploadStepComponent } from './ocr-upload-step.component';
import { AWAITED_SHEETS, CURRENT_STEP, UPLOAD_TIME, UploadStep } from './upload-step';

const LOOK_AGAIN = 10_000;

/** Leads from photographed lab sheets to their interpretation. A later visit goes on where this one has ended. */
@Component({
  selector: 'report-upload-page',
  imports: [AppSharedModule, OcrConfirmStepComponent, OcrLoadStepComponent, OcrUploadStepComponent],
  templateUrl: './report-upload.page.html',
})
export class ReportUploadPage implements ViewWillEnter {
  private readonly server = inject(ReportAnalyserServerApis);
  private readonly storage = inject(OwnStorage);
  private readonly toastUtils = inject(ToastUtils);
  private readonly untilClosed = untilClosed();

  readonly UploadStep = UploadStep;
  /** The sheets that are not interpreted yet, and whose record they belong to. */
  readonly batch = loaded(() => this.load());

  step = UploadStep.Upload;
  localOcrIds = '';
  /** The examination that the next sheets join. */
  parentexamMainId: Id = '';
  /** What the user is told when there is nothing left to go on with. */
  private textIfEmpty = '';

  async ionViewWillEnter(): Promise<void> {
    const stored = this.storage.getItem<number>(CURRENT_STEP);
    if (!stored) {
      this.show(UploadStep.Upload);
      return;
    }
    this.localOcrIds = this.storage.getItem<string>(AWAITED_SHEETS) ?? '';
    this.step = stored;
    if (!this.isConfirmation) return;
    await this.loadBatch('上次报告单已解读完毕..');
  }

  get isConfirmation(): boolean {
    return this.step === UploadStep.Confirmation || this.step === UploadStep.ConfirmationToo;
  }

  async updateStep(step: UploadStep): Promise<void> {
    if (step === UploadStep.Interpreted) {
      // The interpretation lies above this page, which stays as it is until the user returns.
      this.storage.removeItem(CURRENT_STEP);
      return;
    }
    this.show(step);
    if (step !== UploadStep.Recognition) {
      this.localOcrIds = '';
      this.storage.removeItem(AWAITED_SHEETS);
      this.storage.removeItem(UPLOAD_TIME);
    }
    if (!this.isConfirmation) return;
    this.parentexamMainId = '';
    await this.loadBatch();
  }

  private load() {
    return this.server.ocrList().pipe(
      tap((batch) => {
        if (!batch?.list?.length) this.beginAnew();
        else if (batch.list.some(isBeingRead)) void this.lookAgain(batch);
      }),
    );
  }

  /** Without a word, as long as the page shows this batch. What covers the page holds it up. */
  private async lookAgain(batch: object): Promise<void> {
    const isOpen = (await this.untilClosed(timer(LOOK_AGAIN))) !== undefined;
    if (!isOpen || !this.isConfirmation || this.batch.value !== batch) return;
    const noAnswer = of(undefined);
    const latest = await this.untilClosed(this.load().pipe(catchError(() => noAnswer)));
    if (latest === undefined) void this.lookAgain(batch);
    else if (this.batch.value === batch) this.batch.value = latest ?? undefined;
  }

  /** What was there is out of date: a sheet that has just been saved must not be opened, and saved, a second time. */
  private async loadBatch(textIfEmpty = ''): Promise<void> {
    this.textIfEmpty = textIfEmpty;
    await this.batch.renew();
  }

  private show(step: UploadStep): void {
    this.step = step;
    this.storage.setItem(CURRENT_STEP, step);
  }

  private beginAnew(): void {
    if (this.textIfEmpty) void this.toastUtils.showToast(this.textIfEmpty);
    this.step = UploadStep.Upload;
    this.storage.removeItem(CURRENT_STEP);
  }
}

const isBeingRead = ({ ocrState }: OcrBatchItem) => Number(ocrState) === OcrState.Reading;
