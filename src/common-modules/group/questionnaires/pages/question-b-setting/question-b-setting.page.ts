import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** When questionnaires are sent. */
@Component({
  selector: 'question-b-setting-page',
  imports: [AppSharedModule],
  templateUrl: './question-b-setting.page.html',
})
export class QuestionBSettingPage {}
