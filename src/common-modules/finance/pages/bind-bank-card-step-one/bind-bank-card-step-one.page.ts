import { Component, inject } from '@angular/core';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import type { BankData } from '../../finance';
import { FinanceServerApis } from '../../finance.server';

/** Asks which bank has issued the card that is to be bound. */
@Component({
  selector: 'bind-bank-card-step-one-page',
  imports: [AppSharedModule],
  templateUrl: './bind-bank-card-step-one.page.html',
  styles: `
    p {
      margin: var(--gap);
    }
  `,
})
export class BindBankCardStepOnePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(FinanceServerApis);
  private readonly underLoading = underLoading();
  private readonly user = inject(StateService).getState(userDetailInfoState.stateName);

  readonly name = this.user.name ?? '';
  /** As typed: many type the blanks that stand on the card. */
  typed = '';

  get cardNumber(): string {
    return this.typed.replace(/\s/g, '');
  }

  get access(): boolean {
    return this.cardNumber.length > 12;
  }

  /** Every lookup begins a card of its own: none is bound with what was chosen for another number. */
  async nextStep(): Promise<void> {
    const { name, cardNumber } = this;
    const list = await this.underLoading(() => this.serverApis.findBankByCardNumber(cardNumber), { onlyReads: true });
    if (!list) return;
    const only = list.length === 1 ? list[0] : undefined;
    const bankData: BankData = {
      name,
      phone: this.user.phone ?? '',
      cardNumber,
      bankId: only?.id,
      bankName: only?.bankName ?? '',
      verificationCode: '',
    };
    await this.appNavCtrl.push('finance/bind-bank-card-step-two', only ? { bankData } : { bankData, list });
  }
}
