/*
 * Shows the accounts and switches the app to the one that is tapped. The list is fetched anew each
 * time the page is about to show, so it is also up to date on the way back from the page that
 * `createAccount` pushes. A switch goes through the login provider first, and the marks in the
 * list follow only when `OwnAccount` names the tapped id as the one in use.
 */
import { Component, inject } from '@angular/core';
import { MultiAccountLoginProvider } from '@core/login/multi-account-login-provider';
import { OwnAccount } from '@core/login/own-account';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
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
  private readonly ownAccount = inject(OwnAccount);
  private readonly multiAccountLoginProvider = inject(MultiAccountLoginProvider);
  private readonly serverApis = inject(UserRelationServer);
  private readonly underLoading = underLoading();

  readonly accounts = loaded(() => this.serverApis.getUserRelationList());

  ionViewWillEnter(): void {
    void this.accounts.refresh();
  }

  async selectAccount({ unionId }: RelatedAccount): Promise<void> {
    const change = () => this.multiAccountLoginProvider.switchAccount(unionId);
    // The result is not looked at: `inUse` tells afterwards whether the switch has happened.
    await this.underLoading(change, { message: '切换中...' });
    // Where the server has refused, the former account is still in use, and keeps its mark.
    if (this.ownAccount.inUse !== unionId) return;
    // Moves the mark within the rows already loaded, without another request. With no list loaded
    // there is nothing to mark.
    for (const account of this.accounts.value ?? []) account.selected = account.unionId === unionId;
  }

  createAccount() {
    return this.appNavCtrl.push('multi-account/update-account');
  }
}
