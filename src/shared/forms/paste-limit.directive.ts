import { Directive, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';

/** Says so when a pasted text is longer than its field, which keeps the beginning alone. */
@Directive({ selector: 'ion-textarea[maxlength], ion-input[maxlength]', host: { '(paste)': 'check($event)' } })
export class PasteLimitDirective {
  private readonly toastUtils = inject(ToastUtils);

  check({ target, clipboardData }: ClipboardEvent): void {
    const { value, selectionStart, selectionEnd, maxLength } = target as HTMLTextAreaElement;
    const pasted = clipboardData?.getData('text').replaceAll('\r\n', '\n') ?? '';
    const surplus = value.length - (selectionEnd - selectionStart) + pasted.length - maxLength;
    // Without a limit it is -1.
    if (maxLength >= 0 && surplus > 0) {
      void this.toastUtils.showToast(`最多${maxLength}字，粘贴的内容超出${surplus}字，末尾已被截去`);
    }
  }
}
