/*
 * Shows the epidemic questionnaire in one row, with the answers that the registration already
 * knows filled in, and lets the server's verdict decide where the applicant goes. Loading passes
 * through fillIn, which changes the questions in place before the form receives them. Submitting
 * either leads on to the informed consent or leaves the page and explains the quarantine rule.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { QuestionnaireTemplateId } from '@shared/questionnaires/questionnaire-enums';
import { tap } from 'rxjs';
import { QuestionnaireSheetComponent } from '../../../../components/questionnaire-sheet/questionnaire-sheet.component';
import { questionnaireForm } from '../../../../questionnaire/questionnaire-form';
import type { UnansweredContent } from '../../../../questionnaire/template';
import { HouseholdManagementServer } from '../../household-management.server';
import { HouseholdRegistration } from '../../registration';

/** The option "居民身份证" of the question about the kind of document. */
const IDENTITY_CARD = 1403;

const QUARANTINE =
  '新型冠状病毒肺炎疫情防控期间，外地来本市的人员须隔离观察14天后方可上岗，其间请每天测量体温；如出现发热、咳嗽、腹泻等症状，请及时联系定点医院诊治。';

/** Asks where a domestic worker has been, before anything is signed. */
@Component({
  selector: 'epidemic-history-page',
  imports: [AppSharedModule, QuestionnaireSheetComponent],
  template: `
    <ion-header heading="流行病学调查">
      <ion-buttons slot="end"><ion-button (click)="submit()">提交</ion-button></ion-buttons>
    </ion-header>
    <ion-content><questionnaire-sheet isPlain [form]="questionnaire" /></ion-content>
    <ion-footer button="提交" [disabled]="!questionnaire.questionnaire" (choose)="submit()" />
  `,
})
export class EpidemicHistoryPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(HouseholdManagementServer);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  /**
   * Taken once, when the page is created; a later change of the registration's record object does
   * not reach this page.
   */
  private readonly applicant = inject(HouseholdRegistration).record;

  /**
   * The tap sits inside the loader, so each load fills the known answers in again.
   */
  readonly questionnaire = questionnaireForm(() =>
    this.server
      .getQuestionnaireContentByTemplateId(QuestionnaireTemplateId.LXBX)
      .pipe(tap((content) => this.fillIn(content))),
  );

  /**
   * Three outcomes: undefined means there is no verdict, and the applicant stays here with the
   * answers; a true epidemicHistoryResult goes on to the consent; anything else, a null reply or a
   * missing result included, counts as not admitted.
   */
  async submit(): Promise<void> {
    const templateId = QuestionnaireTemplateId.LXBX;
    const send = (content: string) => this.server.updateEpidemicHistory({ templateId, content });
    const verdict = await this.questionnaire.submit(send, { success: '' });
    if (verdict === undefined) return;
    if (verdict?.epidemicHistoryResult) {
      void this.toastUtils.showToast('提交成功');
      await this.appNavCtrl.push('common-questionnaire/household-management/health-certificate-home');
    } else {
      // The page is left first, so the notice appears over the page before it and the applicant
      // does not return to the questionnaire after closing it.
      this.appNavCtrl.pop();
      await this.alertUtils.showAlert({ header: '', message: QUARANTINE, buttons: ['知道了'] });
    }
  }

  /** What the registration has told already. */
  private fillIn(content: UnansweredContent | null): void {
    // Questions are recognised by their exact wording, so a question reworded on the server is
    // simply left unfilled. The first two are text answers; the kind of document is a choice and
    // gets an option id. With no registration record, or no content, nothing is filled in.
    const { applicant } = this;
    if (!applicant) return;
    for (const question of content?.questionList ?? []) {
      if (question.questionContent === '联系手机') question.textAnswer = applicant.phoneNo;
      if (question.questionContent === '证件号码') question.textAnswer = applicant.idCode;
      if (question.questionContent === '证件类型') question.answerId = IDENTITY_CARD;
    }
  }
}
