import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { DrugInfoItem } from '@shared/conversation/conversation';
import { DrugLabelComponent } from '../../components/drug-label.component';
import { needsPrescription, stockOf } from '../../drugs';

/**
 * The drugs that a doctor's answer recommends, to be bought at a pharmacy nearby or online. They are the answer's own
 * records: what is ticked here is so when the user comes back to it.
 */
@Component({
  selector: 'drugstore-home-page',
  imports: [AppSharedModule, DrugLabelComponent],
  templateUrl: './drugstore-home.page.html',
  styleUrl: './drugstore-home.page.css',
})
export class DrugstoreHomePage {
  private readonly appNavCtrl = inject(AppNavController);
  readonly stockOf = stockOf;

  readonly items = this.appNavCtrl.getParams<'drugstore/drugstore-home'>()?.item?.drugInfoList ?? [];

  get shoppingList(): DrugInfoItem[] {
    return this.items.filter(({ checked }) => checked);
  }

  /** The online pharmacy has all that is ticked. */
  get hasInventory(): boolean {
    return !!this.shoppingList.length && this.shoppingList.every(stockOf);
  }

  get checkAll(): boolean {
    return this.shoppingList.length === this.items.length;
  }

  updateCheckAll(checked: boolean): void {
    for (const drug of this.items) drug.checked = checked;
  }

  offlinePurchase(): void {
    void this.appNavCtrl.push('drugstore/offline-purchase', { items: this.shoppingList });
  }

  onlinePurchase(): void {
    const orderList = this.shoppingList;
    void this.appNavCtrl.push('drugstore/online-purchase', { orderList, hasRX: orderList.some(needsPrescription) });
  }
}
