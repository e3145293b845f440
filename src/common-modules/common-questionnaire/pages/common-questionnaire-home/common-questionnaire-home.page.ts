import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Answers the feature's bare address; nothing in the app leads here. */
@Component({
  selector: 'common-questionnaire-home-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="CommonQuestionnaireHomePage" />
    <ion-content />
  `,
})
export class CommonQuestionnaireHomePage {}
