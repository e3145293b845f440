/*
 * Completes the card begun on the step before and sends it to the server. Bank and branch are
 * chosen on other pages, whose answers are written into one object, which is also what is sent.
 * The bank must come first, since the branches are looked up by its id. A new bank therefore
 * clears the branch.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { VerificationCodeRowComponent } from '../../components/verification-code-row/verification-code-row.component';
import { FinanceServerApis } from '../../finance.server';

/** Binds a card, once its bank and branch are known and the user has typed the code. */
@Component({
  selector: 'bind-bank-card-step-two-page',
  imports: [AppSharedModule, VerificationCodeRowComponent],
  templateUrl: './bind-bank-card-step-two.page.html',
  styleUrl: './bind-bank-card-step-two.page.css',
})
export class BindBankCardStepTwoPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(FinanceServerApis);
  private readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'finance/bind-bank-card-step-two'>()!;
  /**
   * A copy, so that what is chosen here does not change the object in the params.
   */
  readonly bankData = { ...this.params.bankData };
  /** The banks that the number fits, unless it is just one. */
  readonly bankList = this.params.list;
  bankBranchName = '';

  get isValid(): boolean {
    const { verificationCode, bankId, bankBranchId } = this.bankData;
    return !!verificationCode && !!bankId && !!bankBranchId;
  }

  async selectBank(): Promise<void> {
    const { bankList } = this;
    const { result } = await this.appNavCtrl.push('finance/bank-select', { bankList });
    const chosen = (await result)?.bankCard;
    // Leaving without a choice changes nothing, and choosing the same bank again keeps its branch.
    // With bank 3 and branch 31, only another bank, such as 4, goes on to the clearing below.
    if (!chosen || chosen.bankId === this.bankData.bankId) return;
    const { bankId, bankName } = chosen;
    // The branch is another bank's.
    Object.assign(this.bankData, { bankId, bankName, bankBranchId: undefined });
    // The name is kept apart from the card and must be cleared with the id, or the page would go
    // on showing the old branch.
    this.bankBranchName = '';
  }

  async selectBankBranch(): Promise<void> {
    const { bankId } = this.bankData;
    const { result } = await this.appNavCtrl.push('finance/bank-province-select', { bankId });
    // The answer comes from the branch page, after province and city; it is empty when the user
    // turns back.
    const branch = await result;
    if (!branch) return;
    this.bankData.bankBranchId = branch.id;
    this.bankBranchName = branch.name;
  }

  showSafety() {
    const message = '卡号加密传输，只用于您的提现，不会保存在手机里。每次提现都要用短信验证码确认。';
    return this.alertUtils.showAlert({ header: '安全保障', message });
  }

  async bind(): Promise<void> {
    const bound = await this.underLoading(() => this.serverApis.bind(this.bankData), { success: '添加成功' });
    // Two pages back leaves step one behind as well. After a refusal the form stays open with its
    // entries.
    if (bound) this.appNavCtrl.backPages(2);
  }
}
