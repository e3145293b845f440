/*
 * Collects the details for a search and sends it along one of two paths, chosen by the role that
 * the home page passed on. An employer's search gives one certificate and goes straight to its
 * document; a worker's gives certificate and examinations together and goes to the detail page.
 * The form is checked first, so neither search starts with a required field empty.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { CodeRowComponent } from '../../../../components/code-row.component';
import { documentOf } from '../../certificate-document';
import { InquireQuestionnaireServer, InquireRoleType } from '../../inquire-questionnaire.server';

const pages = 'common-questionnaire/inquire-questionnaire';

/** Says whose certificate is sought; a worker also proves to be that person. */
@Component({
  selector: 'inquire-questionnaire-login-page',
  imports: [AppSharedModule, CodeRowComponent],
  templateUrl: './inquire-questionnaire-login.page.html',
})
export class InquireQuestionnaireLoginPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(InquireQuestionnaireServer);
  private readonly formChecks = inject(FormChecks);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  /**
   * Without parameters this is false, so the page then treats the visitor as a worker and wants
   * all four fields.
   */
  readonly isEmployer =
    this.appNavCtrl.getParams<'common-questionnaire/inquire-questionnaire/inquire-questionnaire-login'>()?.roleType ===
    InquireRoleType.Employer;
  readonly submitData = { name: '', sfzh: '', phone: '', code: '' };

  async submit(): Promise<void> {
    const { name, sfzh, phone, code } = this.submitData;
    // With name and sfzh filled but phone and code empty, an employer passes and a worker does
    // not.
    const isComplete = name && sfzh && (this.isEmployer || (phone && code));
    if (!this.formChecks.pass([[isComplete, '请完整填写数据']])) return;
    await (this.isEmployer ? this.getReportByEmployer() : this.getReportListByNurse());
  }

  private async getReportListByNurse(): Promise<void> {
    const find = () => this.server.getReportListByNurse(this.submitData);
    const reports = await this.underLoading(find, { onlyReads: true });
    if (reports) await this.appNavCtrl.push(`${pages}/inquire-questionnaire-detail`, reports);
  }

  private async getReportByEmployer(): Promise<void> {
    // Leaves out phone and code, which submit does not ask of an employer.
    const { name, sfzh } = this.submitData;
    const refused = '未查询到健康资质证书，请检查后重试';
    const find = () => this.server.getReportByEmployer({ name, sfzh });
    const certificate = await this.underLoading(find, { onlyReads: true, refused });
    // Compares with undefined alone: a null reply goes on to documentOf, so a search that found no
    // certificate ends in the toast below and not in silence.
    if (certificate === undefined) return;
    const found = documentOf(certificate);
    if (found) await this.appNavCtrl.push(`${pages}/pdf`, found);
    else void this.toastUtils.showToast(refused);
  }
}
