import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { DrugInfoItem } from '@shared/conversation/conversation';

/**
 * A drug in a row of the drugstore: whether it is sold over the counter, its name, and what else the page says of it:
 *
 *     <ion-item><drug-label [drug]="drug"><p>{{ drug.companyName }}</p></drug-label></ion-item>
 */
@Component({
  selector: 'drug-label',
  imports: [AppSharedModule],
  template: `
    <img src="assets/icon/group/medicine-m.png" alt="" />
    <ion-label>
      <h3>
        @if (drug.otc === '是') {
          <span class="badge good">OTC</span>
        } @else if (drug.otc === '否') {
          <span class="badge refused">处方药</span>
        }
        {{ drug.showName }}
      </h3>
      <ng-content />
    </ion-label>
  `,
  styles: `
    :host {
      display: flex;
      gap: 12px;
      align-items: center;
      width: 100%;
      padding-block: 12px;
    }
    img {
      flex: none;
      width: 56px;
      height: 56px;
      border-radius: var(--radius-small);
    }
    ion-label {
      flex: 1;
      margin: 0;
    }
  `,
})
export class DrugLabelComponent {
  @Input({ required: true }) drug!: DrugInfoItem;
}
