/*
 * Shows one disease of a relative as a single card. The base class supplies the id and the access,
 * and its template does the showing; this class brings the request and the facts.
 */
import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import {
  type FamilyDiseaseHistory,
  MedicalHistoryServerApis,
} from '@shared/health-record/server/medical-history.server';
import type { Facts } from '@shared/lists/fact-list.component';
import { loaded } from '@shared/loading/loaded';
import { EntryDetailPage } from '../../../../entry-pages/entry-detail.page';

/** A disease of a relative. */
@Component({
  selector: 'family-disease-history-detail-page',
  imports: [AppSharedModule],
  templateUrl: '../../../../entry-pages/entry-detail.page.html',
})
export class FamilyDiseaseHistoryDetailPage extends EntryDetailPage<FamilyDiseaseHistory> {
  private readonly server = inject(MedicalHistoryServerApis);

  readonly title = '家族病史';
  protected readonly updatePage = 'health-record/medical-history/family-disease-history-update';
  /**
   * The id is read inside the function, when the request is made, whereas the access is handed
   * over at once.
   */
  readonly entry = loaded(() => this.server.getFamilyDiseaseHistoryDetail(this.id), this.access);

  /**
   * A remark gets its row only if there is one; the other three rows stay even when empty.
   */
  protected cardsOf({ content, examDateStr, familyRelation, remark }: FamilyDiseaseHistory): Facts[] {
    return [
      [['内容：', content], ['检查时间：', examDateStr], ['家族关系：', familyRelation], remark && ['备注：', remark]],
    ];
  }
}
