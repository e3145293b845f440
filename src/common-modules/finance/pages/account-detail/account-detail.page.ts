/*
 * Shows two paged lists of account records, one from the doctors' endpoint and one from the
 * patients'. The role, read once when the page is built, decides whether the first is loaded and
 * which is chosen at the start. Both lists ask for pages until an empty one comes.
 */
import { Component, inject } from '@angular/core';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { orderInDoubt } from '@core/overlays/order-in-doubt';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { tap } from 'rxjs';
import { MoneyFlowComponent } from '../../components/money-flow/money-flow.component';
import { FinanceServerApis } from '../../finance.server';

/** What came to the user's account, and what was paid from it. Only doctors and assistants earn money. */
@Component({
  selector: 'account-detail-page',
  imports: [AppSharedModule, MoneyFlowComponent],
  templateUrl: './account-detail.page.html',
})
export class AccountDetailPage {
  private readonly serverApis = inject(FinanceServerApis);
  private readonly roleType = inject(StateService).getState(userDetailInfoState.stateName).roleType;

  private readonly withdrawal = orderInDoubt('withdrawal');

  readonly earns = this.roleType !== UserRoleType.Patient && this.roleType !== UserRoleType.All;
  /** "1": what came. "2": what was paid. */
  flowType = this.earns ? '1' : '2';
  /**
   * The tap runs only when a reply arrives, so a failed request leaves the withdrawal in doubt.
   */
  readonly doctorItems = pagedList(
    (page) => this.serverApis.doctorMoneyFlow(page).pipe(tap(() => this.withdrawal.settle())),
    { end: 'empty page' },
  );
  readonly patientItems = pagedList((page) => this.serverApis.patientMoneyFlow(page), { end: 'empty page' });

  /**
   * Payments are loaded for everybody, as those who earn can have paid, too.
   */
  constructor() {
    void this.patientItems.refresh();
    if (this.earns) void this.doctorItems.refresh();
  }
}
