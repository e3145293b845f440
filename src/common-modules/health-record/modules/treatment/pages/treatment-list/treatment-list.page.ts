/*
 * Lists the treatment plans of a record, fetched by the record's user id, and words the period of
 * each treatment. Viewing and editing open pages of their own by the routes given here.
 */
import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { deleteTreatment } from '@shared/health-record/delete-treatment';
import { doseText, frequencyText } from '@shared/health-record/dosing';
import { type TreatmentItem, TreatmentServerApis } from '@shared/health-record/server/treatment.server';
import { pagedList } from '@shared/lists/paged-list';
import { EntryListPage } from '../../../../entry-pages/entry-list.page';
import { isDrug } from '../../treatment-plan';

/** The treatment plans of a record. */
@Component({
  selector: 'treatment-list-page',
  imports: [AppSharedModule],
  templateUrl: './treatment-list.page.html',
  styleUrl: '../../treatment-rows.css',
})
export class TreatmentListPage extends EntryListPage {
  readonly serverApis = inject(TreatmentServerApis);
  protected readonly deleteEntry = deleteTreatment();

  protected readonly detailPage = 'health-record/treatment/treatment-detail';
  protected readonly updatePage = 'health-record/treatment/treatment-update';
  readonly entries = pagedList(() => this.serverApis.getTreatmentList(this.healthRecordUserId), {
    end: 'first page',
    ...this.access,
  });

  /**
   * A template reaches the members of its component, not the imports of this module, so these
   * functions are set on the class.
   */
  readonly isDrug = isDrug;
  readonly doseText = doseText;
  readonly frequencyText = frequencyText;

  periodText({ startTimeStr, endTimeStr }: TreatmentItem): string {
    // A missing end and an empty one both count as open. From 2026-01-01 to 2026-02-01 reads
    // "2026-01-01 - 2026-02-01"; without the end, the plan is called current.
    return endTimeStr ? `${startTimeStr} - ${endTimeStr}` : `当前方案( 起始于${startTimeStr} )`;
  }
}
