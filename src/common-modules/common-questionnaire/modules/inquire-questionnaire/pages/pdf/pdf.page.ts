/*
 * Shows a certificate's document in a frame and, on request, has the server mail it. presentAlert
 * asks for the address and hands it to download, which checks it, sends it with the certificate's
 * reportId and confirms once the server has agreed.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { framedAddress } from '@core/navigation/framed-address';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { InquireQuestionnaireServer } from '../../inquire-questionnaire.server';

/** The signed document of a certificate, which can also be had by mail. */
@Component({
  selector: 'pdf-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="健康资质">
      <ion-buttons slot="end"><ion-button (click)="presentAlert()">下载</ion-button></ion-buttons>
    </ion-header>
    <ion-content>
      @if (params?.url) {
        <iframe title="健康资质证书" [src]="address"></iframe>
      }
    </ion-content>
  `,
})
export class PdfPage {
  private readonly server = inject(InquireQuestionnaireServer);
  private readonly alertUtils = inject(AlertUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  readonly params = inject(AppNavController).getParams<'common-questionnaire/inquire-questionnaire/pdf'>();
  /**
   * Reads params, so it has to stay below it. Angular refuses a plain string as the src of an
   * iframe, hence the helper.
   */
  readonly address = framedAddress(this.params?.url);

  async presentAlert(): Promise<void> {
    // The handler returns at once and leaves download running; an empty address is refused there,
    // not in the alert.
    await this.alertUtils.showAlert({
      header: '请填写接收邮箱',
      message:
        '1.体检证明将以PDF的文件形式被发送到您的电子邮件，请仔细填写邮箱地址；\n' +
        '2.电子邮箱可能因网络等原因出现延迟情况，一般30分钟内即可收到，请您耐心等待。',
      inputs: [{ name: 'email', type: 'email', placeholder: '请输入邮箱地址' }],
      buttons: [{ text: '提交', handler: ({ email }) => void this.download(email) }],
    });
  }

  private async download(email: string): Promise<void> {
    if (!this.formChecks.pass([[email, '请输入邮箱地址']])) return;
    const { reportId } = this.params ?? {};
    const texts = { failure: '邮件发送失败，请检查重试', onlyReads: true };
    // sendReportEmail turns a reply whose code is not 200, such as 500, into an error, so the
    // confirmation below is not reached on a refusal.
    if (!(await this.underLoading(() => this.server.sendReportEmail({ reportId, email }), texts))) return;
    const message = '提交成功\n30分钟内即可收到邮件，请耐心等待';
    await this.alertUtils.showAlert({ header: '', message });
  }
}
