import { Component, type OnInit, inject } from '@angular/core';
import { type Id, required } from '@core/http/server-reply';
import { untilClosed } from '@core/navigation/until-closed';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { type AddedIndexes, IndexReportAddIndexPage } from '@shared/components/add-index/index-report-add-index.page';
import { confirmDelete } from '@shared/dialogs/confirm-delete';
import { FormChecks } from '@shared/forms/form-checks';
import type { OcrIndex } from '@shared/health-record/ocr-records';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map, switchMap } from 'rxjs';
import { type ChosenHospital, HospitalListType } from '../../../../pages/hospital-select/hospital-select.page';
import { RecordPage } from '../../../../record.page';
import { type ExamTemplateDef, IndexReportServerApis, type ReportSubmitData } from '../../index-report.server';
import {
  type ExamHospital,
  type ReportForm,
  type ReportIndexRow,
  hasValue,
  templatesById,
} from '../../report-form/report-form';
import { emptyForm, formOfReport, formOfSheet } from '../../report-form/report-forms';
import { type ReportSubmitForm, ReportUpdateProvider } from '../../report-form/report-update-provider';
import { reportUpdateParts } from './report-update-parts';

/** What the form starts from: templates, a photographed sheet, or a saved report. */
export interface ReportUpdateOptions extends ExamHospital {
  examTemplateIdList?: Id[];
  /** The saved report to edit. Its other values come from the server, whatever else is passed. */
  reportId?: Id;
  /** What was read from a photographed sheet, and the sheet's id where it stands in the list of uploads. */
  ocrList?: OcrIndex[];
  ocrId?: Id;
  checkTime?: number | string | null;
  reportImageUrl?: string | null;
}

/** Enters a new report, corrects one that was read from a photograph, or edits a saved one. */
@Component({
  selector: 'report-update-page',
  imports: [reportUpdateParts],
  templateUrl: './report-update.page.html',
})
export class ReportUpdatePage extends RecordPage<{ options: ReportUpdateOptions }> implements OnInit {
  readonly serverApis = inject(IndexReportServerApis);
  readonly reportUpdateProvider = inject(ReportUpdateProvider);
  private readonly alertUtils = inject(AlertUtils);
  private readonly modalUtils = inject(ModalUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly untilClosed = untilClosed();
  private readonly underLoading = underLoading();
  private readonly confirmDelete = confirmDelete();

  protected readonly options = this.params.options ?? {};
  readonly isNew = !!this.options.examTemplateIdList && !this.options.reportId;
  /** The saved report that is edited. */
  readonly reportId = this.isNew || this.options.ocrList ? undefined : this.options.reportId;
  readonly pageTitle = this.isNew ? '创建报告单' : this.options.ocrList ? '报告单解析确认' : '报告单编辑';
  /** All of it or nothing: what has come in part must not replace a saved report. */
  readonly form = loaded(() => this.loadForm(), { failure: '数据加载错误' });

  private readonly latestChecks = new WeakMap<ReportIndexRow, symbol>();

  ngOnInit(): void {
    void this.form.refresh();
  }

  dateSelect(form: ReportForm, checkTime: string): void {
    form.checkTime = checkTime;
    this.checkAllIndexAnomaly(form);
  }

  async hospitalSelect(form: ReportForm): Promise<void> {
    const params = { listType: HospitalListType.Report };
    const { result } = await this.appNavCtrl.push<ChosenHospital>('health-record/hospital-select', params);
    const chosen = await result;
    if (!chosen) return;
    const hospital = (form.hospital = { hospitalName: chosen.name, hospitalId: chosen.id });
    const templates = await this.untilClosed(this.getExamTemplateDef(Object.keys(form.examTemplates), chosen.id));
    if (!templates || form.hospital !== hospital) return;
    form.syncReferenceValue(templates);
    this.checkAllIndexAnomaly(form);
  }

  checkAllIndexAnomaly(form: ReportForm): void {
    this.checkIndexAnomaly(form, form.rows);
  }

  /** Has the server judge values. Where it cannot, the marks stay as they are. */
  checkIndexAnomaly({ checkTime, hospital }: ReportForm, rows: ReportIndexRow[]): void {
    const check = Symbol();
    rows.forEach((row) => this.latestChecks.set(row, check));
    for (const row of rows) if (!hasValue(row)) row.indexAnomaly = '';
    const filled = rows.filter(hasValue);
    if (!filled.length) return;
    const { hospitalId } = hospital;
    // Also while another page covers this one: the marks belong to the rows.
    this.serverApis
      .checkIndexAnomaly(this.healthRecordUserId, checkTime || Date.now(), filled, hospitalId ?? undefined)
      .subscribe({
        next: (judged) => {
          const marks = new Map(judged.map(({ indexId, indexAnomaly }) => [String(indexId), indexAnomaly]));
          for (const row of filled) {
            const mark = marks.get(String(row.indexId));
            // The value may have changed since, and be on its way again.
            if (mark !== undefined && this.latestChecks.get(row) === check) row.indexAnomaly = mark;
          }
        },
        error: (error) => console.warn(error),
      });
  }

  async addIndex(form: ReportForm): Promise<void> {
    const indexList = form.missingIndexes();
    if (!indexList.length) {
      const message = '该类型报告单指标已全部添加, 请选择其它类型报告单';
      return this.alertUtils.showAlert({ header: '提示', message });
    }
    const added = await this.modalUtils.openDialog<AddedIndexes<ReportIndexRow>>(IndexReportAddIndexPage, {
      indexList,
    });
    if (!added) return;
    form.addIndexes(added.indexList);
    this.checkAllIndexAnomaly(form);
  }

  async saveReport(): Promise<void> {
    if (!this.form.value) return this.toastUtils.showToast('数据加载错误');
    const submitForm = this.validateAndCreateSubmitData(this.form.value);
    if (!submitForm) return;
    const body = this.addExtraParamsForSaving(this.reportUpdateProvider.formatReportSubmitData(submitForm));
    const save = () => (this.reportId ? this.serverApis.updateExam(body) : this.serverApis.saveExam(body));
    const texts = { message: '正在处理...', success: '操作成功', failure: '操作失败' };
    if (await this.underLoading(save, texts)) this.appNavCtrl.pop();
  }

  async deleteReport(reportId: Id): Promise<void> {
    const remove = () => this.serverApis.deleteReport(reportId, this.healthRecordUserId);
    if (await this.confirmDelete(remove, { question: '是否要删除该报告单?' })) this.appNavCtrl.pop();
  }

  /** For a page that saves more about a report than its form holds. */
  protected addExtraParamsForSaving(body: ReportSubmitData): ReportSubmitData {
    return body;
  }

  private validateAndCreateSubmitData(form: ReportForm): ReportSubmitForm | undefined {
    const { checkTime, reportImageUrl, hospital } = form;
    const { hospitalName, hospitalId } = hospital;
    const { examList, wrong } = form.collectValues();
    const isReady = this.formChecks.pass([
      [checkTime, '请填写检查日期'],
      [hospitalId, '检查医院必须填写'],
      [!wrong, `${wrong?.indexName}必须为有效数字`],
      [examList.length, '报告单为空'],
    ]);
    if (!isReady) return undefined;
    const { reportId, healthRecordUserId } = this;
    return { reportId, healthRecordUserId, checkTime, reportImageUrl, hospitalName, hospitalId, examList };
  }

  private loadForm(): Observable<ReportForm> {
    const { examTemplateIdList, ocrList, hospitalId } = this.options;
    if (this.isNew) return this.getExamTemplateDef(examTemplateIdList!).pipe(map(templatesById), map(emptyForm));
    if (ocrList) {
      const { getExamTemplateIdListFromOCRList } = this.reportUpdateProvider;
      return this.getExamTemplateDef(getExamTemplateIdListFromOCRList(ocrList), hospitalId).pipe(
        map(templatesById),
        map((templates) => {
          const rows = this.reportUpdateProvider.createReportIndexListWithOCRList(ocrList, templates);
          return formOfSheet(this.options, templates, rows);
        }),
      );
    }
    return this.serverApis.reloadReport(this.reportId!).pipe(
      map(required),
      switchMap((report) =>
        this.getExamTemplateDef(
          report.examList.map(({ examTemplateId }) => examTemplateId),
          report.hospitalId,
        ).pipe(map((templates) => formOfReport(report, templatesById(templates)))),
      ),
    );
  }

  /** The hospital decides which values are normal. */
  private getExamTemplateDef(examTemplateIds: Id[], hospitalId?: Id | null): Observable<ExamTemplateDef[]> {
    return this.serverApis.getIndexListGroupByExamTemplateId(examTemplateIds, hospitalId ?? undefined).pipe(
      map((templates) => {
        // The form would be empty, and so would a photographed sheet on which values were read.
        if (examTemplateIds.length && !templates.length) throw new Error('The reply brought no template.');
        return templates;
      }),
    );
  }
}
