/*
 * Shows the bound cards with their banks' pictures and passes wishes to add or delete on to the
 * parent, which owns the list.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { CardLastFourPipe } from '../../card-last-four.pipe';
import type { BankCard } from '../../finance';

/** The bound cards. Whoever shows them adds and deletes. */
@Component({
  selector: 'bank-card-management-component',
  imports: [AppSharedModule, CardLastFourPipe],
  templateUrl: './bank-card-management.component.html',
  styleUrl: './bank-card-management.component.css',
})
export class BankCardManagementComponent {
  @Input({ required: true }) bankCardList: readonly BankCard[] = [];
  @Output() readonly addBankCard = new EventEmitter<void>();
  /**
   * Carries the whole card; the list here stays unchanged until the parent passes a new one.
   */
  @Output() readonly deleteBankCard = new EventEmitter<BankCard>();

  /** Empty for a card of no known bank. */
  getBankCardPicSrc({ bankId }: BankCard, variant: 'Bg' | '' = ''): string {
    // Bank 3 gives "assets/icon/my/bank-3.png", or "assets/icon/my/bankBg-3.png" with the variant
    // "Bg".
    return bankId ? `assets/icon/my/bank${variant}-${bankId}.png` : '';
  }
}
