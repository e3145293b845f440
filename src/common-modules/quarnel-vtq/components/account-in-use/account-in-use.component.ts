import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { StateService } from '@core/state/state.service';

/** Says who is examined or asked here, and whose results these are. */
@Component({
  selector: 'account-in-use',
  template: `<p class="muted">当前账户：{{ name || 'xxxx' }}</p>`,
  styles: `
    p {
      margin: 12px var(--gap) 0;
    }
  `,
})
export class AccountInUseComponent {
  name?: string;

  constructor() {
    inject(StateService)
      .subscribeState(userDetailInfoState.stateName)
      .pipe(takeUntilDestroyed())
      .subscribe(({ name }) => (this.name = name));
  }
}
