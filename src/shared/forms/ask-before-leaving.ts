import { inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { AlertUtils } from '@core/overlays/alert-utils';

/** What is shorter is soon written again. The address of a picture or a recording is longer. */
const LONG_TEXT = 20;

/**
 * For a page on which something long may be written: the user is asked before a step back takes it away. A `storedForm` does
 * so by itself; other pages say where it stands:
 *
 *     constructor() {
 *       askBeforeLeaving(() => [this.title, this.content, this.pictures]);
 *     }
 *
 * Names, numbers, dates and what was chosen go without a question: they are left out where they are long. `atFirst` is what
 * stood there before the user came, where that is not known when the page is set up.
 *
 * A page with a `wayBack` has its own question. The function returned asks the same where a tap leads on instead of back, and
 * says whether it may.
 */
export function askBeforeLeaving(written: () => unknown, atFirst?: () => unknown): () => Promise<boolean> {
  const appNavCtrl = inject(AppNavController);
  const alertUtils = inject(AlertUtils);
  const question = { message: '是否放弃已填写的内容？', cancelText: '继续填写', okText: '放弃' };
  const begin = longTexts(written());
  const isWritten = () => {
    const known = atFirst ? longTexts(atFirst()) : begin;
    return longTexts(written()).some((text) => !known.includes(text));
  };
  const mayLeave = async () => !isWritten() || (await alertUtils.confirm(question));
  wayBack(async () => (await mayLeave()) && appNavCtrl.pop(), isWritten);
  return mayLeave;
}

function longTexts(written: unknown): string[] {
  if (typeof written === 'string') return written.trim().length < LONG_TEXT ? [] : [written];
  return Object.values(written ?? {}).flatMap(longTexts);
}
