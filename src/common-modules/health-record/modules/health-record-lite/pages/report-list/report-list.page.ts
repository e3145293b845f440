/*
 * Lists the reports of the record grouped by day, and loads them anew on each entry.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { RecordPage } from '../../../../record.page';
import { RecordDayComponent } from '../../components/record-day/record-day.component';
import { LiteServerApis } from '../../lite.server';

/** All reports of the record. */
@Component({
  selector: 'report-list-page',
  imports: [AppSharedModule, RecordDayComponent],
  templateUrl: './report-list.page.html',
})
export class LiteReportListPage extends RecordPage implements ViewWillEnter {
  readonly liteServerApis = inject(LiteServerApis);

  /**
   * Takes the same request as the management page, but goes on past the first page, so the page
   * parameters have to be passed through.
   */
  readonly reportList = pagedList((page) => this.liteServerApis.examFiles(page), {
    end: 'never',
  });

  ionViewWillEnter(): void {
    void this.reportList.refresh();
  }
}
