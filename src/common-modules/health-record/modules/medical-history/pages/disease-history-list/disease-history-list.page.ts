/*
 * Lists a person's diseases in two groups, the present ones and the past ones, as the server has
 * already divided them. The base class and its template do the showing; this class loads the
 * groups, names the pages to open and deletes an entry.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { DiseaseHistories, DiseaseHistory } from '@shared/health-record/server/medical-history.server';
import { map } from 'rxjs';
import type { DeletedEntry } from '../../../../entry-pages/entry-list.page';
import { HistoryListPage, type HistoryRow } from '../../history-list.page';

/** What the person suffers from, and has suffered from. */
@Component({
  selector: 'disease-history-list-page',
  imports: [AppSharedModule],
  templateUrl: '../../history-list.page.html',
})
export class DiseaseHistoryListPage extends HistoryListPage {
  readonly title = '个人病史';
  protected readonly detailPage = 'health-record/medical-history/disease-history-detail';
  protected readonly updatePage = 'health-record/medical-history/disease-history-update';

  /**
   * A reply without lists still gives both headings, with no rows below them.
   */
  protected loadGroups() {
    return this.server.getDiseaseHistoryList(this.healthRecordUserId).pipe(
      map((histories) => [
        { heading: '现病史', rows: rowsOf(histories?.list, () => '至今') },
        { heading: '既往病史', rows: rowsOf(histories?.hisList, ({ endDateStr }) => `至 ${endDateStr ?? ''}`) },
      ]),
    );
  }

  protected deleteEntry(...entry: DeletedEntry) {
    return this.server.deleteDiseaseHistory(...entry);
  }
}

/**
 * A start of 2020-01 gives '时间：2020-01 至今' for a present disease, and '时间：2020-01 至 2021-03' for
 * one that ended in 2021-03.
 */
const rowsOf = (diseases: DiseaseHistories['list'], untilWhen: (disease: DiseaseHistory) => string): HistoryRow[] =>
  (diseases ?? []).map((disease) => ({
    id: disease.id,
    name: disease.diseaseName,
    circumstance: `时间：${disease.startDateStr ?? ''} ${untilWhen(disease)}`,
  }));
