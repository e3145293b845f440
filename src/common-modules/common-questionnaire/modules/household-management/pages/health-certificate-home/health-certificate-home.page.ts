/*
 * Greets the applicant, explains what the consent is about and marks step 2 in the step bar. It
 * loads and stores nothing; its button only leads on to the page where the consent is read and
 * signed.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { StepBarComponent } from '../../components/step-bar.component';

/** Introduces the informed consent, which the next page has signed. */
@Component({
  selector: 'health-certificate-home-page',
  imports: [AppSharedModule, StepBarComponent],
  template: `
    <ion-header>
      <ion-toolbar><ion-title>知情同意书</ion-title></ion-toolbar>
    </ion-header>
    <ion-content>
      <step-bar current="2" />
      <h2 class="section-title">Drevalto人员分类健康体检与管理服务<br />知情同意书</h2>
      <section class="card">
        <p>Drevalto人员分类健康体检证明申请人：</p>
        <p>
          您好！我院是行业协会指定的体检基地，为您提供分类健康体检与管理服务：按照本项目的分类健康准入标准，结合您申报的岗位类别进行体检，并出具体检报告和结论。为保障您的知情权，现将有关事项告知如下。
        </p>
      </section>
      <ion-button expand="block" class="main-button" (click)="next()">进入知情同意书</ion-button>
    </ion-content>
  `,
  styles: `
    .section-title {
      text-align: center;
    }
  `,
})
export class HealthCertificateHomePage {
  private readonly appNavCtrl = inject(AppNavController);

  /**
   * Passes no parameters: the consent page takes the applicant from the shared registration. That
   * page closes itself when the registration holds no known level, which brings the applicant back
   * here.
   */
  async next(): Promise<void> {
    await this.appNavCtrl.push('common-questionnaire/household-management/health-announcement-create');
  }
}
