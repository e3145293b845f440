/*
 * Lists the photographed sheets with the state of their recognition and decides what a tap on one
 * does. A sheet still being read ignores the tap, an unusable one is offered for deletion, a sheet
 * with a saved report opens that report, and any other opens with the recognised values. Both ways
 * of deleting end in `delEcOcrServer`, and both ways of opening end in `openSheet`.
 */
import { Component, inject } from '@angular/core';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import arrowDown from '@icons/arrow-down.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { ownRecordState } from '@shared/health-record/health-record-page-state';
import { type OcrBatchItem, OcrState } from '@shared/health-record/ocr-records';
import { pagedList } from '@shared/lists/paged-list';
import { UploadListServerApis } from '../../upload-list.server';

/**
 * Partial on purpose: a state without an entry, such as `Confirmed`, yields `undefined` and so has
 * no tag.
 */
const stateTags: Partial<Record<OcrState, { text: string; hue: string }>> = {
  [OcrState.Reading]: { text: '正在解析OCR', hue: 'hue-grey' },
  [OcrState.Read]: { text: '待确认', hue: 'hue-rose' },
  [OcrState.Failed]: { text: '识别失败', hue: 'hue-grey' },
};

/** The user's photographed lab sheets. Those that have been read go from here into the own record. */
@Component({
  selector: 'upload-list-page',
  imports: [AppSharedModule],
  templateUrl: './upload-list.page.html',
  styleUrl: './upload-list.page.css',
})
export class UploadListPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly serverApis = inject(UploadListServerApis);
  private readonly alertUtils = inject(AlertUtils);
  private readonly stateService = inject(StateService);
  private readonly underLoading = underLoading();

  readonly arrowDown = arrowDown;
  /**
   * The server call takes no paging, so the one answer is the whole list and `end` is set to the
   * first page.
   */
  readonly uploadList = pagedList(() => this.serverApis.getEcOcrList(), { end: 'first page' });

  ionViewWillEnter(): void {
    void this.uploadList.refresh();
  }

  stateTag({ ocrState }: OcrBatchItem) {
    // The cast does no conversion and needs none: object keys are strings, so a state of 2 and one
    // of "2" find the same entry.
    return stateTags[ocrState as OcrState];
  }

  async navToReportUpdatePage({ ocrId, ocrState, resultFlag, examId }: OcrBatchItem): Promise<void> {
    // The order of these checks matters: a sheet that is still being read must not reach the next
    // one, which would offer to delete it.
    if (Number(ocrState) === OcrState.Reading) return;
    if (Number(resultFlag) !== 1) return this.offerDeletion(ocrId);
    // It opens as it was saved: what was misread is corrected there, and saving it again makes no second report.
    if (examId) return this.openSheet({ reportId: examId, ocrId });
    const message = '此报告单已保存过，打开后显示的是最初识别的数值，保存会新增一份报告单。';
    // Reached only without an `examId`: the sheet was confirmed, but there is no report to reopen.
    // Saving it would add another report, so the user has to agree first.
    const wasSaved = Number(ocrState) === OcrState.Confirmed;
    if (wasSaved && !(await this.alertUtils.confirm({ message, okText: '继续' }))) return;
    const result = await this.underLoading(() => this.serverApis.getEcOcrDetail(ocrId), { onlyReads: true });
    if (!result) return;
    // Lifts the nested fields to the top: `{ a, ocrList: { checkTime: t, indexDetailArray: [x] }
    // }` becomes `{ a, checkTime: t, ocrList: [x], ocrId }`. Without a nested `ocrList` the sheet
    // opens with no time and no values.
    const { ocrList: { checkTime, indexDetailArray } = {}, ...head } = result;
    await this.openSheet({ ...head, checkTime, ocrList: indexDetailArray ?? [], ocrId });
  }

  async delEcOcr(row: { close(): Promise<void> }, ocrId: OcrBatchItem['ocrId']): Promise<void> {
    // Not awaited, so the request does not wait for the row to slide shut.
    void row.close();
    await this.delEcOcrServer(ocrId);
  }

  private async openSheet(options: object): Promise<void> {
    const { userId } = this.stateService.getState(userDetailInfoState.stateName);
    // The user is read at the time of opening, and `options` holds either the saved report's id or
    // the recognised values.
    const params = { healthRecordPageState: ownRecordState(userId), options };
    await this.appNavCtrl.startModule('health-record/index-report/report-update-from-upload-list-page', params);
  }

  private async offerDeletion(ocrId: OcrBatchItem['ocrId']): Promise<void> {
    const question = {
      header: '此报告单无法识别，是否需要删除?',
      message: '请上传正确的报告单',
      okText: '删除',
      cancelText: '不删除',
    };
    if (await this.alertUtils.confirm(question)) await this.delEcOcrServer(ocrId);
  }

  private async delEcOcrServer(ocrId: OcrBatchItem['ocrId']): Promise<void> {
    const texts = { success: '删除成功', failure: '服务器出错啦~~~', onlySets: true };
    // Only a confirmed deletion renews the list; after a failure the row stays.
    if (await this.underLoading(() => this.serverApis.delEcOcrList(ocrId), texts)) await this.uploadList.renew();
  }
}
