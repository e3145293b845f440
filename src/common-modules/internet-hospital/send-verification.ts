import { inject } from '@angular/core';
import { Refusal } from '@core/http/server-reply';
import { closePage } from '@core/navigation/close-page';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { type Observable, tap } from 'rxjs';

/**
 * Sends a form of the real-name verification, and closes its page once the identity is accepted:
 *
 *     private readonly send = sendVerification();
 *
 *     await this.send(() => this.server.phoneVerify(this.form));
 *
 * After a refusal the form stays open to be corrected, unless the page says otherwise.
 */
export function sendVerification({ closesWhenRefused = false } = {}) {
  const toastUtils = inject(ToastUtils);
  const sending = underLoading();
  const close = closePage();

  return async (verify: () => Observable<{ message?: string }>): Promise<void> => {
    const closing = tap<{ message?: string }>({
      next: () => close(),
      error: (error) => closesWhenRefused && error instanceof Refusal && close(),
    });
    const accepted = await sending(() => verify().pipe(closing), { failure: '服务器出错啦' });
    if (accepted) void toastUtils.showToast(accepted.message || '已提交认证信息');
  };
}
