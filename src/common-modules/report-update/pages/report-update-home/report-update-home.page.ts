import { Component, type OnInit, inject } from '@angular/core';
import { type Id, accepted, isNotRefused } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { closePage } from '@core/navigation/close-page';
import { AlertUtils } from '@core/overlays/alert-utils';
import { tellFailure } from '@core/overlays/tell-failure';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { HealthRecordGlobalProvider } from '@shared/health-record/health-record-global-provider';
import type { ReportUpdateExtras } from '@shared/health-record/ocr-records';
import { ReportProvider } from '@shared/health-record/server/report.server';
import { sheetEditor } from '@shared/sheet-editor/sheet-editor';
import { SheetFormComponent } from '@shared/sheet-editor/sheet-form.component';
import { map, tap } from 'rxjs';

/** Tells the server that the user keeps a sheet out of the health record and only wants it interpreted. */
const ONLY_INTERPRETED = 'baoGaoJieDu';

/** The user checks what was read from one photographed lab sheet, corrects it, and saves it. */
@Component({
  selector: 'report-update-home-page',
  imports: [AppSharedModule, SheetFormComponent],
  templateUrl: './report-update-home.page.html',
  styleUrl: './report-update-home.page.css',
})
export class OcrReportEditorBase implements OnInit, ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly reportProvider = inject(ReportProvider);
  private readonly globalProvider = inject(HealthRecordGlobalProvider);
  private readonly underLoading = underLoading();
  private readonly closePage = closePage();
  private readonly tellFailure = tellFailure();

  private readonly params = this.appNavCtrl.getParams<{ healthRecordUserId: Id; extras: ReportUpdateExtras }>()!;
  readonly healthRecordUserId = this.params.healthRecordUserId;
  readonly extras = this.params.extras;
  readonly editor = sheetEditor({
    judge: (...sheet) => this.reportProvider.checkIndexAnomaly(this.healthRecordUserId, ...sheet),
  });

  shouldUpdateBasicUserInfo = true;

  ngOnInit(): void {
    void this.editor.load(this.extras.ocrData, '载入中...');
  }

  ionViewWillEnter(): void {
    const wasIncomplete = this.shouldUpdateBasicUserInfo;
    this.shouldUpdateBasicUserInfo = this.globalProvider.shouldUpdateBasicUserInfo();
    // What is normal depends on age and sex, which the user has just filled in.
    if (wasIncomplete && !this.shouldUpdateBasicUserInfo) this.editor.checkAllIndexAnomaly();
  }

  navToBasicInfoUpdate() {
    const { healthRecordUserId } = this;
    return this.appNavCtrl.push('report-update/basic-information-update', { healthRecordUserId });
  }

  async confirmSave(): Promise<void> {
    if (!this.isComplete()) return;
    if (!this.extras.isConfirm) return this.saveReport();
    // Closing the question is no answer, and saves nothing.
    await this.alertUtils.showAlert({
      message: '是否保存到健康档案?',
      buttons: [
        { text: '不保存', handler: () => void this.saveReport({ pageFrom: ONLY_INTERPRETED }) },
        { text: '保存', handler: () => void this.saveReport({ isForRecord: true }) },
      ],
    });
  }

  private isComplete(): boolean {
    const { checkTime, hospitalId, sheet } = this.editor;
    const wrongNumber = sheet?.wrongNumber;
    return this.formChecks.pass([
      // Without its templates there is nothing to save, and nothing to say that the load has not said.
      [sheet],
      [checkTime, '请填写检查日期'],
      [wrongNumber === undefined, `${wrongNumber}必须为数字`],
      [hospitalId, '检查医院必须填写'],
      [sheet?.examDetails.length, '报告单为空'],
    ]);
  }

  private async saveReport({ pageFrom, isForRecord }: { pageFrom?: string; isForRecord?: boolean } = {}) {
    const { checkTime, hospitalName, hospitalId, sheet } = this.editor;
    const { examMainId, ocrId, ocrData, fromType } = this.extras;
    const exam = {
      examMainId,
      newPatientUserId: this.healthRecordUserId,
      checkTime,
      reportImageUrl: ocrData?.reportImageUrl,
      examDetails: sheet!.examDetails,
      hospitalName,
      hospitalId,
      ocrId,
      fromType,
      ...(pageFrom && { pageFrom }),
    };
    const saved = (examMainId ? this.reportProvider.updateExam(exam) : this.reportProvider.saveExam(exam)).pipe(
      map((reply) => accepted(reply, isNotRefused)),
      tap(() => {
        this.closePage(() => this.appNavCtrl.back('report-analyser/report-upload'));
        if (isForRecord && ocrId) this.confirmSaveOcrToHealth(ocrId);
      }),
    );
    await this.underLoading(() => saved, { message: '正在处理...', success: '操作成功', failure: '操作失败' });
  }

  /** The page has closed by the time the answer comes. */
  private confirmSaveOcrToHealth(ocrId: Id): void {
    this.reportProvider
      .confirmSaveOcrToHealth(ocrId)
      .subscribe({ error: (error) => this.tellFailure(error, { failure: '服务器出错了~~~' }) });
  }
}
