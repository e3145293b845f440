/*
 * Hands the template the advice that the report page passed on, without asking the server.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** What to do about each finding of a report. */
@Component({
  selector: 'deep-advise-detail-page',
  imports: [AppSharedModule],
  templateUrl: './deep-advise-detail.page.html',
})
export class DeepAdviseDetailPage {
  /**
   * Undefined when the page was opened without parameters, and null where the report has none.
   */
  readonly advise = inject(AppNavController).getParams<'medical-report/deep-advise-detail'>()?.advise;
}
