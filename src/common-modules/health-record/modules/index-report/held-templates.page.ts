/*
 * Gives pages that list templates with reports their common behaviour: load on entry, open a
 * template's reports, and delete them. A subclass supplies the list itself, and may take a query
 * for it.
 */
import { Directive } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { forgetWhenEntrySaved } from '@shared/health-record/entry-saved';
import type { PagedList } from '@shared/lists/paged-list';
import { IndexValuesPage } from './index-values.page';
import type { ReportType } from './index-report.server';

interface HeldTemplate {
  examTemplateId: Id;
  examTemplateName: string;
}

/** A list of the templates that the record holds reports of. Each leads to its reports, and can be emptied. */
@Directive()
export abstract class HeldTemplatesPage<T extends HeldTemplate, Query = void>
  extends IndexValuesPage
  implements ViewWillEnter
{
  private readonly underLoading = underLoading();

  abstract readonly examTemplates: PagedList<T, Query>;

  constructor() {
    super();
    // Passes a function, not the list: the subclass sets its field only after this constructor has
    // returned, so `examTemplates` is still undefined here.
    forgetWhenEntrySaved(() => this.examTemplates);
  }

  ionViewWillEnter(): void {
    void this.examTemplates.refresh();
  }

  /**
   * The template's name becomes the title of the viewer. Without a `pageType` the key is left out
   * altogether, since spreading undefined adds nothing.
   */
  viewReports({ examTemplateId, examTemplateName: pageTitle }: T, pageType?: ReportType) {
    const params = { examTemplateId, pageTitle, ...(pageType && { pageType }) };
    return this.openRecordPage('health-record/index-report/report-viewer', params);
  }

  /** Without a question: the button shows only after a swipe. */
  async deleteReports({ examTemplateId }: T): Promise<void> {
    // Wrapped in a function so that the request is made when `underLoading` calls for it, under
    // its message.
    const deletion = () =>
      this.indexReportServerApis.deleteReportsByExamTemplateId(this.healthRecordUserId, examTemplateId);
    await this.underLoading(deletion, { message: '删除中', failure: '删除失败', onlySets: true });
  }
}
