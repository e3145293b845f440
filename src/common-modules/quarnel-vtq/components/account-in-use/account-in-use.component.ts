import { Component, inject } from '@angular/core';
import { OwnAccount } from '@core/login/own-account';

/** Says which relative is examined here, or whose results these are, where no footer does. */
@Component({
  selector: 'account-in-use',
  template: `
    @if (ownAccount.relative; as name) {
      <p class="muted">当前账户：{{ name }}</p>
    }
  `,
  styles: `
    p {
      margin: 12px var(--gap) 0;
    }
  `,
})
export class AccountInUseComponent {
  readonly ownAccount = inject(OwnAccount);
}
