/*
 * Lets the user pick a lab template from a tree or from search results, then opens the form for a
 * new report. The tree nodes are loaded once on entering, and the same list serves the search by
 * name, which also gets a way to ask the server for indexes. Both ways of choosing end in
 * `createReport` of the base page.
 */
import { Component } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import {
  TemplateIndexTreeComponent,
  type TemplateNode,
} from '@shared/components/template-index-tree/template-index-tree.component';
import { templateTree } from '@shared/components/template-index-tree/template-tree';
import { findTemplates, foundIndexName } from '@shared/health-record/template-search';
import { pagedList } from '@shared/lists/paged-list';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import type { ExamTemplateTreeNode } from '../../index-report.server';
import { NewReportPage } from '../../new-report.page';

/** The kinds of lab sheets that can be entered by hand, to find in their tree or by name. */
@Component({
  selector: 'exam-template-filter-page',
  imports: [AppSharedModule, TemplateIndexTreeComponent],
  templateUrl: './exam-template-filter.page.html',
})
export class ExamTemplateFilterPage extends NewReportPage implements ViewWillEnter {
  readonly foundIndexName = foundIndexName;

  /** All nodes, which the search goes through, and the roots of the tree that they make. */
  readonly examTemplates = loaded(() =>
    this.indexReportServerApis.getExamTemplateTreeList().pipe(
      map((nodes) => nodes.map(templateNode).sort((one, other) => one.id - other.id)),
      map((list) => ({ list, rootList: templateTree(list) })),
    ),
  );

  queryStr = '';
  /**
   * The rows come in one piece, so the first page ends the list.
   */
  readonly filteredExamTemplateList = pagedList((_page, query: string) => this.find(query), {
    query: '',
    end: 'first page',
  });

  /**
   * Keeps a tree that is already loaded when the user returns.
   */
  ionViewWillEnter(): void {
    if (!this.examTemplates.value) void this.examTemplates.refresh();
  }

  /**
   * `queryStr` keeps the text as typed, while the search gets it trimmed. A blank text sends
   * nothing and leaves the rows of the last search in place.
   */
  search(text: string): void {
    this.queryStr = text;
    const query = text.trim();
    if (query) void this.filteredExamTemplateList.search(query);
  }

  /**
   * A node without a `reportId` counts as 0, for which `createReport` shows a message instead of
   * opening the form.
   */
  categorySelect({ reportId = 0 }: TemplateNode) {
    return this.createReport(reportId);
  }

  private find(query: string) {
    const searchIndexes = (text: string) => this.indexReportServerApis.searchExamTemplate(text);
    return findTemplates(this.examTemplates.value?.list ?? [], query, searchIndexes);
  }
}

/**
 * Turns the names back into those that the shared tree and search use.
 */
const templateNode = ({ examTemplateId, examName, ...node }: ExamTemplateTreeNode): TemplateNode => ({
  ...node,
  reportId: examTemplateId,
  reportName: examName,
});
