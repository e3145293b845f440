/*
 * Puts the questions of one fixed template into a questionnaire form, which the sheet displays and
 * fills. Submitting sends the answers together with the template's id, and the message of the
 * reply travels on to the result page as its content.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { QuestionnaireTemplateId } from '@shared/questionnaires/questionnaire-enums';
import { QuestionnaireSheetComponent } from '../../../../components/questionnaire-sheet/questionnaire-sheet.component';
import { questionnaireForm } from '../../../../questionnaire/questionnaire-form';
import { NovelCoronavirusServer } from '../../novel-coronavirus.server';

@Component({
  selector: 'novel-coronavirus-questionnaire-page',
  imports: [AppSharedModule, QuestionnaireSheetComponent],
  template: `
    <ion-header heading="新型冠状病毒肺炎筛查" class="long-title">
      <ion-buttons slot="end"><ion-button (click)="submit()">提交</ion-button></ion-buttons>
    </ion-header>
    <ion-content><questionnaire-sheet isPlain [form]="questionnaire" /></ion-content>
    <ion-footer button="提交" [disabled]="!questionnaire.questionnaire" (choose)="submit()" />
  `,
})
export class NovelCoronavirusQuestionnairePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(NovelCoronavirusServer);
  private readonly templateId = QuestionnaireTemplateId.XGFY;

  /**
   * Without a draft option nothing is kept on the phone; the form hands its texts to
   * askBeforeLeaving instead. The request leaves 2000 ms after the tap, not after the default
   * 1000.
   */
  readonly questionnaire = questionnaireForm(() => this.server.getQuestionnaireContentByTemplateId(this.templateId), {
    needed: 'all',
    wait: 2000,
  });

  async submit(): Promise<void> {
    const { templateId } = this;
    const send = (content: string) => this.server.updateHmQuestionnaireHistory({ templateId, content });
    const checked = await this.questionnaire.submit(send);
    // Undefined when answers are missing or the questions have not come, which the header's button
    // does not prevent; the page then stays open.
    if (!checked) return;
    const result = { content: checked.msg };
    await this.appNavCtrl.push('common-questionnaire/novel-coronavirus/novel-coronavirus-result', result);
  }
}
