import { Component, inject } from '@angular/core';
import { CommonLoginProvider } from '@core/login/common-login-provider';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { SCREEN_COVER } from '@core/overlays/open-dialog';
import { IonButton } from '@ionic/angular/ion-button';
import { LoadStateComponent, type Loading } from '@shared/loading/load-state.component';
import { whyFailed } from '@shared/loading/why-failed';

/**
 * Covers the pages while the details of whoever has logged in are missing: they would take the user for one without a role,
 * and keep what is typed for nobody. They stay below with what has been typed.
 */
@Component({
  selector: 'unknown-user',
  imports: [IonButton, LoadStateComponent],
  template: `
    <load-state [of]="this" [shape]="loading ? 'line' : 'rows'" />
    @if (failed) {
      <ion-button fill="clear" (click)="logout()">退出登录</ion-button>
    }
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
    /* Most details come at once, and the pages below need not flicker. */
    :host(.loading) {
      animation: appear 0.2s 0.6s backwards;
    }
    @keyframes appear {
      from {
        opacity: 0;
      }
    }
  `,
  // The back key closes none of the pages below.
  host: { class: SCREEN_COVER, '[class.loading]': 'loading' },
})
export class UnknownUserComponent implements Loading {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly commonLoginProvider = inject(CommonLoginProvider);
  private readonly loginStateProvider = inject(LoginStateProvider);

  readonly isEmpty = false;
  readonly isThere = false;
  reason = '';

  constructor() {
    if (!this.loading) void this.retry();
  }

  get loading(): boolean {
    return this.loginStateProvider.areDetailsOnTheirWay;
  }

  get failed(): boolean {
    return !this.loading;
  }

  async retry(): Promise<void> {
    try {
      await this.loginStateProvider.user();
      this.appNavCtrl.reenter();
    } catch (error) {
      this.reason = whyFailed(error);
    }
  }

  logout(): void {
    void this.commonLoginProvider.logout();
  }
}
