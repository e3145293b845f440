/*
 * Shows the banks it was given, without asking the server, and returns the one that is tapped.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { BankMatch } from '../../finance';

/** Chooses the bank of a card whose number fits several. */
@Component({
  selector: 'bank-select-page',
  imports: [AppSharedModule],
  templateUrl: './bank-select.page.html',
})
export class BankSelectPage {
  private readonly appNavCtrl = inject(AppNavController);

  readonly bankList = this.appNavCtrl.getParams<'finance/bank-select'>()!.bankList;

  bankSelected(bankCard: BankMatch): void {
    // The key must be the one the opener reads; leaving by the back button gives no bank.
    this.appNavCtrl.pop({ bankCard });
  }
}
