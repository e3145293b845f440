import { Injectable, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';

/**
 * What must hold, and what to say where it does not. A test that only makes sense once those before it have passed is a
 * function. A check without a message fails silently.
 */
export type FormCheck = readonly [test: unknown, message?: string];

/** Checks a form in order and tells the user of the first thing that is wrong. */
@Injectable({ providedIn: 'root' })
export class FormChecks {
  private readonly toastUtils = inject(ToastUtils);

  /**
   *     if (!this.formChecks.pass([
   *       [form.name.trim(), '请填写用户名'],
   *       [form.password === form.passwordRepeat, '两次输入的密码不一致'],
   *     ])) return;
   */
  pass(checks: readonly FormCheck[]): boolean {
    const failed = checks.find(([test]) => !(typeof test === 'function' ? test() : test));
    if (failed?.[1]) void this.toastUtils.showToast(failed[1]);
    return !failed;
  }
}
