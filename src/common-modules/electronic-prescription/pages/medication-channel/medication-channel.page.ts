/*
 * Lists what each prescribed drug costs at each of its channels, for the number of boxes
 * prescribed. The drugs come from the prescription storage when the page is built, and the
 * template asks for the prices drug by drug.
 */
import { Component, inject } from '@angular/core';
import { moneyText, toCents, toYuan } from '@core/payment/money';
import { AppSharedModule } from '@shared/app-shared.module';
import type { Facts } from '@shared/lists/fact-list.component';
import type { PrescribedDrug } from '../../prescription';
import { PrescriptionStorage } from '../../prescription-storage';

/** Where the prescribed drugs are to be had, and what they come to there. */
@Component({
  selector: 'medication-channel-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="价格和渠道" />
    <ion-content>
      @for (drug of drugs; track drug) {
        <section class="card">
          <h2 class="section-title">{{ drug.name }}</h2>
          <p class="muted">{{ drug.specification }} {{ drug.totalDosage }}盒</p>
          <fact-list [facts]="pricesOf(drug)" />
        </section>
      } @empty {
        <empty-state text="处方中还没有药品" />
      }
    </ion-content>
  `,
})
export class MedicationChannelPage {
  readonly drugs = inject(PrescriptionStorage).getStorage('drugs')?.value ?? [];

  pricesOf({ offers, totalDosage }: PrescribedDrug): Facts {
    // Multiplies in cents to keep fractions of a yuan from gathering rounding errors: 3 boxes at
    // 29.8 are 2980 * 3 = 8940 cents, shown as 89.4 yuan.
    return offers.map(({ channel, price }) => [channel, moneyText(toYuan(toCents(price) * totalDosage))]);
  }
}
