import { inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { loginState, ownAccountState, unionIdState } from '@core/login/login-state';
import { LocalStorageBase } from '@core/state/local-storage';
import type { StateConfig } from '@core/state/state-config';
import { StateService } from '@core/state/state.service';
import { filter, fromEvent, take } from 'rxjs';

/**
 * The tabs of one browser share the server's session. Where another one has let somebody else in, this one starts over: what
 * it shows is the former user's, and what it saved would be the next one's.
 */
export function followOtherTabs(): void {
  const stateService = inject(StateService);
  const storage = inject(LocalStorageBase);
  const isOther = <T extends object>({ stateName, defaultValue }: StateConfig<T>, ...fields: (keyof T)[]) => {
    const [here, stored] = [stateService.getState(stateName), storage.getItem<T>(stateName) ?? defaultValue];
    return fields.some((field) => here[field] !== stored[field]);
  };
  fromEvent(window, 'storage')
    .pipe(
      filter(
        () =>
          isOther(loginState, 'state') ||
          isOther(unionIdState, 'mainUnionId', 'roleUnionId') ||
          isOther(ownAccountState, 'relativeUserId'),
      ),
      // More is told while the page goes.
      take(1),
      takeUntilDestroyed(),
    )
    .subscribe(() => location.reload());
}
