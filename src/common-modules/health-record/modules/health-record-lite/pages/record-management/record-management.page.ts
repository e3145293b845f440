/*
 * Shows either reports or records, as `switchName` says, and leads to the longer list of each.
 * Entering the page and changing the segment take the same path: the list in view is loaded and
 * the other is left alone.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { forgetWhenEntrySaved } from '@shared/health-record/entry-saved';
import { RecordPage } from '../../../../record.page';
import { RecordDayComponent } from '../../components/record-day/record-day.component';
import { LiteServerApis, type RecordType } from '../../lite.server';
import { recordTypeLook } from '../../record-types';

/** The newest reports, and the newest records of each type. */
@Component({
  selector: 'record-management-page',
  imports: [AppSharedModule, RecordDayComponent],
  templateUrl: './record-management.page.html',
})
export class RecordManagementPage extends RecordPage implements ViewWillEnter {
  readonly liteServerApis = inject(LiteServerApis);

  readonly recordTypeLook = recordTypeLook;
  switchName: 'report' | 'record' = 'report';
  /**
   * Both lists stop after one page here; the longer ones have pages of their own.
   */
  readonly reportList = pagedList((page) => this.liteServerApis.examFiles(page), {
    end: 'first page',
  });
  readonly recordList = pagedList(() => this.liteServerApis.recordFiles(), {
    end: 'first page',
  });

  constructor() {
    super();
    forgetWhenEntrySaved(() => this.recordList);
  }

  ionViewWillEnter(): void {
    this.segmentChanged();
  }

  /**
   * Reads `switchName`, which must already hold the new choice when this is called. A list that
   * was never shown is never requested.
   */
  segmentChanged(): void {
    void (this.switchName === 'report' ? this.reportList : this.recordList).refresh();
  }

  routeReportMoreList() {
    return this.openRecordPage('health-record/health-record-lite/report-list');
  }

  /**
   * The type's look supplies the heading of the next page: type "6" opens it as 手术信息, and a type
   * the app does not know as 其他记录.
   */
  routeRecordMoreList(fileType: RecordType) {
    const { name: title } = recordTypeLook(fileType);
    return this.openRecordPage('health-record/health-record-lite/record-list', { fileType, title });
  }
}
