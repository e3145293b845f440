import { Component, inject } from '@angular/core';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { ImagePickerDirective } from '@shared/pictures/image-picker.directive';
import { catchError, of } from 'rxjs';
import { RecordPage } from '../../../../record.page';
import { IndexReportServerApis } from '../../index-report.server';

const parsingTexts = {
  message: '图像文字解析中...',
  laterMessages: { 2000: '连接医学数据库', 4000: '正在生成报告单' },
};

/** Takes a photograph of a lab sheet, has it read, and opens the report form with what was read. */
@Component({
  selector: 'report-ocr-upload-page',
  imports: [AppSharedModule, ImagePickerDirective, PictureViewerComponent],
  templateUrl: './report-ocr-upload.page.html',
})
export class ReportOcrUploadPage extends RecordPage {
  readonly indexReportServerApis = inject(IndexReportServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  /**
   * The sheets of that list go into the record of whoever is signed in. A doctor who has photographed a patient's sheet
   * would put the patient's values into the doctor's own record.
   */
  readonly hasUploadHistory =
    this.canWrite &&
    String(this.healthRecordUserId) === String(inject(StateService).getState(userDetailInfoState.stateName).userId);

  /** One at most. */
  imgSrcList: string[] = [];

  navToUploadHistory() {
    return this.appNavCtrl.startModule('my-info/upload-management');
  }

  onPicUploadFinished(addresses: string[]): void {
    if (addresses[0]) this.imgSrcList = [addresses[0]];
  }

  async parseOcr(): Promise<void> {
    const [address] = this.imgSrcList;
    if (address) await this.parseImageWithOcr(address);
  }

  private async parseImageWithOcr(address: string): Promise<void> {
    // To the user a call that fails is a sheet that cannot be read.
    const parse = () => this.indexReportServerApis.parseWithOCR(address).pipe(catchError(() => of(null)));
    const result = await this.underLoading(parse, parsingTexts);
    if (result === undefined) return;
    if (!result?.detail.ocrList.length) return this.parseFailed(address);
    const options = { ...result.detail, reportImageUrl: result.reportImageUrl };
    await this.openRecordPage('health-record/index-report/report-update', { options });
  }

  /** The picture can still be kept as it is. */
  private async parseFailed(imgSrc: string): Promise<void> {
    void this.toastUtils.showToast('读取失败!');
    await this.openRecordPage('health-record/unclassified-file/unclassified-file-update', { imgSrc });
  }
}
