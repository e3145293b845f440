/*
 * Shows the lab templates that the record holds reports of, filtered by a search text and sorted
 * by name or by time. The server does the filtering, while the sorting happens here: once on each
 * reply and again on the loaded rows when the user changes the order.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { IndexRowComponent } from '@shared/components/index-row/index-row.component';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { HeldTemplatesPage } from '../../held-templates.page';
import type { ExamTemplateSummary } from '../../index-report.server';

export enum SortKeyword {
  ByName = 'byName',
  ByCheckTime = 'byCheckTime',
}

/**
 * A missing name counts as empty text.
 */
const orders: Record<SortKeyword, (one: ExamTemplateSummary, other: ExamTemplateSummary) => number> = {
  [SortKeyword.ByName]: ({ examTemplateName: one }, { examTemplateName: other }) =>
    (one ?? '').localeCompare(other ?? ''),
  // Newest first: for times 1000 and 2000 the result is 1000, which is positive, so the later one
  // comes first.
  [SortKeyword.ByCheckTime]: (one, other) => other.lastCheckTime - one.lastCheckTime,
};

/** The record's lab reports by kind of sheet, each with its latest values. */
@Component({
  selector: 'exam-list-page',
  imports: [AppSharedModule, IndexRowComponent],
  templateUrl: './exam-list.page.html',
  styleUrl: './exam-list.page.css',
})
export class ExamListPage extends HeldTemplatesPage<ExamTemplateSummary, string> {
  readonly SortKeyword = SortKeyword;

  sortedBy = SortKeyword.ByName;
  /**
   * `sortedBy` is read when the reply arrives, so a new search keeps the chosen order.
   */
  readonly examTemplates = pagedList(
    (_page, filterStr: string) =>
      this.indexReportServerApis
        .getExamTemplateListWithReports(this.healthRecordUserId, filterStr)
        .pipe(map((templates) => templates.sort(orders[this.sortedBy]))),
    { query: '', end: 'first page', failure: '加载失败', ...this.access },
  );

  /**
   * Sorts the loaded rows in place without a request. `sortedBy` has to be set before.
   */
  sort(): void {
    this.examTemplates.rows.sort(orders[this.sortedBy]);
  }

  navToReportCreateEntrance() {
    return this.openRecordPage('health-record/index-report/report-create-entrance');
  }
}
