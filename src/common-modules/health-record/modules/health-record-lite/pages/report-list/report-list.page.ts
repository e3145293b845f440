import { Component, type OnInit, inject } from '@angular/core';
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
export class ReportListPage extends RecordPage implements OnInit {
  readonly liteServerApis = inject(LiteServerApis);

  // A page holds ten reports, which are fewer days.
  readonly reportList = pagedList((page) => this.liteServerApis.examFiles(page), {
    end: 'empty page',
  });

  ngOnInit(): void {
    void this.reportList.refresh();
  }
}
