/*
 * Shows a picture with one button, which pushes the questionnaire page without parameters.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import thermometer from '@icons/thermometer-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';

/**
 * The picture fills the content, which does not scroll, and the button lies over its lower part:
 * 12% from the bottom and 20% in from either side.
 */
@Component({
  selector: 'novel-coronavirus-home-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="新冠状病毒" />
    <ion-content [scrollY]="false">
      <img src="assets/imgs/questionnaires/self-check.svg" alt="" />
      <ion-button class="main-button" (click)="routerToQuestionnaire()">
        <ion-icon slot="start" [icon]="thermometer" aria-hidden="true" />
        发热自诊
      </ion-button>
    </ion-content>
  `,
  styles: `
    img {
      display: block;
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
    .main-button {
      position: absolute;
      inset: auto 20% 12%;
      margin: 0;
    }
  `,
})
export class NovelCoronavirusHomePage {
  private readonly appNavCtrl = inject(AppNavController);

  /**
   * Templates reach only members of the class, so the imported icon has to be a field.
   */
  readonly thermometer = thermometer;

  async routerToQuestionnaire(): Promise<void> {
    await this.appNavCtrl.push('common-questionnaire/novel-coronavirus/novel-coronavirus-questionnaire');
  }
}
