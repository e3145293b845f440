import { inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { AlertUtils } from '@core/overlays/alert-utils';

/**
 * For a page on which something is written: once that differs from what stood there at first, the user is asked before a
 * step back takes it away. A `storedForm` does so by itself; other pages say what there is to lose:
 *
 *     constructor() {
 *       askBeforeLeaving(() => [this.title, this.content, this.pictures]);
 *     }
 *
 * A page with a `wayBack` has its own question. The function returned asks the same where a tap leads on instead of back, and
 * says whether it may.
 */
export function askBeforeLeaving(written: () => unknown): () => Promise<boolean> {
  const appNavCtrl = inject(AppNavController);
  const alertUtils = inject(AlertUtils);
  const question = { message: '是否放弃已填写的内容？', cancelText: '继续填写', okText: '放弃' };
  const untouched = textOf(written());
  const isWritten = () => textOf(written()) !== untouched;
  const mayLeave = async () => !isWritten() || (await alertUtils.confirm(question));
  wayBack(async () => (await mayLeave()) && appNavCtrl.pop(), isWritten);
  return mayLeave;
}

/** A field that was emptied again is as good as one that was never filled in. */
const textOf = (written: unknown) => JSON.stringify(written, (_field, value: unknown) => value || undefined);
