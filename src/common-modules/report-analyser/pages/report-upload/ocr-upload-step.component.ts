import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { type Id, required } from '@core/http/server-reply';
import { underLoading } from '@core/overlays/under-loading';
import { OwnStorage } from '@core/state/own-storage';
import { AppSharedModule } from '@shared/app-shared.module';
import { ImagePickerDirective } from '@shared/pictures/image-picker.directive';
import { map, tap } from 'rxjs';
import { SheetPicturesComponent } from '../../components/sheet-pictures.component';
import { ReportAnalyserServerApis } from '../../report-analyser.server';
import { AWAITED_SHEETS, CURRENT_STEP, UPLOAD_TIME, UploadStep } from './upload-step';

/** Takes photographs of lab sheets and hands them to the platform to read. */
@Component({
  selector: 'ocr-upload-step-component',
  imports: [AppSharedModule, ImagePickerDirective, SheetPicturesComponent],
  template: `
    <sheet-pictures [picList]="picList" />
    <ion-footer>
      <div class="button-row">
        <ion-button
          appImagePicker
          [fill]="picList.length ? 'outline' : 'solid'"
          (uploadFinish)="onUploadFinished($event)"
        >
          拍照上传
        </ion-button>
        <ion-button
          [fill]="picList.length ? 'solid' : 'outline'"
          [disabled]="!picList.length"
          (click)="analyseReport()"
        >
          化验单识别
        </ion-button>
      </div>
    </ion-footer>
  `,
  styles: `
    :host {
      display: contents;
    }
  `,
})
export class OcrUploadStepComponent {
  private readonly server = inject(ReportAnalyserServerApis);
  private readonly storage = inject(OwnStorage);
  private readonly underLoading = underLoading();

  /** The examination that the sheets join; empty for a new one. */
  @Input() examMainId: Id = '';
  @Output() readonly changeStep = new EventEmitter<UploadStep>();
  /** What the recognition waits for, as the platform has named it. */
  @Output() readonly transferOcrIds = new EventEmitter<string>();

  picList: string[] = [];

  onUploadFinished(addresses: string[]): void {
    this.picList = addresses;
  }

  async analyseReport(): Promise<void> {
    if (!this.picList.length) return;
    // Without their ids nobody could wait for the sheets.
    const send = () =>
      this.server.ocrAnalysis(this.picList.join(), this.examMainId).pipe(
        map((reply) => required(reply?.ocrIds || null)),
        tap((sheets) => this.keepAwaited(sheets)),
      );
    const ocrIds = await this.underLoading(send);
    if (!ocrIds) return;
    this.transferOcrIds.emit(ocrIds);
    this.changeStep.emit(UploadStep.Recognition);
  }

  /** The user may have left by now, and the platform reads them all the same: uploaded again, they would stand in the record twice. */
  private keepAwaited(ocrIds: string): void {
    this.storage.setItem(CURRENT_STEP, UploadStep.Recognition);
    this.storage.setItem(AWAITED_SHEETS, ocrIds);
    this.storage.setItem(UPLOAD_TIME, Date.now());
  }
}
