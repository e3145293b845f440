/*
 * Lets the user correct one recognised lab sheet and save it. Entering the page settles whether
 * the notice about missing basic data stands above the rows; the editor holds its loaded sheet
 * back until then. Coming back from the page for basic data runs the same decision again and may
 * have the values judged anew. Saving goes through the check for completeness, then a question
 * where the extras ask for one, then a single request, after which a save meant for the record is
 * also confirmed.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed, whenShown } from '@core/navigation/until-closed';
import { AlertUtils } from '@core/overlays/alert-utils';
import { tellFailure } from '@core/overlays/tell-failure';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { HealthRecordGlobalProvider } from '@shared/health-record/health-record-global-provider';
import { HealthRecordServerApis } from '@shared/health-record/server/health-record.server';
import { ReportProvider } from '@shared/health-record/server/report.server';
import { LabSheets } from '@shared/sheet-editor/lab-sheets';
import { sheetEditor } from '@shared/sheet-editor/sheet-editor';
import { SheetFormComponent } from '@shared/sheet-editor/sheet-form.component';
import { ReplaySubject, delayWhen, tap } from 'rxjs';

/** Tells the server that the user keeps a sheet out of the health record and only wants it interpreted. */
const ONLY_INTERPRETED = 'baoGaoJieDu';

/** The user checks what was read from one photographed lab sheet, corrects it, and saves it. */
@Component({
  selector: 'report-update-home-page',
  imports: [AppSharedModule, SheetFormComponent],
  templateUrl: './report-update-home.page.html',
  styleUrl: './report-update-home.page.css',
})
export class OcrReportEditorBase implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly labSheets = inject(LabSheets);
  private readonly reportProvider = inject(ReportProvider);
  private readonly globalProvider = inject(HealthRecordGlobalProvider);
  private readonly serverApis = inject(HealthRecordServerApis);
  private readonly underLoading = underLoading();
  private readonly untilClosed = untilClosed();
  private readonly whenShown = whenShown();
  private readonly tellFailure = tellFailure();

  private readonly params = this.appNavCtrl.getParams<'report-update/report-update-home'>()!;
  readonly healthRecordUserId = this.params.healthRecordUserId;
  readonly extras = this.params.extras;
  /**
   * A failed load closes the page, since there is nothing to edit. delayWhen holds back the loaded
   * sheet but lets an error through at once. As isNoticeDecided replays its last signal, a
   * decision made before the sheet arrives counts too.
   */
  readonly editor = sheetEditor({
    load: () =>
      this.whenShown(this.labSheets.photographed(this.extras.ocrData)).pipe(
        tap({ error: () => this.appNavCtrl.pop() }),
        delayWhen(() => this.isNoticeDecided),
      ),
    judge: (...sheet) => this.reportProvider.checkIndexAnomaly(this.healthRecordUserId, ...sheet),
    isOneSheet: true,
    failure: '解析失败!',
    notANumber: '必须为数字',
  });

  /** Nothing is asked for that may be on file. */
  shouldUpdateBasicUserInfo = false;
  /** The notice stands above the rows: it would push them from under the finger. */
  private readonly isNoticeDecided = new ReplaySubject<void>(1);

  /**
   * Runs each time the page is entered. The signal hangs on decideNotice resolving, so that method
   * must also resolve when the record cannot be fetched, or the rows would never appear.
   */
  ionViewWillEnter(): void {
    void this.decideNotice().then(() => this.isNoticeDecided.next());
  }

  private async decideNotice(): Promise<void> {
    // The provider is asked first, so basic data already known to suffice cost no request.
    if (this.globalProvider.shouldUpdateBasicUserInfo()) {
      const info = await this.untilClosed(this.serverApis.getBasicUserInfo(this.healthRecordUserId));
      // The notice stays as it was, and the next entering asks again.
      if (!info) return;
      this.globalProvider.updateBasicUserInfo(info.recMain ?? {});
    }
    // Compares two enterings. At first the flag is false, so nothing is judged again here; if age
    // is missing it becomes true. When the user returns with the age filled in, it goes from true
    // to false, and the check runs once.
    const wasIncomplete = this.shouldUpdateBasicUserInfo;
    this.shouldUpdateBasicUserInfo = this.globalProvider.shouldUpdateBasicUserInfo();
    // What is normal depends on age and sex, which the user has just filled in.
    if (wasIncomplete && !this.shouldUpdateBasicUserInfo) this.editor.checkIndexAnomaly();
  }

  /**
   * The page opened here writes to the same provider, and ionViewWillEnter picks the outcome up on
   * return.
   */
  navToBasicInfoUpdate() {
    const { healthRecordUserId } = this;
    return this.appNavCtrl.push('report-update/basic-information-update', { healthRecordUserId });
  }

  async confirmSave(): Promise<void> {
    if (!(await this.editor.isComplete())) return;
    // saveReport takes its defaults here: no pageFrom is set, and no confirmation follows.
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

  /**
   * examMainId decides between changing an existing exam and creating one. Only the button 保存
   * passes isForRecord, so only that way leads to a confirmation, and only where there is an
   * ocrId.
   */
  private async saveReport({ pageFrom, isForRecord }: { pageFrom?: string; isForRecord?: boolean } = {}) {
    const { examMainId, ocrId, fromType } = this.extras;
    // The assertion on sheet relies on confirmSave having passed isComplete first. The named
    // fields come after the spread and so win over fields of the same name from examOf.
    const exam = { ...this.editor.sheet!.examOf(this.healthRecordUserId), examMainId, ocrId, fromType, pageFrom };
    const save = () =>
      (examMainId ? this.reportProvider.updateExam(exam) : this.reportProvider.saveExam(exam)).pipe(
        // Also where the page was closed meanwhile: it was saved for the record.
        tap(() => isForRecord && ocrId && this.confirmSaveOcrToHealth(ocrId)),
      );
    const texts = { message: '正在处理...', success: '操作成功', failure: '操作失败' };
    // After a failure the page stays open with the corrections, so that the user can try again.
    if (await this.underLoading(save, texts)) this.appNavCtrl.back('report-analyser/report-upload');
  }

  /**
   * Runs apart from the save, which does not wait for it. If it fails, the user is told, but the
   * exam stays saved and the page still goes back.
   */
  private confirmSaveOcrToHealth(ocrId: Id): void {
    this.reportProvider
      .confirmSaveOcrToHealth(ocrId)
      .subscribe({ error: (error) => this.tellFailure(error, { failure: '服务器出错了~~~' }) });
  }
}
