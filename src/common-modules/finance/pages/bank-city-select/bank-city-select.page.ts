/*
 * The middle step to a branch: lists the cities of the province that was chosen before, and passes
 * the bank, the province and the chosen city on to the branch page.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { DirectoryListComponent } from '../../components/directory-list/directory-list.component';
import type { BranchDirectoryItem } from '../../finance';
import { FinanceServerApis } from '../../finance.server';

@Component({
  selector: 'bank-city-select-page',
  imports: [AppSharedModule, DirectoryListComponent],
  template: `
    <ion-header class="long-title" heading="选择支行所在城市" />
    <ion-content><directory-list [list]="cityList" (choose)="citySelect($event)" /></ion-content>
  `,
})
export class BankCitySelectPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(FinanceServerApis);

  private readonly params = this.appNavCtrl.getParams<'finance/bank-city-select'>()!;
  /**
   * The cities depend on the province alone; the bank's id is only carried along.
   */
  readonly cityList = pagedList(() => this.serverApis.getCityList(this.params.provinceId), { end: 'first page' });

  ionViewWillEnter(): void {
    void this.cityList.refresh();
  }

  citySelect({ id: cityId }: BranchDirectoryItem) {
    // Nothing is answered from here. The params are copied with the city added, since the branch
    // page's guard asks for all three ids.
    return this.appNavCtrl.push('finance/bank-branch-select', { ...this.params, cityId });
  }
}
