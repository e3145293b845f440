/*
 * Presents the report that the list handed over, without a request of its own. The report is read
 * once when the page is constructed, and the audit state is derived from it at the same time.
 * Stored texts pass through one method on their way to markup, and the detailed advice goes on to
 * its own page.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import clipboard from '@icons/clipboard-outline.svg';
import documentText from '@icons/document-text-outline.svg';
import medkit from '@icons/medkit-outline.svg';
import ribbon from '@icons/ribbon-outline.svg';
import scan from '@icons/scan-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { unitText } from '@shared/components/lab-value/unit-text';
import { linesToMarkup, withoutQuotes } from '@shared/text/markup';
import { sexText } from '../../sex-text';

/** One report: the conclusions once they are audited, and everything that was examined. */
@Component({
  selector: 'medical-report-detail-page',
  imports: [AppSharedModule],
  templateUrl: './medical-report-detail.page.html',
  styleUrl: './medical-report-detail.page.css',
})
export class MedicalReportDetailPage {
  readonly appNavCtrl = inject(AppNavController);

  readonly reportDetail = this.appNavCtrl.getParams<'medical-report/medical-report-detail'>()?.reportDetail;
  /**
   * Both 1 and '1' count as audited. A missing state becomes NaN, so the conclusions stay hidden.
   */
  readonly isAudited = Number(this.reportDetail?.auditComplete) === 1;
  readonly sexText = sexText;
  readonly unitText = unitText;
  readonly icons = { clipboard, documentText, medkit, ribbon, scan };
  /** Which of the two long texts are unfolded. */
  showAdvise = true;
  showOverview = true;

  /** A stored text as markup. */
  string2object(text: unknown): string {
    // The quotation marks must go before the lines become markup. Anything but a string is passed
    // as undefined, for which the reader sees a fallback text.
    return linesToMarkup(typeof text === 'string' ? withoutQuotes(text) : undefined);
  }

  navToDeepAdviseDetail() {
    return this.appNavCtrl.push('medical-report/deep-advise-detail', { advise: this.reportDetail?.deepAdvise });
  }
}
