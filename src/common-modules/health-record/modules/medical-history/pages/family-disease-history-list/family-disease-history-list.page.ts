/*
 * Lists the diseases in a person's family as one group of rows. The base class supplies the server
 * and the user's id, and its template shows what is loaded here.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { map } from 'rxjs';
import type { DeletedEntry } from '../../../../entry-pages/entry-list.page';
import { HistoryListPage } from '../../history-list.page';

/** Diseases in the person's family. */
@Component({
  selector: 'family-disease-history-list-page',
  imports: [AppSharedModule],
  templateUrl: '../../history-list.page.html',
})
export class FamilyDiseaseHistoryListPage extends HistoryListPage {
  readonly title = '家族病史';
  protected readonly detailPage = 'health-record/medical-history/family-disease-history-detail';
  protected readonly updatePage = 'health-record/medical-history/family-disease-history-update';

  /**
   * The one group has no heading, as there is nothing to set it apart from. The content serves as
   * the name, and the date of the examination stands with it.
   */
  protected loadGroups() {
    return this.server
      .getFamilyDiseaseHistoryList(this.healthRecordUserId)
      .pipe(
        map((diseases) => [
          { rows: diseases.map(({ id, content, examDateStr }) => ({ id, name: content, circumstance: examDateStr })) },
        ]),
      );
  }

  protected deleteEntry(...entry: DeletedEntry) {
    return this.server.deleteFamilyDiseaseHistory(...entry);
  }
}
