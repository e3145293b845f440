/*
 * Lets the user pick one index, by browsing the report templates or by searching them, and pops
 * with its name and id. Entering the page loads the templates; the first to arrive is selected,
 * which loads its indexes. `indexes` depends on `selected`, and `showIndexes` keeps the two in
 * step.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import documentText from '@icons/document-text-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type ReportTreeNode, ReportProvider } from '@shared/health-record/server/report.server';
import { findTemplates, foundIndexName, isTemplate } from '@shared/health-record/template-search';
import { pagedList } from '@shared/lists/paged-list';
import { TwoLevelListComponent } from '@shared/lists/two-level-list.component';
import { loaded } from '@shared/loading/loaded';
import { map, tap } from 'rxjs';
import type { ChosenIndex } from '../reminder-pages/reminder.page';

/** Chooses an index to measure from the report templates, or by a search. Answers with a `ChosenIndex`. */
@Component({
  selector: 'indicator-detection-index-tree-page',
  imports: [AppSharedModule, TwoLevelListComponent],
  templateUrl: './indicator-detection-index-tree.page.html',
})
export class IndicatorDetectionIndexTreePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly reportProvider = inject(ReportProvider);

  readonly documentText = documentText;
  readonly foundIndexName = foundIndexName;

  /**
   * A reply without a tree becomes an empty list; then there is no first template, and no indexes
   * are requested.
   */
  readonly templates = loaded(() =>
    this.reportProvider.getNewReportTree(1).pipe(
      map(({ data }) => (data?.tree ?? []).filter(isTemplate)),
      tap(([first]) => first && this.showIndexes(first)),
    ),
  );
  selected?: ReportTreeNode;
  /**
   * `selected` is read on each refresh, not when this field is set up. The `!` holds because
   * `showIndexes` assigns it before refreshing.
   */
  readonly indexes = loaded(() =>
    this.reportProvider
      .getBasIndexListByReport(String(this.selected!.reportId))
      .pipe(map(({ data }) => data?.reportArray?.[0]?.indexArray ?? [])),
  );

  searchText = '';
  /**
   * The page number goes unused: a search brings its whole result at once. Before the templates
   * are there, it is given an empty list of them.
   */
  readonly found = pagedList(
    (_page, query: string) =>
      findTemplates(this.templates.value ?? [], query, (text) => this.reportProvider.searchReport(text)),
    { query: '', end: 'first page' },
  );

  ionViewWillEnter(): void {
    // Ionic calls this on every return to the page, too. Templates that are already there are
    // kept, and with them the user's selection.
    if (!this.templates.value) void this.templates.refresh();
  }

  showIndexes(template: ReportTreeNode): void {
    this.selected = template;
    this.indexes.forget();
    void this.indexes.refresh();
  }

  search(text: string): void {
    // Input of blanks alone trims to '' and starts no search.
    this.searchText = text.trim();
    if (this.searchText) void this.found.search(this.searchText);
  }

  /** Templates that are still to be filled hold an index without an id. */
  choose({ indexId, indexName = '' }: { indexId: Id; indexName?: string }): void {
    // `Number` lets 0 and '0' count alike, in whichever form the id arrives. Such an index gets a
    // message, and the page stays open.
    if (Number(indexId) === 0) void this.toastUtils.showToast('该报告单模板数据正在完善中，敬请期待');
    else this.appNavCtrl.pop({ targetName: indexName, targetId: indexId } satisfies ChosenIndex);
  }

  refuseReport(): void {
    void this.toastUtils.showToast('暂不支持选择报告单');
  }
}
