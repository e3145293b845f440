import { Injectable, inject } from '@angular/core';
import { RequestFailure } from '@core/http/server-reply';
import { StateService } from '@core/state/state.service';
import { type Observable, firstValueFrom, from } from 'rxjs';
import { CommonLoginServerApis, type LoginReply } from './common-login.server';
import { unionIdState } from './login-state';
import { LoginStateProvider } from './login-state-provider';
import { Session, UserHasLeft } from './session';

/** Renews the server's session in the background, and ends it. */
@Injectable({ providedIn: 'root' })
export class CommonLoginProvider {
  private readonly stateService = inject(StateService);
  private readonly session = inject(Session);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly commonLoginServerApis = inject(CommonLoginServerApis);

  private autoReloginAction?: Promise<LoginReply>;

  /**
   * Logs in again with the stored identity. Calls that come while it runs share the one attempt. A refusal logs the user
   * out; without an answer nothing is known, and the next request tries again.
   */
  autoRelogin(): Observable<LoginReply> {
    this.autoReloginAction ??= this.session
      .renew(() => this.relogin())
      .finally(() => (this.autoReloginAction = undefined));
    return from(this.autoReloginAction);
  }

  async logout(): Promise<void> {
    this.session.left.next();
    this.loginStateProvider.updateLogoutState();
    try {
      await this.session.change(() => firstValueFrom(this.commonLoginServerApis.logout()));
    } catch (error) {
      console.error('CommonLoginProvider.logout', error);
    }
  }

  /** The query of the page's address, names and values as written. */
  getQueryParams(): Record<string, string> {
    const pairs = location.search.slice(1).matchAll(/([^&=]+)=([^&]+)/g);
    return Object.fromEntries([...pairs].map(([, name, value]) => [name, value]));
  }

  /** The decoded value of one query parameter, whose name may be written in any letter case. */
  getQueryString(name: string): string {
    const query = [...new URLSearchParams(location.search)];
    return query.find(([key]) => key.toLowerCase() === name.toLowerCase())?.[1] ?? '';
  }

  private async relogin(): Promise<LoginReply> {
    const { mainUnionId } = this.stateService.getState(unionIdState.stateName) ?? {};
    try {
      if (!mainUnionId) throw new UserHasLeft({}, new Error('CommonLoginProvider: no cache for autoRelogin'));
      const reply = await this.commonLoginServerApis.appFastLoginWithUnionId(mainUnionId);
      await this.loginStateProvider.returnToRelative();
      console.log('autoRelogin: success');
      return reply;
    } catch (error) {
      const failure = Object.assign(RequestFailure.of(error), { isShutOut: true });
      if (!mainUnionId || failure.body.httpCode !== undefined) this.loginStateProvider.loseSession();
      throw failure;
    }
  }
}
