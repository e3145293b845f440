import { Component, inject } from '@angular/core';
import { CommonLoginProvider } from '@core/login/common-login-provider';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { SCREEN_COVER } from '@core/overlays/open-dialog';
import { IonButton } from '@ionic/angular/ion-button';
import { LoadStateComponent, type Loading } from '@shared/loading/load-state.component';
import { whyFailed } from '@shared/loading/why-failed';

/**
 * Covers the pages while the details of whoever has logged in have failed to load: they would take the user for one
 * without a role, and keep what is typed for nobody. They stay below with what has been typed.
 */
@Component({
  selector: 'unknown-user',
  imports: [IonButton, LoadStateComponent],
  template: `
    <load-state [of]="user" [shape]="user.loading ? 'line' : 'rows'" />
    <ion-button fill="clear" (click)="logout()">退出登录</ion-button>
  `,
  styles: `
    :host {
      position: absolute;
      inset: 0;
      z-index: 10;
      display: grid;
      align-content: center;
      justify-content: center;
      background: var(--ground);
    }
  `,
  // The back key closes none of the pages below.
  host: { class: SCREEN_COVER },
})
export class UnknownUserComponent {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly commonLoginProvider = inject(CommonLoginProvider);
  private readonly loginStateProvider = inject(LoginStateProvider);

  readonly user: Loading = {
    loading: false,
    failed: true,
    isEmpty: false,
    isThere: false,
    reason: '',
    retry: () => this.load(),
  };

  logout(): void {
    void this.commonLoginProvider.logout();
  }

  private async load(): Promise<void> {
    this.user.loading = true;
    try {
      await this.loginStateProvider.user();
      this.appNavCtrl.reenter();
    } catch (error) {
      this.user.reason = whyFailed(error);
    }
    this.user.loading = false;
  }
}
