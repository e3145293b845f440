/*
 * Loads one fixed questionnaire about past diseases, sends the filled-in answers back, and moves
 * on to the choice of level once the server has accepted them. The form holds the answers and runs
 * the submission; this page supplies the two server calls and decides what follows.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { QuestionnaireTemplateId } from '@shared/questionnaires/questionnaire-enums';
import { QuestionnaireSheetComponent } from '../../../../components/questionnaire-sheet/questionnaire-sheet.component';
import { questionnaireForm } from '../../../../questionnaire/questionnaire-form';
import { HouseholdManagementServer } from '../../household-management.server';

/** Asks which diseases a domestic worker has had. */
@Component({
  selector: 'health-certificate-questionnaire-page',
  imports: [AppSharedModule, QuestionnaireSheetComponent],
  templateUrl: './health-certificate-questionnaire.page.html',
  styles: `
    header {
      padding: 8px var(--gap) 12px;
    }
    .price {
      margin: var(--gap);
    }
  `,
})
export class HealthCertificateQuestionnairePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(HouseholdManagementServer);
  /**
   * Used for loading and for sending, so the answers are filed under the very template that was
   * shown.
   */
  private readonly templateId = QuestionnaireTemplateId.NO2;

  readonly questionnaire = questionnaireForm(() => this.server.getQuestionnaireContentByTemplateId(this.templateId), {
    needed: 'all',
    wait: 2000,
  });

  /**
   * The form hands over the answers as a string, and the template id is added here. A falsy result
   * leaves the applicant on the page.
   */
  async submit(): Promise<void> {
    const { templateId } = this;
    const send = (content: string) => this.server.updateHmQuestionnaireHistory({ templateId, content });
    if (await this.questionnaire.submit(send)) {
      await this.appNavCtrl.push('common-questionnaire/household-management/household-management-level');
    }
  }
}
