import { inject } from '@angular/core';
import { Refusal } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { type Observable, catchError, of } from 'rxjs';

const failure = '服务器出错啦';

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
  const appNavCtrl = inject(AppNavController);
  const toastUtils = inject(ToastUtils);
  const sending = underLoading();
  const refusalAsAnswer = catchError<{ message?: string }, Observable<{ message?: string }>>((error) => {
    if (!closesWhenRefused || !(error instanceof Refusal)) throw error;
    return of({ message: error.reason || failure });
  });

  return async (verify: () => Observable<{ message?: string }>): Promise<void> => {
    const answer = await sending(() => verify().pipe(refusalAsAnswer), { failure, onlyReads: true });
    if (!answer) return;
    void toastUtils.showToast(answer.message || '已提交认证信息');
    appNavCtrl.pop();
  };
}
