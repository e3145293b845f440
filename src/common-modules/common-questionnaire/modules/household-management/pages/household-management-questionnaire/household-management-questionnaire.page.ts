/*
 * Shows one questionnaire, chosen by its template id, and sends the answers to the server. The
 * form object loads the content, names the draft and runs the submission, while this page supplies
 * the requests and the applicant's idCode. Both submit buttons lead to the same method, and the
 * page closes after a successful submission.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { QuestionnaireSheetComponent } from '../../../../components/questionnaire-sheet/questionnaire-sheet.component';
import { APPLICANT_DRAFT } from '../../../../questionnaire/questionnaire-draft';
import { questionnaireForm } from '../../../../questionnaire/questionnaire-form';
import { HouseholdManagementServer } from '../../household-management.server';
import { HouseholdRegistration } from '../../registration';

/** One of the questionnaires about a domestic worker's state of mind. */
@Component({
  selector: 'household-management-questionnaire-page',
  imports: [AppSharedModule, QuestionnaireSheetComponent],
  template: `
    <ion-header class="long-title" [heading]="params.templateName">
      <ion-buttons slot="end"><ion-button (click)="submit()">提交</ion-button></ion-buttons>
    </ion-header>
    <ion-content><questionnaire-sheet [form]="questionnaire" /></ion-content>
    <ion-footer button="提交" [disabled]="!questionnaire.questionnaire" (choose)="submit()" />
  `,
})
export class HouseholdManagementQuestionnairePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(HouseholdManagementServer);
  /**
   * Read once, when the page is created; null when nobody is registered on this phone.
   */
  private readonly idCode = inject(HouseholdRegistration).record?.idCode ?? null;

  readonly params =
    this.appNavCtrl.getParams<'common-questionnaire/household-management/household-management-questionnaire'>()!;
  /**
   * Stands after `params` and `idCode`, which its callbacks read. The draft's name differs by
   * template, and its owner also holds the idCode, so that one applicant's answers are told apart
   * from those of the next.
   */
  readonly questionnaire = questionnaireForm(
    () => this.server.getQuestionnaireContentByTemplateId(this.params.templateId),
    {
      draft: () => ({
        name: `${APPLICANT_DRAFT}${this.params.templateId}`,
        owner: { templateId: this.params.templateId, idCode: this.idCode },
      }),
    },
  );

  async submit(): Promise<void> {
    const { templateId } = this.params;
    const send = (content: string) => this.server.updateHmQuestionnaireHistory({ templateId, content });
    // Without a truthy result the page stays open, with the answers still on it.
    if (await this.questionnaire.submit(send)) this.appNavCtrl.pop();
  }
}
