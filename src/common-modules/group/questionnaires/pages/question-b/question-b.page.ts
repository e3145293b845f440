/*
 * Feeds two lists of templates, the top ones and those that can be searched, and leads from a
 * tapped template to the page that fits it. Both load on each entry, so a return from another page
 * shows what the server has by then. The searched list also starts over on `templatesChanged`.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { QuestionBListComponent } from '../../components/question-b-list/question-b-list.component';
import { type QuestionnaireTemplate, isOfCloud } from '../../questionnaire';
import { GroupQuestionnaireServer } from '../../questionnaire.server';
import { templateSearch } from '../../template-search';

/** The templates of questionnaires: the cloud’s and the doctor’s own. */
@Component({
  selector: 'question-b-page',
  imports: [AppSharedModule, QuestionBListComponent],
  templateUrl: './question-b.page.html',
})
export class QuestionBPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupQuestionnaireServer);

  readonly templates = templateSearch();
  /** Comes whole. */
  readonly topTemplates = pagedList(() => this.server.findTopQuestionnaireTemplateList(), { end: 'first page' });

  ionViewWillEnter(): void {
    void this.topTemplates.refresh();
    void this.templates.list.refresh();
  }

  /** Only the doctor's own can be changed. */
  itemSelected(template: QuestionnaireTemplate): void {
    // A `templateType` of 1 or "1" opens the detail page, and any other value the create page.
    // Both take the template under the same key, `params`.
    const page = isOfCloud(template) ? 'question-b-detail' : 'question-b-create';
    void this.appNavCtrl.push(`group/${page}`, { params: template });
  }

  create(): void {
    void this.appNavCtrl.push('group/question-b-create');
  }
}
