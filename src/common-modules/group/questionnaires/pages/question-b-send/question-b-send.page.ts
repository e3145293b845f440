/*
 * Offers the templates for choosing and hands the chosen one back through `pop` to the page that
 * opened this one. The list loads on each entry, and templateSearch also starts it over when a
 * template has changed. Editing leads to the create page instead, with the template as its
 * parameter.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { QuestionBChoicesComponent } from '../../components/question-b-choices/question-b-choices.component';
import type { QuestionnaireTemplate } from '../../questionnaire';
import { templateSearch } from '../../template-search';

/** Picks the template that goes to the patient. */
@Component({
  selector: 'question-b-send-page',
  imports: [AppSharedModule, QuestionBChoicesComponent],
  templateUrl: './question-b-send.page.html',
})
export class QuestionBSendPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);

  readonly templates = templateSearch();

  /**
   * Ionic also calls this on the way back from the create page.
   */
  ionViewWillEnter(): void {
    void this.templates.list.refresh();
  }

  /** The conversation below this page sends it. */
  send(template: QuestionnaireTemplate): void {
    this.appNavCtrl.pop(template);
  }

  edit(template: QuestionnaireTemplate): void {
    void this.appNavCtrl.push('group/question-b-create', { params: template });
  }
}
