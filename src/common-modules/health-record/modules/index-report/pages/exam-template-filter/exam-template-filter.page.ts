import { Component } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import {
  TemplateIndexTreeComponent,
  type TemplateNode,
} from '@shared/components/template-index-tree/template-index-tree.component';
import { templateTree } from '@shared/components/template-index-tree/template-tree';
import { pagedList } from '@shared/lists/paged-list';
import { loaded } from '@shared/loading/loaded';
import { map, of } from 'rxjs';
import type { ExamTemplateTreeNode } from '../../index-report.server';
import { NewReportPage } from '../../new-report.page';
import { type ExamTemplateSearchResult, indexNames, searchResults, templatesNamed } from './exam-template-search';

/** So many templates with a fitting name are choice enough. */
const enough = 8;

/** The kinds of lab sheets that can be entered by hand, to find in their tree or by name. */
@Component({
  selector: 'exam-template-filter-page',
  imports: [AppSharedModule, TemplateIndexTreeComponent],
  templateUrl: './exam-template-filter.page.html',
})
export class ExamTemplateFilterPage extends NewReportPage implements ViewWillEnter {
  readonly indexNames = indexNames;

  /** All nodes, which the search goes through, and the roots of the tree that they make. */
  readonly examTemplates = loaded(() =>
    this.indexReportServerApis
      .getExamTemplateTreeList()
      .pipe(map((list) => ({ list, rootList: this.formatTreeNodes(list) }))),
  );

  queryStr = '';
  readonly filteredExamTemplateList = pagedList((_page, query: string) => this.find(query), {
    query: '',
    end: 'first page',
  });

  ionViewWillEnter(): void {
    if (!this.examTemplates.value) void this.examTemplates.refresh();
  }

  search(text: string): void {
    this.queryStr = text;
    const query = text.trim();
    if (query) void this.filteredExamTemplateList.search(query);
  }

  categorySelect({ reportId = 0 }: TemplateNode) {
    return this.createReport(reportId);
  }

  /** Categories, groups and templates, each in the order of their ids. */
  formatTreeNodes(nodes: ExamTemplateTreeNode[]): TemplateNode[] {
    const sorted = [...nodes].sort((one, other) => one.id - other.id);
    return templateTree(
      sorted.map(({ examTemplateId: reportId, examName: reportName, ...node }) => ({ ...node, reportId, reportName })),
    );
  }

  private find(query: string) {
    const named = templatesNamed(this.examTemplates.value?.list ?? [], query);
    if (named.length >= enough) return of<ExamTemplateSearchResult[]>(searchResults(named));
    return this.indexReportServerApis.searchExamTemplate(query).pipe(map((hits) => searchResults(named, hits)));
  }
}
