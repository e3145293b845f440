import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { LoginState, loginState, ownAccountState, unionIdState } from '@core/login/login-state';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { accountInUse } from '@core/login/own-account';
import { Session } from '@core/login/session';
import { LocalStorageBase } from '@core/state/local-storage';
import type { StateConfig } from '@core/state/state-config';
import { StateService } from '@core/state/state.service';
import { fromEvent } from 'rxjs';

/**
 * The tabs of one browser share the server's session. Where another one has let somebody else in, this one starts over: what
 * it shows is the former user's, and what it saved would be the next one's. Where the user has only left, or come back, it
 * does the same, and keeps what is being written.
 */
export function followOtherTabs(): void {
  const stateService = inject(StateService);
  const storage = inject(LocalStorageBase);
  const session = inject(Session);
  const loginStateProvider = inject(LoginStateProvider);
  const stored = <T extends object>({ stateName, defaultValue }: StateConfig<T>) =>
    storage.getItem<T>(stateName) ?? defaultValue;
  const changes = fromEvent(window, 'storage')
    .pipe(takeUntilDestroyed())
    .subscribe(() => {
      const { state, hasLapsed } = stored(loginState);
      const here = stateService.getState(loginState.stateName);
      const isSame = state === here.state;
      const inUse = accountInUse(stored(unionIdState), stored(ownAccountState));
      if (state === LoginState.NotLoggedIn && hasLapsed) {
        if (!isSame) loginStateProvider.loseSession();
      } else if (state === LoginState.NotLoggedIn) {
        if (!isSame || here.hasLapsed) loginStateProvider.updateLogoutState();
      } else if (inUse && inUse !== session.who) {
        // More is told while the page goes.
        changes.unsubscribe();
        location.reload();
      } else if (inUse && !isSame) {
        // To renew it once more would make it the user's own for a moment, in which the other tab may ask for a relative.
        session.isUnclear = false;
        for (const config of [unionIdState, ownAccountState, loginState]) {
          stateService.updateState(config.stateName, stored<object>(config));
        }
      }
    });
}
