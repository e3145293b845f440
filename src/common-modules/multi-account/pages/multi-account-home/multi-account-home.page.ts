import { Component, inject } from '@angular/core';
import { unionIdState } from '@core/login/login-state';
import { MultiAccountLoginProvider } from '@core/login/multi-account-login-provider';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { AccountRowComponent } from '@shared/components/account-row/account-row.component';
import { loaded } from '@shared/loading/loaded';
import { type RelatedAccount, UserRelationServer } from '../../multi-account.server';

/** The own account and those of relatives. A tap has the whole app go on as that person. */
@Component({
  selector: 'multi-account-home-page',
  imports: [AccountRowComponent, AppSharedModule],
  templateUrl: './multi-account-home.page.html',
  styles: `
    ion-content > p {
      margin: var(--gap);
    }
  `,
})
export class MultiAccountHomePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly stateService = inject(StateService);
  private readonly multiAccountLoginProvider = inject(MultiAccountLoginProvider);
  private readonly serverApis = inject(UserRelationServer);
  private readonly underLoading = underLoading();

  readonly accounts = loaded(() => this.serverApis.getUserRelationList());

  ionViewWillEnter(): void {
    void this.accounts.refresh();
  }

  async selectAccount({ unionId }: RelatedAccount): Promise<void> {
    const change = () => this.multiAccountLoginProvider.switchAccount(unionId);
    await this.underLoading(change, { message: '切换中...' });
    // The former account is still in use where the server has refused.
    const { roleUnionId } = this.stateService.getState(unionIdState.stateName) ?? {};
    for (const account of this.accounts.value ?? []) account.selected = account.unionId === roleUnionId;
  }

  createAccount() {
    return this.appNavCtrl.push('multi-account/update-account');
  }
}
