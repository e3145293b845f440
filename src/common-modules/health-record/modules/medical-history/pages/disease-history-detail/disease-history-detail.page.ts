/*
 * Shows one disease as a card of labelled facts. The base class supplies the id and the access,
 * this class the request and the choice of facts, and the template is shared with the other detail
 * pages.
 */
import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { type DiseaseHistory, MedicalHistoryServerApis } from '@shared/health-record/server/medical-history.server';
import type { Facts } from '@shared/lists/fact-list.component';
import { loaded } from '@shared/loading/loaded';
import { EntryDetailPage } from '../../../../entry-pages/entry-detail.page';

/** A disease that the person has or had. */
@Component({
  selector: 'disease-history-detail-page',
  imports: [AppSharedModule],
  templateUrl: '../../../../entry-pages/entry-detail.page.html',
})
export class DiseaseHistoryDetailPage extends EntryDetailPage<DiseaseHistory> {
  private readonly server = inject(MedicalHistoryServerApis);

  readonly title = '个人病史';
  protected readonly updatePage = 'health-record/medical-history/disease-history-update';
  /**
   * Reads this.access while the page is being constructed, so the base class must have set it by
   * then.
   */
  readonly entry = loaded(() => this.server.getDiseaseHistoryDetail(this.id), this.access);

  /**
   * Without an end date a falsy value stands in place of that row; the other rows are there even
   * when empty.
   */
  protected cardsOf({ diseaseName, diseaseDesc, startDateStr, endDateStr, treatment }: DiseaseHistory): Facts[] {
    return [
      [
        ['疾病名称：', diseaseName],
        ['疾病说明：', diseaseDesc],
        ['开始时间：', startDateStr],
        endDateStr && ['结束时间：', endDateStr],
        ['治疗方式：', treatment],
      ],
    ];
  }
}
