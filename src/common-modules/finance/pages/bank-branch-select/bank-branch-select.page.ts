/*
 * Lists the branches of one bank in one city and lets the user narrow them by name. The ids
 * gathered on the pages before come as params and go into every query. A choice skips the pages
 * between and lands on the card form.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { DirectoryListComponent } from '../../components/directory-list/directory-list.component';
import type { BranchDirectoryItem } from '../../finance';
import { FinanceServerApis } from '../../finance.server';

/** Ends the way over province and city: the page that has asked for a branch gets it. */
@Component({
  selector: 'bank-branch-select-page',
  imports: [AppSharedModule, DirectoryListComponent],
  template: `
    <ion-header>
      <ion-toolbar class="toolbar-searchbar">
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
        <h1 class="for-readers">选择支行</h1>
        <search-field placeholder="搜索支行名称" wait="1500" (searched)="bankBranchList.search($event)" />
      </ion-toolbar>
    </ion-header>
    <ion-content>
      <directory-list [list]="bankBranchList" empty="无数据" (choose)="branchSelect($event)" />
    </ion-content>
  `,
})
export class BankBranchSelectPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(FinanceServerApis);

  private readonly params = this.appNavCtrl.getParams<'finance/bank-branch-select'>()!;
  /**
   * The page number is ignored, because the server call asks for page 1 with up to 1000 rows; the
   * list therefore ends with its first page. The empty query makes the first load ask for all
   * branches.
   */
  readonly bankBranchList = pagedList(
    (_page, keyword: string) => this.serverApis.getBankBranchListPage(this.params, keyword),
    { query: '', end: 'first page' },
  );

  ionViewWillEnter(): void {
    void this.bankBranchList.refresh();
  }

  branchSelect({ id, name }: BranchDirectoryItem): void {
    // Goes back past city and province in one step. The id and name are what the form awaits from
    // its push of the province page.
    this.appNavCtrl.back('finance/bind-bank-card-step-two', { id, name });
  }
}
