import { Component, inject } from '@angular/core';
import { WebSocketUtils } from '@core/device/web-socket-utils';
import { isCode } from '@core/http/codes';
import type { Id } from '@core/http/server-reply';
import { MultiAccountLoginProvider } from '@core/login/multi-account-login-provider';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { AccountRowComponent } from '@shared/components/account-row/account-row.component';
import { loaded } from '@shared/loading/loaded';
import { map, tap } from 'rxjs';
import type { SubAccount } from '../../accounts';
import { NetworkFailureComponent } from '../../components/network-failure/network-failure.component';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';

const MOST_ACCOUNTS = 3;

/** The accounts of a family. A tap has the health house, and the app with it, go on as that person. */
@Component({
  selector: 'relatives-account-list-page',
  imports: [AccountRowComponent, AppSharedModule, NetworkFailureComponent],
  templateUrl: './relatives-account-list.page.html',
  styles: `
    ion-content > p {
      margin: var(--gap);
      text-wrap: pretty;
    }
    ion-content > p::before {
      display: inline-block;
      width: 8px;
      height: 8px;
      margin-inline-end: 8px;
      border-radius: 50%;
      background: var(--accent);
      content: '';
    }
  `,
})
export class RelativesAccountListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(QuarnelVtqServerApis);
  private readonly webSocketUtils = inject(WebSocketUtils);
  private readonly multiAccountLoginProvider = inject(MultiAccountLoginProvider);
  private readonly underLoading = underLoading();

  /** The main account is in use, as far as the server has said which one that is. */
  private isMainInUse = false;

  readonly accounts = loaded(() =>
    this.server.subAccountList().pipe(
      map(({ list }) => list ?? []),
      tap({
        next: (list) => {
          const inUse = list.find(({ selected }) => selected);
          if (inUse) this.isMainInUse = this.isMain(inUse);
        },
        error: () => (this.isMainInUse = false),
      }),
    ),
  );

  get mayAdd(): boolean {
    const { value } = this.accounts;
    return !!value && value.length < MOST_ACCOUNTS && this.isMainInUse;
  }

  isMain({ accountType }: SubAccount): boolean {
    return isCode(accountType, 0);
  }

  ionViewWillEnter(): void {
    void this.accounts.renew();
  }

  async changeAccount(userId: Id): Promise<void> {
    // The queue calls whoever has been in use so far.
    this.webSocketUtils.closeConnection();
    const change = () => this.multiAccountLoginProvider.switchToUser(userId);
    // The page on the screen loads what it shows of the account, also where the user has left this one meanwhile. Without
    // an answer the former account stays in use, so that another try does no harm.
    await this.underLoading(() => change().then(() => this.appNavCtrl.reenter()), { onlyReads: true });
  }

  navToCreateRelativesAccount(): void {
    void this.appNavCtrl.push('quarnel-vtq/create-relatives-account');
  }
}
