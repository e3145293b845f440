/*
 * Shows the answers sent last as plain text and leads on to their analysis. It is reached in two
 * ways: right after sending, with canEdit and the starting place as params, or from the health
 * record without any. The starting place is not used here but handed on to the analysis.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { AccountInUseComponent } from '../../components/account-in-use/account-in-use.component';
import { HealthQuestionnaireResultListComponent } from '../../components/health-questionnaire-result-list/health-questionnaire-result-list.component';
import { VtqPageType } from '../../examinations';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';

export interface HqResultListParams {
  /** The questionnaire was sent just now, and lies below this page. */
  canEdit?: boolean;
  /** Where the questionnaire was opened from. */
  backPage?: string;
}

/** The answers of the last health assessment. */
@Component({
  selector: 'hq-result-list-page',
  imports: [AppSharedModule, AccountInUseComponent, HealthQuestionnaireResultListComponent],
  templateUrl: './hq-result-list.page.html',
})
export class VtqHqResultListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(QuarnelVtqServerApis);
  private readonly toastUtils = inject(ToastUtils);
  /**
   * The health record opens this page without params, hence the empty object.
   */
  private readonly params = this.appNavCtrl.getParams<'quarnel-vtq/hq-result-list'>() ?? {};
  readonly canEdit = this.params.canEdit;

  readonly answers = loaded(() => this.server.getLastQuestionnaireHistoryByPlainText());

  async ionViewWillEnter(): Promise<void> {
    // The page closes only after a load that went through and brought nothing. Where refresh()
    // reports no success, it returns early and the page stays open.
    if (!(await this.answers.refresh()) || !this.answers.isEmpty) return;
    void this.toastUtils.showToast('数据获取失败');
    this.appNavCtrl.pop();
  }

  /**
   * Relies on the questionnaire lying directly below, as it does after submit(). Its last section
   * then reappears with the list it still holds.
   */
  edit(): void {
    this.appNavCtrl.pop();
  }

  /**
   * The examination's id comes from the loaded answers and is undefined as long as they are not
   * there.
   */
  navToAnalyzingExam(): void {
    void this.appNavCtrl.push('quarnel-vtq/analyzing-exam', {
      examMainId: this.answers.value?.vtqPhysicalExaminationMainId,
      hideBackButton: true,
      pageType: VtqPageType.HealthQuestion,
      backPage: this.params.backPage,
    });
  }
}
