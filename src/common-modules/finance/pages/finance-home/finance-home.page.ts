/*
 * Shows the totals of the account and its bank cards, and leads to the pages for details,
 * withdrawal and binding. The totals come from the shared user details, which the page follows for
 * as long as it lives; the cards are its own list. Entering asks for both anew. Binding and
 * deleting rely on the same details for name, phone and user id.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { type UserDetailInfo, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { moneyText } from '@core/payment/money';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { confirmDelete } from '@shared/dialogs/confirm-delete';
import { loaded } from '@shared/loading/loaded';
import { BankCardManagementComponent } from '../../components/bank-card-management/bank-card-management.component';
import { FinanceRuleModalComponent } from '../../components/finance-rule-modal/finance-rule-modal.component';
import type { BankCard } from '../../finance';
import { FinanceServerApis } from '../../finance.server';

const LOADING_DESCRIPTION = '稍等，正在加载中...';

/** What a doctor has earned, and the bank cards it can go to. */
@Component({
  selector: 'finance-home-page',
  imports: [AppSharedModule, BankCardManagementComponent],
  templateUrl: './finance-home.page.html',
  styleUrl: './finance-home.page.css',
})
export class FinanceHomePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly stateService = inject(StateService);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly serverApis = inject(FinanceServerApis);
  private readonly alertUtils = inject(AlertUtils);
  private readonly modalUtils = inject(ModalUtils);
  private readonly confirmDelete = confirmDelete();

  /**
   * Empty until the first details arrive, so every reader has to cope with absent fields.
   */
  accountStatistics: UserDetailInfo = {};
  readonly bankCards = loaded(() => this.serverApis.myBankCard());

  constructor() {
    // Must be set up in the constructor: takeUntilDestroyed without an argument works only where
    // injection does. It ends the subscription with the page.
    this.stateService
      .subscribeState(userDetailInfoState.stateName)
      .pipe(takeUntilDestroyed())
      .subscribe((statistics) => (this.accountStatistics = statistics));
  }

  /** Patients may have paid since the user's details were loaded last. */
  ionViewWillEnter(): void {
    // No result is read here: the figures change when the subscription above brings new details.
    // The two requests do not wait for each other.
    void this.loginStateProvider.initUserDetailInfo();
    void this.bankCards.refresh();
  }

  /** The server sends numbers, or texts that hold one. */
  formatAmount(field: 'incomeTotal' | 'incomeTaxTotal' | 'netIncomeTotal' | 'withdrawalsTotal' | 'withdrawableTotal') {
    // The user's id tells whether the details are there. Without this check, totals still on their
    // way would read as zero.
    if (!this.accountStatistics.userId) return LOADING_DESCRIPTION;
    // A total that is absent gives an empty text and falls back to zero: "1234.5" becomes
    // ￥1,234.50, nothing at all becomes ￥0.00.
    return moneyText(this.accountStatistics[field]) || moneyText(0);
  }

  accountDetail() {
    return this.appNavCtrl.push('finance/account-detail');
  }

  widthdraw() {
    return this.appNavCtrl.push('finance/withdraw');
  }

  showRule() {
    return this.modalUtils.openDialog(FinanceRuleModalComponent);
  }

  /** A card is bound in the name of the account, and its codes go to the account's phone. */
  addBankCard(): Promise<unknown> {
    const { name, phone } = this.accountStatistics;
    if (name && phone) return this.appNavCtrl.push('finance/bind-bank-card-step-one');
    // Names one gap at a time, the phone first. A user who lacks both is told of the name only on
    // the next try.
    const message = `请先前往个人信息界面完善${phone ? '姓名' : '手机号码'}...`;
    return this.alertUtils.showAlert({ header: '提示', message });
  }

  async deleteBankCard({ bankCardId }: BankCard): Promise<void> {
    // The id is taken before the question is put, so the request keeps it even if the details
    // change meanwhile.
    const card = { bankCardId, userId: this.accountStatistics.userId };
    const texts = { header: '提示', question: '您确定要删除这张银行卡？', okText: '删除', success: '删除成功' };
    // The card leaves the list only once the server has agreed, and without loading the list
    // again. Cancelling or a refusal leaves it in place.
    if (await this.confirmDelete(() => this.serverApis.cancelBankCard(card), texts))
      this.bankCards.remove((other) => other.bankCardId === bankCardId);
  }
}
