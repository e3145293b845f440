/*
 * Shows one stored immunization program for reading. The plan is fetched by the page's id, and
 * each item of its treatment list becomes a card: first the period, then the medicine, then the
 * remark. Items are laid out as medicines without a look at their type.
 */
import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { type TreatmentPlan, TreatmentServerApis } from '@shared/health-record/server/treatment.server';
import type { Facts } from '@shared/lists/fact-list.component';
import { loaded } from '@shared/loading/loaded';
import { EntryDetailPage } from '../../../../entry-pages/entry-detail.page';
import { medicineFacts, periodFacts, remarkFact } from '../../item-facts';

/** An immunization program, one card a medicine. */
@Component({
  selector: 'immunization-program-detail-page',
  imports: [AppSharedModule],
  templateUrl: '../../../../entry-pages/entry-detail.page.html',
})
export class ImmunizationProgramDetailPage extends EntryDetailPage<TreatmentPlan> {
  readonly serverApis = inject(TreatmentServerApis);

  readonly title = '免疫方案';
  override readonly loadingText = '载入中...';
  protected readonly updatePage = 'health-record/treatment/immunization-program-update';
  readonly entry = loaded(() => this.serverApis.getTreatmentDetail(this.id), this.access);

  protected cardsOf({ recTreatmentList }: TreatmentPlan): Facts[] {
    // A plan without a list gives no cards. An open end or an empty remark leaves an empty entry
    // among the facts.
    return (recTreatmentList ?? []).map((item) => [...periodFacts(item), ...medicineFacts(item), ...remarkFact(item)]);
  }
}
