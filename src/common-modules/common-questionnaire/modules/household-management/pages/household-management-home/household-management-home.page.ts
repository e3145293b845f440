/*
 * Offers two entries, each of which pushes one page by its address and passes no parameters.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'household-management-home-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="Drevalto" />
    <ion-content>
      <ion-list class="card">
        <!-- The programme has not named this entry yet. -->
        <ion-item button (click)="routerQuestionnaire1()"><ion-label>文字张三</ion-label></ion-item>
        <ion-item button (click)="routerQuestionnaire()">
          <ion-label>
            <h3>心理健康状况评估</h3>
            <p>点此填写问卷</p>
          </ion-label>
        </ion-item>
      </ion-list>
    </ion-content>
  `,
})
export class HouseholdManagementHomePage {
  private readonly appNavCtrl = inject(AppNavController);

  /**
   * Goes straight to the epidemic history, past the registration form and its check of what the
   * server has on file.
   */
  async routerQuestionnaire1(): Promise<void> {
    await this.appNavCtrl.push('common-questionnaire/household-management/epidemic-history');
  }

  /**
   * Goes through the registration form, whose `next` picks the following step from the statement
   * the server holds.
   */
  async routerQuestionnaire(): Promise<void> {
    await this.appNavCtrl.push('common-questionnaire/household-management/register');
  }
}
