/*
 * Asks whether the user wants to go to the list of uploads, and opens it if they agree. Both
 * public entries lead to the same list through navWithAlert().
 */
import { Injectable, inject } from '@angular/core';
import { noticePages } from '@common-modules/message/notice-pages';
import { AlertUtils } from '@core/overlays/alert-utils';
import { NoticeOpener } from '../notice-opener';

/**
 * Only the first element, the page's address, is needed, so it is read once when the module loads.
 */
const [UPLOAD_LIST] = noticePages.recognisedSheets();

/** Photographed lab sheets that have been recognised and wait for the user's confirmation. */
@Injectable({ providedIn: 'root' })
export class ReportOCRHandler {
  private readonly noticeOpener = inject(NoticeOpener);
  private readonly alertUtils = inject(AlertUtils);

  handleOCRWithUploadList(): Promise<void> {
    return this.navWithAlert(UPLOAD_LIST);
  }

  handleOCRWithReportUploadList(): Promise<void> {
    return this.navWithAlert(UPLOAD_LIST);
  }

  async navWithAlert(url: string): Promise<void> {
    const goes = await this.alertUtils.confirm({
      header: '提示：',
      message: '您上传了的报告单已识别成功，点击前往上传记录中确认。',
      okText: '前往',
      isOfApp: true,
    });
    if (!goes) return;
    // The page opens half a second after the user has agreed.
    await new Promise((resolve) => setTimeout(resolve, 500));
    await this.noticeOpener.openPage(url);
  }
}
