import { inject } from '@angular/core';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { AlertUtils } from '@core/overlays/alert-utils';

interface RegisteredPerson {
  name: string;
  idCode: string;
}

/** Whom a form is about: the one who was registered last, perhaps with a corrected name or number, or the next one. */
export type Registered = 'last' | 'next';

/**
 * Asks whom a form is about that began with the last person and says something else now. What that person has answered
 * follows a correction, and is nobody else's. Gives nothing when the user wants to look at the form again:
 *
 *     private readonly askWhose = askWhose();
 *
 *     const whose = await this.askWhose(last, this.form);
 */
export function askWhose(): (last: RegisteredPerson, now: RegisteredPerson) => Promise<Registered | undefined> {
  const alertUtils = inject(AlertUtils);
  const actionSheetUtils = inject(ActionSheetUtils);
  return async (last, now) => {
    if (now.idCode !== last.idCode) {
      const choices = [
        { text: `更正${last.name}的信息`, value: 'last' },
        { text: '登记下一位', value: 'next' },
      ] as const;
      return actionSheetUtils.choose<Registered>(`身份证号与上次登记的${last.name}不同`, choices, '取消');
    }
    if (now.name === last.name) return 'last';
    const message = `这个身份证号登记的是${last.name}。${now.name}是同一个人吗？`;
    const isSame = await alertUtils.confirm({ message, okText: '是，改姓名', cancelText: '不是' });
    return isSame ? 'last' : undefined;
  };
}
