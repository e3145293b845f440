/*
 * Shows one stored treatment plan for reading, with the plan fetched by the page's id. Each card
 * opens with the period and closes with the remark; what stands between depends on whether the
 * item is a drug.
 */
import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { type TreatmentPlan, TreatmentServerApis } from '@shared/health-record/server/treatment.server';
import type { Facts } from '@shared/lists/fact-list.component';
import { loaded } from '@shared/loading/loaded';
import { EntryDetailPage } from '../../../../entry-pages/entry-detail.page';
import { medicineFacts, periodFacts, remarkFact } from '../../item-facts';
import { isDrug } from '../../treatment-plan';

/** A treatment plan, one card a treatment. */
@Component({
  selector: 'treatment-detail-page',
  imports: [AppSharedModule],
  templateUrl: '../../../../entry-pages/entry-detail.page.html',
})
export class TreatmentDetailPage extends EntryDetailPage<TreatmentPlan> {
  readonly serverApis = inject(TreatmentServerApis);

  readonly title = '普通治疗';
  protected readonly updatePage = 'health-record/treatment/treatment-update';
  readonly entry = loaded(() => this.serverApis.getTreatmentDetail(this.id), this.access);

  protected cardsOf({ recTreatmentList }: TreatmentPlan): Facts[] {
    // A drug shows its content and then name, frequency and doses. Any other item shows its
    // content alone under a label of its own, as it has no dose to tell. A plan without a list
    // gives no cards.
    return (recTreatmentList ?? []).map((item) => [
      ...periodFacts(item),
      ...(isDrug(item)
        ? [['药物治疗内容：', item.content] as const, ...medicineFacts(item)]
        : [['非药物治疗内容：', item.content] as const]),
      ...remarkFact(item),
    ]);
  }
}
