/*
 * Lists a person's operations as one group of rows, with the hospital below the name. Showing and
 * opening them is left to the base class and its template.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { map } from 'rxjs';
import type { DeletedEntry } from '../../../../entry-pages/entry-list.page';
import { HistoryListPage } from '../../history-list.page';

/** The person's operations. */
@Component({
  selector: 'operation-list-page',
  imports: [AppSharedModule],
  templateUrl: '../../history-list.page.html',
})
export class OperationListPage extends HistoryListPage {
  readonly title = '手术信息';
  protected readonly detailPage = 'health-record/medical-history/operation-detail';
  protected readonly updatePage = 'health-record/medical-history/operation-update';

  /**
   * The operations lie in the reply's data here, unlike the diseases. A reply without data gives a
   * group with no rows, so the page can be shown all the same.
   */
  protected loadGroups() {
    return this.server.getOperationList(this.healthRecordUserId).pipe(
      map(({ data }) => [
        {
          rows: (data ?? []).map(({ id, operationName, hospital }) => ({
            id,
            name: operationName,
            circumstance: hospital,
          })),
        },
      ]),
    );
  }

  protected deleteEntry(...entry: DeletedEntry) {
    return this.server.deleteOperation(...entry);
  }
}
