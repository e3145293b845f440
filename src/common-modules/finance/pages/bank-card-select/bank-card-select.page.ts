/*
 * Loads the user's cards on every entry, marks the one that was in use and hands the chosen one
 * back to the page that opened this.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { CardLastFourPipe } from '../../card-last-four.pipe';
import type { BankCard } from '../../finance';
import { FinanceServerApis } from '../../finance.server';

/** Chooses one of the user's bank cards. */
@Component({
  selector: 'bank-card-select-page',
  imports: [AppSharedModule, CardLastFourPipe],
  templateUrl: './bank-card-select.page.html',
})
export class BankCardSelectPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(FinanceServerApis);

  /**
   * The id is optional and no guard asks for it: without one, no card is marked.
   */
  private readonly activeBankCardId = this.appNavCtrl.getParams<'finance/bank-card-select'>()?.bankCardId;
  readonly bankCards = pagedList(() => this.serverApis.myBankCard(), { end: 'first page' });

  ionViewWillEnter(): void {
    // Loaded on entering, not once, so that a card bound from here is in the list on return.
    void this.bankCards.refresh();
  }

  isActive({ bankCardId }: BankCard): boolean {
    // Compared as text, so that 5 and "5" are the same card.
    return String(bankCardId) === String(this.activeBankCardId);
  }

  addBankCard() {
    return this.appNavCtrl.push('finance/bind-bank-card-step-one');
  }

  bankCardSelected(bankCard: BankCard): void {
    this.appNavCtrl.pop({ bankCard });
  }
}
