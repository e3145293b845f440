import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** The place of the templates’ list. */
@Component({
  selector: 'questionnaire-list-page',
  imports: [AppSharedModule],
  templateUrl: './questionnaire-list.page.html',
})
export class QuestionnaireListPage {}
