/*
 * Shows what the login page found for a worker. The whole reply arrives as navigation parameters,
 * so the page asks the server for nothing. From here showPDF leads on to the signed document and
 * showReport to the findings of one examination.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { documentOf } from '../../certificate-document';
import type { Certificate, ExaminationReport } from '../../inquire-questionnaire.server';

const pages = 'common-questionnaire/inquire-questionnaire';

/** The certificate and the examinations of a domestic worker. */
@Component({
  selector: 'inquire-questionnaire-detail-page',
  imports: [AppSharedModule],
  templateUrl: './inquire-questionnaire-detail.page.html',
  styles: `
    .card {
      display: grid;
      gap: 4px;
      width: calc(100% - 2 * var(--gap));
      background-position: right;
      background-size: cover;
      text-align: start;
    }
    .muted {
      justify-self: end;
    }
  `,
})
export class InquireQuestionnaireDetailPage {
  private readonly appNavCtrl = inject(AppNavController);

  readonly params =
    this.appNavCtrl.getParams<'common-questionnaire/inquire-questionnaire/inquire-questionnaire-detail'>();
  /**
   * Settled once, when the page is made, and so placed after params, which it reads.
   */
  readonly hasDocument = !!documentOf(this.params?.latestReport);

  async showPDF(certificate: Certificate): Promise<void> {
    const found = documentOf(certificate);
    // A certificate without a document leads nowhere and says nothing.
    if (found) await this.appNavCtrl.push(`${pages}/pdf`, found);
  }

  async showReport({ reportId }: ExaminationReport): Promise<void> {
    // Passes on the id alone; the next page loads the findings by it.
    await this.appNavCtrl.push(`${pages}/report-detail`, { reportId });
  }
}
