/*
 * Lists the questionnaires on offer and leads from each either to filling it in or to the result
 * of an earlier filling. Both ways take what they need from the tapped template, so the page keeps
 * nothing but the list. Loading it again on each entry picks up what a filling has changed.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { AccountInUseComponent } from '../../components/account-in-use/account-in-use.component';
import { VtqPageType } from '../../examinations';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';
import type { InvestigationTemplate } from '../../questionnaires';

/** The investigation questionnaires, each with the way to what came of it. */
@Component({
  selector: 'question-list-page',
  imports: [AccountInUseComponent, AppSharedModule],
  templateUrl: './question-list.page.html',
  styleUrl: './question-list.page.css',
})
export class VtqQuestionListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(QuarnelVtqServerApis);

  /**
   * An empty list is turned into null, so that "no questionnaires" is not taken for a loaded value
   * with content.
   */
  readonly list = loaded(() =>
    this.server.getInvestigationTemplateList().pipe(map((templates) => (templates.length ? templates : null))),
  );

  ionViewWillEnter(): void {
    void this.list.refresh();
  }

  /**
   * The template's name goes along as the next page's title, and saveBeforeFlag is passed on
   * unchanged.
   */
  fill({ templateId, templateName: title, saveBeforeFlag }: InvestigationTemplate): void {
    void this.appNavCtrl.push('quarnel-vtq/vtq-questionnaire', { templateId, title, saveBeforeFlag });
  }

  /**
   * The analysis gets the id of the record, not of the template; the page type tells it which kind
   * of result to show.
   */
  showResult({ investigationRecordId }: InvestigationTemplate): void {
    const pageType = VtqPageType.ElderlyQuestion;
    void this.appNavCtrl.push('quarnel-vtq/analyzing-exam', { investigationRecordId, pageType });
  }
}
