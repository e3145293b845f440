/*
 * Fetches the results of one report by the query that fits its kind, and keeps them for as long as
 * the page lives. The kind and the two report codes come from the navigation parameters; a refusal
 * ends as null, a failed request in an error text.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map } from 'rxjs';
import { LisReportComponent } from '../../components/report-results/lis-report.component';
import { RisReportComponent } from '../../components/report-results/ris-report.component';
import { type LisResult, QueryReportsServer, type ReportKind, type RisResult } from '../../query-reports.server';

/**
 * One answer fills the field of its own kind, so the others stay undefined.
 */
interface Results {
  lisResults?: LisResult[] | null;
  misResults?: object[] | null;
  risResults?: RisResult[] | null;
}

/** The results of one report of the hospital. */
@Component({
  selector: 'query-report-detail-page',
  imports: [AppSharedModule, LisReportComponent, RisReportComponent],
  templateUrl: './query-report-detail.page.html',
})
export class QueryReportDetailPage implements ViewWillEnter {
  private readonly queryReportsServerApis = inject(QueryReportsServer);
  private readonly params = inject(AppNavController).getParams<'internet-hospital/query-report-detail'>()!;

  readonly results = loaded(() => this.getReportDetail(), { failure: '服务器出错啦~' });

  ionViewWillEnter(): void {
    // Results that have arrived are not asked for again on the way back. After a refusal the value
    // is null, so the next entry tries once more.
    if (!this.results.value) void this.results.refresh();
  }

  /** Nothing where the hospital refuses. */
  private getReportDetail(): Observable<Results | null> {
    const { bgdh, bglbdm, type } = this.params;
    const server = this.queryReportsServerApis;
    // Typed by ReportKind, the table stops compiling when a new kind has no query. The entries are
    // functions so that just the chosen query is built.
    const queries: Record<ReportKind, () => Observable<(Results & { success?: boolean }) | null>> = {
      lis: () => server.queryLisResult({ bgdh, bglbdm }),
      mis: () => server.queryMisResult({ bgdh, bglbdm }),
      ris: () => server.queryRisResult({ bgdh, bglbdm }),
    };
    // A missing answer and one without success are treated alike.
    return queries[type]().pipe(map((answer) => (answer?.success ? answer : null)));
  }
}
