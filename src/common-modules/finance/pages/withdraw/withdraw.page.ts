/*
 * Lets a doctor enter a sum, a bank card and a verification code, checks them and sends a
 * withdrawal. The balance comes from shared user state, while the limits are checked in cents and
 * the sum is shown and sent in yuan. Entering the page renews the balance and the configuration,
 * and picks a default card if none is set. An accepted withdrawal closes the page; otherwise it
 * stays open with its entries and loads the figures again.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { type UserDetailInfo, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { orderInDoubt } from '@core/overlays/order-in-doubt';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { toCents, toYuan } from '@core/payment/money';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { loaded } from '@shared/loading/loaded';
import { type Observable, concatMap, map, tap } from 'rxjs';
import { CardLastFourPipe } from '../../card-last-four.pipe';
import { VerificationCodeRowComponent } from '../../components/verification-code-row/verification-code-row.component';
import type { BankCard, WithdrawalForm } from '../../finance';
import { FinanceServerApis } from '../../finance.server';

/** Cents. */
const LEAST = 100;
/**
 * Both limits are themselves allowed: 100 cents are the 1 yuan and 500,000 cents the 5000 yuan
 * that the messages in withdraw spell out, so a changed limit needs a changed message.
 */
const MOST = 500_000;

/** Sends what a doctor has earned to a bank card. */
@Component({
  selector: 'withdraw-page',
  imports: [AppSharedModule, CardLastFourPipe, VerificationCodeRowComponent],
  templateUrl: './withdraw.page.html',
  styleUrl: './withdraw.page.css',
})
export class WithdrawPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(FinanceServerApis);
  private readonly stateService = inject(StateService);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly toastUtils = inject(ToastUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly untilClosed = untilClosed();
  readonly withdrawal = orderInDoubt('withdrawal');
  /**
   * Takes the withdrawal field as its argument. Fields are initialised from top to bottom, so that
   * one has to stand above.
   */
  private readonly underLoading = underLoading(this.withdrawal);

  accountStatistics: UserDetailInfo = {};
  /**
   * A reply without a configuration becomes an empty record, so readers find missing properties
   * rather than null.
   */
  readonly withdrawalConfig = loaded(() => this.serverApis.applyWithdrawalConfig().pipe(map((config) => config ?? {})));
  bankCard?: BankCard;
  /** Yuan. */
  money: number | string | null = null;
  verificationCode = '';

  constructor() {
    this.stateService
      .subscribeState(userDetailInfoState.stateName)
      .pipe(takeUntilDestroyed())
      .subscribe((statistics) => (this.accountStatistics = statistics));
  }

  ionViewWillEnter(): void {
    this.load();
    // Asked for only while no card is set, so coming back from the card selection keeps the card
    // chosen there.
    if (!this.bankCard) void this.getMyBankCards();
  }

  get canWithdraw(): boolean {
    // Null counts as 0 and text that is no number as NaN, so neither a missing nor an unreadable
    // sum passes. The limits are left to withdraw.
    return !!this.bankCard && !!Number(this.money) && !!Number(this.verificationCode);
  }

  /** Yuan. */
  get withdrawableTotal(): number {
    // Goes through cents and back, the same conversion that withdraw applies to the entered sum,
    // so the value that all() fills in is comparable there.
    return toYuan(toCents(this.accountStatistics.withdrawableTotal));
  }

  async getMyBankCards(): Promise<void> {
    const cards = await this.untilClosed(this.serverApis.myBankCard());
    // Assigns only if there is still no card: the user may have chosen one while the request was
    // under way. An empty list leaves it unset, and the next entry asks again.
    this.bankCard ??= cards?.[0];
  }

  async selectBankCard(): Promise<void> {
    const chosen = { bankCardId: this.bankCard?.bankCardId };
    const { result } = await this.appNavCtrl.push('finance/bank-card-select', chosen);
    // The result may come without a card, and then the former one stays.
    this.bankCard = (await result)?.bankCard ?? this.bankCard;
  }

  all(): void {
    this.money = this.withdrawableTotal;
  }

  /** Says what has become of a withdrawal without an answer. */
  accountDetail() {
    return this.appNavCtrl.push('finance/account-detail');
  }

  async withdraw(): Promise<void> {
    const cents = toCents(this.money);
    // The last check converts to cents and back: 12.5 gives 1250 and again 12.5, but 12.345 has no
    // whole number of cents and comes back as a different number.
    const isPossible = this.formChecks.pass([
      [cents <= MOST, '提现金额不能高于￥5000'],
      [cents >= LEAST, '提现金额不能低于过￥1'],
      [cents <= toCents(this.withdrawableTotal), '提现金额不能高于可提现金额'],
      [toYuan(cents) === Number(this.money), '提现金额最多保留两位小数'],
    ]);
    if (!isPossible) return;
    const code = this.verificationCode.trim();
    // Needs a chosen card with a number; canWithdraw tests that there is a card.
    const form: WithdrawalForm = {
      bankCardNumber: this.bankCard!.cardNumber!,
      money: toYuan(cents),
      // As a number, 012345 would leave as 12345.
      verificationCode: code.startsWith('0') ? code : Number(code),
    };
    if (await this.underLoading(() => this.send(form))) this.appNavCtrl.pop();
    else this.load();
  }

  /** Patients pay, and another phone may withdraw, while this page is open. */
  private load(): void {
    void this.loginStateProvider.initUserDetailInfo();
    void this.withdrawalConfig.refresh();
  }

  private send(form: WithdrawalForm): Observable<unknown> {
    // The message appears first, then the user's details are renewed, and only then does the
    // outcome go on. The page therefore closes after the renewal, not before it.
    return this.serverApis.applyWithdrawal(form).pipe(
      // Told also to a user who has left the page: the money is on its way.
      tap(({ message }) => void this.toastUtils.showToast(message || '提现申请已提交')),
      concatMap(async (outcome) => {
        await this.loginStateProvider.initUserDetailInfo();
        return outcome;
      }),
    );
  }
}
