/*
 * Lists the provinces for one bank and opens the city page with the chosen one. It gives no answer
 * of its own: the branch page, two steps on, goes straight back to the form with the branch.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { DirectoryListComponent } from '../../components/directory-list/directory-list.component';
import type { BranchDirectoryItem } from '../../finance';
import { FinanceServerApis } from '../../finance.server';

/** The first of three pages on the way to a bank's branch, which whoever opened this one gets as its answer. */
@Component({
  selector: 'bank-province-select-page',
  imports: [AppSharedModule, DirectoryListComponent],
  template: `
    <ion-header class="long-title" heading="选择支行所在地区" />
    <ion-content><directory-list [list]="provinceList" (choose)="provinceSelect($event)" /></ion-content>
  `,
})
export class BankProvinceSelectPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(FinanceServerApis);

  /**
   * Read without a check, because the route's guard asks for the bank's id.
   */
  private readonly bankId = this.appNavCtrl.getParams<'finance/bank-province-select'>()!.bankId;
  readonly provinceList = pagedList(() => this.serverApis.getProvinceList(this.bankId), { end: 'first page' });

  ionViewWillEnter(): void {
    void this.provinceList.refresh();
  }

  provinceSelect({ id: provinceId }: BranchDirectoryItem) {
    // The bank goes along with the province, as the query for branches at the end needs both.
    return this.appNavCtrl.push('finance/bank-city-select', { provinceId, bankId: this.bankId });
  }
}
