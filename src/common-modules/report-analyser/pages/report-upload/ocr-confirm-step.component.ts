/*
 * Shows the sheets of an uploaded batch by their state and takes each one to a settled end,
 * confirmed or failed. Tapping a read sheet opens it for correction or offers to delete it.
 * Deleted sheets are hidden locally through `deleted`, and the lists and counts here are derived
 * from what remains. Interpretation first removes the failed sheets, then opens with the reports
 * of the confirmed ones, and the parent is told by `changeStep` where to go next.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { type OcrBatchItem, OcrState, type ReportUpdateExtras } from '@shared/health-record/ocr-records';
import { openInterpretation } from '@shared/health-record/open-interpretation';
import { UploadStepsComponent } from '../../components/upload-steps.component';
import { ReportAnalyserServerApis } from '../../report-analyser.server';
import { UploadStep } from './upload-step';

/**
 * A state that is not listed has no tag, so `tagOf` may return `undefined`.
 */
const stateTags: Record<number, { text: string; hue: string } | undefined> = {
  [OcrState.Reading]: { text: '正在解析', hue: 'hue-grey' },
  [OcrState.Read]: { text: '化验单确认', hue: 'hue-rose' },
  [OcrState.Confirmed]: { text: '已确认', hue: 'hue-green' },
  [OcrState.Failed]: { text: '识别失败', hue: 'hue-grey' },
};

/** Lists what the platform has read. Once every sheet is confirmed or given up, they are interpreted together. */
@Component({
  selector: 'ocr-confirm-step-component',
  imports: [AppSharedModule, UploadStepsComponent],
  templateUrl: './ocr-confirm-step.component.html',
  styleUrl: './ocr-confirm-step.component.css',
})
export class OcrConfirmStepComponent {
  private readonly server = inject(ReportAnalyserServerApis);
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();
  private readonly deleting = underLoading();
  private readonly openInterpretation = openInterpretation();

  @Input({ required: true }) uploadList!: OcrBatchItem[];
  @Input() healthRecordUserId?: Id;
  /** The same step asks for the batch to be loaded again. */
  @Output() readonly changeStep = new EventEmitter<UploadStep>();
  @Output() readonly transferexamMainId = new EventEmitter<Id>();

  /** By their ids: an answer that was on its way meanwhile still lists them. */
  readonly deleted = new Set<Id>();

  private get sheets(): OcrBatchItem[] {
    return this.uploadList.filter((sheet) => !this.deleted.has(sheet.ocrId));
  }
  /** The reports that were saved from the sheets. */
  get examMainIds(): Id[] {
    // The empty array drops sheets without a report: the ids 4, `undefined` and 6 give [4, 6].
    return this.inState(OcrState.Confirmed).flatMap(({ examId }) => examId ?? []);
  }
  get failedOcrList(): Id[] {
    return this.inState(OcrState.Failed).map(({ ocrId }) => ocrId);
  }
  get showTheAnalyzeButton(): boolean {
    // With three sheets, two confirmed and one failed make 3 of 3, and the button shows. If one is
    // still being read, it is 2 of 3 and the button stays away. The first condition rules out an
    // empty list, where 0 would equal 0.
    const settled = this.inState(OcrState.Confirmed).length + this.failedOcrList.length;
    return settled > 0 && settled === this.sheets.length;
  }
  get onlyFailedOcr(): boolean {
    // Also true when no sheet is left.
    return this.failedOcrList.length === this.sheets.length;
  }

  tagOf({ ocrState }: OcrBatchItem) {
    return stateTags[ocrState];
  }

  isToConfirm({ ocrState }: OcrBatchItem): boolean {
    return Number(ocrState) === OcrState.Read;
  }

  async navToReportUpdatePage(sheet: OcrBatchItem): Promise<void> {
    if (!this.isToConfirm(sheet)) return;
    const { ocrId, examMainId, resultFlag } = sheet;
    // Such a sheet is never opened for correction. Whether it is deleted or kept, the method ends
    // here.
    if (Number(resultFlag) !== 1) {
      const isUnwanted = await this.alertUtils.confirm({
        header: '此报告单无法识别，是否需要删除?',
        message: '请上传正确的报告单',
        cancelText: '不删除',
        okText: '删除',
      });
      if (isUnwanted) await this.deleteOcrById(sheet);
      return;
    }
    const { healthRecordUserId } = this;
    const ocrData = await this.underLoading(() => this.server.ocrDetail(ocrId), { overlay: false, onlyReads: true });
    // The sheet may have been deleted while its details were on their way; it must not be opened
    // then.
    if (!ocrData || this.deleted.has(ocrId)) return;
    const extras: ReportUpdateExtras = { dataType: 1, ocrData, ocrId, examMainId, fromType: 1, isConfirm: true };
    await this.appNavCtrl.push('report-update/report-update-home', { healthRecordUserId, extras });
  }

  async deleteOcrById(sheet: OcrBatchItem): Promise<void> {
    const remove = () => this.server.deleteOcrById(sheet.ocrId);
    // When the deletion does not succeed, the sheet stays in the list.
    if (!(await this.deleting(remove, { success: '删除成功', onlySets: true }))) return;
    this.deleted.add(sheet.ocrId);
    // The id has to be in `deleted` already, as `sheets` is computed afresh. When the last sheet
    // has gone, the batch is asked for again.
    if (!this.sheets.length) this.changeStep.emit(UploadStep.Confirmation);
  }

  /** The next sheets join the examination of these, so that all are interpreted together. */
  continueUpload(): void {
    // One that could not be read may belong to none.
    const own = this.sheets.find(({ parentexamMainId, examMainId }) => !parentexamMainId && examMainId);
    const joined = this.sheets.find(({ parentexamMainId }) => parentexamMainId);
    // A sheet with no parent supplies its own examination, otherwise the parent of a joined sheet
    // counts. With one sheet of examination 40 and another of 41 whose parent is 40, both ways
    // lead to 40, even if the first has been deleted.
    const examMainId = own?.examMainId ?? joined?.parentexamMainId;
    // The id goes out before the step changes. Without one, only the step change is emitted.
    if (examMainId) this.transferexamMainId.emit(examMainId);
    this.changeStep.emit(UploadStep.Upload);
  }

  async reupload(): Promise<void> {
    if (await this.deleteBatchReports()) this.changeStep.emit(UploadStep.Upload);
  }

  async readOcrReport(): Promise<void> {
    // Taken before the first wait, so the interpretation covers the reports that were confirmed
    // when the button was pressed, even if the list is reloaded meanwhile.
    const { examMainIds } = this;
    const hasFailed = this.failedOcrList.length > 0;
    if (hasFailed) {
      const header = '识别失败的化验单不会被解读，并在报告解读后自动删除';
      if (!(await this.alertUtils.confirm({ header, okText: '知道了' }))) return;
      // The failed sheets are removed before anything is interpreted. Declining the notice or an
      // unsuccessful deletion stops the whole action.
      if (!(await this.deleteBatchReports())) return;
    }
    const texts = { empty: '未获取到记录详情~', failure: '服务器出错啦~' };
    const isOpen = await this.openInterpretation(() => this.server.appOneKeyInterpretation(examMainIds.join()), texts);
    if (isOpen) this.changeStep.emit(UploadStep.Interpreted);
    // The sheets that have just been deleted are still on the screen.
    else if (hasFailed) this.changeStep.emit(UploadStep.Confirmation);
  }

  private deleteBatchReports() {
    const remove = () => this.server.deleteOcrByIds(this.failedOcrList.join());
    return this.underLoading(remove, { overlay: false, onlySets: true });
  }

  private inState(state: OcrState): OcrBatchItem[] {
    // The conversion lets a state that arrives as "2" match the number 2.
    return this.sheets.filter(({ ocrState }) => Number(ocrState) === state);
  }
}
