/*
 * Gives its template the navigation and a list of pairs of name and time, which starts empty.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** When questionnaires are sent. */
@Component({
  selector: 'question-b-setting-page',
  imports: [AppSharedModule],
  templateUrl: './question-b-setting.page.html',
})
export class QuestionBSettingPage {
  readonly appNavCtrl = inject(AppNavController);

  readonly list: { name: string; time: string }[] = [];
}
