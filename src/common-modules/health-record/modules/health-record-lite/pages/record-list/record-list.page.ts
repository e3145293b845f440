/*
 * Lists the records of the one type that the page was opened with, page by page. The type and
 * title are read once from the parameters, and the list is loaded on each entry.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { forgetWhenEntrySaved } from '@shared/health-record/entry-saved';
import { RecordPage } from '../../../../record.page';
import { RecordDayComponent } from '../../components/record-day/record-day.component';
import { LiteServerApis, type RecordType } from '../../lite.server';

/** All records of one type. */
@Component({
  selector: 'record-list-page',
  imports: [AppSharedModule, RecordDayComponent],
  templateUrl: './record-list.page.html',
})
export class RecordListPage extends RecordPage<{ fileType: RecordType; title: string }> implements ViewWillEnter {
  readonly liteServerApis = inject(LiteServerApis);

  /**
   * An empty title falls back as well as a missing one.
   */
  readonly title = this.params.title || '档案列表';
  /**
   * The assertion rests on the route's guard, which asks for `fileType`; the title has no guard
   * and so needs its fallback.
   */
  readonly fileType = this.params.fileType!;
  readonly recordList = pagedList((page) => this.liteServerApis.recordFilesMore({ fileType: this.fileType, ...page }), {
    end: 'never',
  });

  constructor() {
    super();
    forgetWhenEntrySaved(() => this.recordList);
  }

  ionViewWillEnter(): void {
    void this.recordList.refresh();
  }
}
