import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { MedicalReportDeepAdvice } from '../../medical-report.server';

/** What to do about each finding of a report. */
@Component({
  selector: 'deep-advise-detail-page',
  imports: [AppSharedModule],
  templateUrl: './deep-advise-detail.page.html',
})
export class DeepAdviseDetailPage {
  readonly advise = inject(AppNavController).getParams<{ advise?: MedicalReportDeepAdvice[] | null }>()?.advise;
}
