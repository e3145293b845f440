import { inject } from '@angular/core';
import { AlertUtils } from '@core/overlays/alert-utils';

/** Asks what to do with tags that are chosen and not saved. A tap beside the question leaves the page as it is. */
export function askToSave(): (answers: { leave: () => void; save: () => void }) => Promise<void> {
  const alertUtils = inject(AlertUtils);
  return ({ leave, save }) =>
    alertUtils.showAlert({
      header: '提示',
      message: '您选择的标签未保存，是否保存？',
      buttons: [
        { text: '返回', handler: leave },
        { text: '保存', handler: save },
      ],
    });
}
