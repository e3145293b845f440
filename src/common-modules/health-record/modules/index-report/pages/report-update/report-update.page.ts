import { Component, inject } from '@angular/core';
import { orElse } from '@core/http/or-else';
import { type Id, required } from '@core/http/server-reply';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { confirmDelete } from '@shared/dialogs/confirm-delete';
import { changedMeanwhile } from '@shared/forms/stored-form';
import type { OcrIndex, OcrResult } from '@shared/health-record/ocr-records';
import { ReportProvider } from '@shared/health-record/server/report.server';
import type { ExamHospital, LabSheet } from '@shared/sheet-editor/lab-sheet';
import { LabSheets } from '@shared/sheet-editor/lab-sheets';
import { sheetEditor } from '@shared/sheet-editor/sheet-editor';
import { SheetFormComponent } from '@shared/sheet-editor/sheet-form.component';
import { type Observable, map, switchMap, tap } from 'rxjs';
import { HospitalListType } from '../../../../pages/hospital-select/hospital-select.page';
import { RecordPage } from '../../../../record.page';
import { IndexReportServerApis } from '../../index-report.server';
import { emptySheet, savedSheet } from '../../saved-sheet';

/** What the form starts from: templates, a photographed sheet, or a saved report. */
export interface ReportUpdateOptions extends Omit<OcrResult, 'ocrList'> {
  checkTime?: number | string | null;
  examTemplateIdList?: Id[];
  /** The saved report to edit. Its other values come from the server, whatever else is passed. */
  reportId?: Id;
  /** What was read from a photographed sheet, and the sheet's id where it stands in the list of uploads. */
  ocrList?: OcrIndex[];
  ocrId?: Id;
}

/** Enters a new report, corrects one that was read from a photograph, or edits a saved one. */
@Component({
  selector: 'report-update-page',
  imports: [AppSharedModule, SheetFormComponent],
  templateUrl: './report-update.page.html',
})
export class ReportUpdatePage extends RecordPage<{ options: ReportUpdateOptions }> {
  private readonly serverApis = inject(IndexReportServerApis);
  private readonly reportProvider = inject(ReportProvider);
  private readonly labSheets = inject(LabSheets);
  private readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();
  private readonly confirmDelete = confirmDelete();

  protected readonly options = this.params.options ?? {};
  private readonly isNew = !!this.options.examTemplateIdList && !this.options.reportId;
  /** The saved report that is edited. */
  readonly reportId = this.isNew || this.options.ocrList ? undefined : this.options.reportId;
  readonly pageTitle = this.isNew ? '创建报告单' : this.options.ocrList ? '报告单解析确认' : '报告单编辑';

  readonly editor = sheetEditor({
    load: () => this.loadSheet().pipe(tap((sheet) => (this.expected = [this.contentOf(sheet)]))),
    judge: (...sheet) => this.reportProvider.checkIndexAnomaly(this.healthRecordUserId, ...sheet),
    chooseHospital: () => this.chooseHospital(),
    failure: '数据加载错误',
    notANumber: '必须为有效数字',
  });

  /** What may be on file without anybody else: the report as it was loaded, and as it was sent since. */
  private expected: string[] = [];

  async saveReport(): Promise<void> {
    if (!(await this.editor.isComplete())) return;
    const { reportId: examId } = this;
    if (examId && !(await this.isStillOnFile())) return;
    const exam = { ...this.editor.sheet!.examOf(this.healthRecordUserId), ...this.extraParams };
    const save = () =>
      examId ? this.reportProvider.updateExam({ ...exam, examId }) : this.reportProvider.saveExam(exam);
    const texts = { message: '正在处理...', success: '操作成功', failure: '操作失败', onlySets: !!examId };
    if (await this.underLoading(save, texts)) this.appNavCtrl.pop();
  }

  async deleteReport(reportId: Id): Promise<void> {
    const remove = () => this.serverApis.deleteReport(reportId, this.healthRecordUserId);
    if (await this.confirmDelete(remove, { question: '是否要删除该报告单?' })) this.appNavCtrl.pop();
  }

  /** A relative or a doctor may have corrected it meanwhile, and would lose that without a word. */
  private async isStillOnFile(): Promise<boolean> {
    this.expected.push(this.contentOf(this.editor.sheet!));
    const look = () =>
      this.loadSheet().pipe(
        map((sheet) => this.contentOf(sheet)),
        orElse(this.expected[0]!),
      );
    const onFile = await this.underLoading(look, { message: '正在处理...', onlyReads: true });
    if (onFile === undefined) return false;
    if (this.expected.includes(onFile)) return true;
    if (await this.alertUtils.confirm(changedMeanwhile)) await this.editor.stored.renew();
    return false;
  }

  private contentOf(sheet: LabSheet): string {
    return JSON.stringify(sheet.examOf(this.healthRecordUserId));
  }

  /** For a page that saves more about a report than its sheet holds. */
  protected get extraParams(): object {
    return {};
  }

  private loadSheet(): Observable<LabSheet> {
    const { examTemplateIdList, ocrList: indexDetailArray, checkTime, ...head } = this.options;
    if (this.isNew) return this.labSheets.templates(examTemplateIdList!).pipe(map(emptySheet));
    if (indexDetailArray) return this.labSheets.photographed({ ...head, ocrList: { checkTime, indexDetailArray } });
    return this.serverApis.reloadReport(this.reportId!).pipe(
      map(required),
      switchMap((report) => {
        const templateIds = report.examList.map(({ examTemplateId }) => examTemplateId);
        return this.labSheets
          .templates(templateIds, report.hospitalId)
          .pipe(map((templates) => savedSheet(report, templates)));
      }),
    );
  }

  private async chooseHospital(): Promise<ExamHospital | undefined> {
    const params = { listType: HospitalListType.Report };
    const { result } = await this.appNavCtrl.push('health-record/hospital-select', params);
    const chosen = await result;
    return chosen && { hospitalId: chosen.id, hospitalName: chosen.name };
  }
}
