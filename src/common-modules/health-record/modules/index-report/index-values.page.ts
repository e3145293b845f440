/*
 * Opens the index-detail page for an index value that the user picks, as a chart or as a table.
 * Both ways go through one private method, so the route and its parameters are set in one place.
 */
import { Directive, inject } from '@angular/core';
import type { IndexValue } from '@shared/health-record/server/index-value';
import { RecordPage } from '../../record.page';
import { IndexReportServerApis } from './index-report.server';
import { PageMode } from './page-mode';

/** A page that shows index values, each of which leads to all values of its index. */
@Directive()
export abstract class IndexValuesPage<Params extends object = object> extends RecordPage<Params> {
  readonly indexReportServerApis = inject(IndexReportServerApis);

  viewIndexChart({ indexId }: IndexValue) {
    return this.navToIndexDetail(String(indexId), PageMode.Chart);
  }

  viewIndexDataGrid({ indexId }: IndexValue) {
    return this.navToIndexDetail(String(indexId), PageMode.DataGrid);
  }

  /**
   * `indexIds` can carry several ids joined by ","; the callers here pass a single one.
   */
  private navToIndexDetail(indexIds: string, pageMode: PageMode) {
    return this.openRecordPage('health-record/index-report/index-detail', { indexIds, pageMode });
  }
}
