/*
 * Displays the text handed over by the questionnaire page. The header's button and the handler
 * given to wayBack both run back(), so they leave in the same way.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { AppSharedModule } from '@shared/app-shared.module';

/** What the answers of a self-check mean. */
@Component({
  selector: 'novel-coronavirus-result-page',
  imports: [AppSharedModule],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-title>结果页面</ion-title>
        <ion-buttons slot="end"><ion-button (click)="back()">回到首页</ion-button></ion-buttons>
      </ion-toolbar>
    </ion-header>
    <ion-content>
      @if (content) {
        <p class="card">{{ content }}</p>
      }
    </ion-content>
  `,
})
export class NovelCoronavirusResultPage {
  private readonly appNavCtrl = inject(AppNavController);

  /**
   * Undefined without parameters; the template then leaves out the card.
   */
  readonly content =
    this.appNavCtrl.getParams<'common-questionnaire/novel-coronavirus/novel-coronavirus-result'>()?.content;

  constructor() {
    wayBack(() => this.back());
  }

  /** Leaves the questionnaire, too: its answers have been sent. */
  back(): void {
    // With home, questionnaire and result on the stack, two pages back is home.
    this.appNavCtrl.backPages(2);
  }
}
