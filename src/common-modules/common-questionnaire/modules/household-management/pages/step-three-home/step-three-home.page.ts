import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { StepBarComponent } from '../../components/step-bar.component';
import { HouseholdRegistration } from '../../registration';

/** Introduces the health declaration, which the next page has signed. */
@Component({
  selector: 'step-three-home-page',
  imports: [AppSharedModule, StepBarComponent],
  template: `
    <ion-header>
      <ion-toolbar><ion-title>健康申明书</ion-title></ion-toolbar>
    </ion-header>
    <ion-content>
      <step-bar current="3" />
      <h2 class="section-title">Drevalto人员分类健康准入体检<br />健康申明书</h2>
      <section class="card">
        <p>Drevalto人员分类健康体检证明申请人：</p>
        <p>
          您好！按照本项目的分类健康准入标准，我们需要了解您既往的健康情况。请您认真阅读以下内容并如实填写；如有疑问，可以向医生咨询。因填写不实造成的后果，由您本人承担。
        </p>
      </section>
      <ion-button expand="block" class="main-button" (click)="next()">进入健康申明书</ion-button>
    </ion-content>
  `,
  styles: `
    .section-title {
      text-align: center;
    }
  `,
})
export class StepThreeHomePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly registration = inject(HouseholdRegistration);

  async next(): Promise<void> {
    const address = 'common-questionnaire/household-management/step-three-create';
    const { result } = await this.appNavCtrl.push(address);
    // For the lower levels nothing more is to be filled in.
    if (!(await result)) return;
    await this.alertUtils.showAlert({
      header: '提交成功',
      message: `请在 ${this.registration.record?.hospitalName ?? '体检医院'} 继续线下体检`,
      buttons: [{ text: '确定', handler: () => this.registration.endRegistration() }],
      // A tap beside it would leave the applicant on a page with nothing to do.
      backdropDismiss: false,
    });
  }
}
