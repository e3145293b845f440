/*
 * Builds the menu of a held entry in two stages. The outer call injects its services, so it has to
 * run in an injection context; the function it returns can then be called for one entry after
 * another. That function gathers the choices the entry allows, waits for one and sends the
 * matching request.
 */
import { inject } from '@angular/core';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ConversationEntry } from '@shared/conversation/conversation';
import { ConversationServer } from '../../conversation.server';

type Action = 'copy' | 'withdraw' | 'keep';

/** Offers what can be done with an entry that is held. Says whether it has been withdrawn. */
export function entryMenu(): (entry: ConversationEntry, isDoctor: boolean) => Promise<boolean> {
  const server = inject(ConversationServer);
  const actionSheetUtils = inject(ActionSheetUtils);
  const toastUtils = inject(ToastUtils);
  const run = underLoading();

  return async ({ type, answerId, content }, isDoctor) => {
    // "a*#*b<br/>c" becomes three lines. Without content `text` is undefined, and neither copying
    // nor keeping is offered.
    const text = content?.replace(/\*#\*|<br\s*\/?>/g, '\n');
    const copy = () => {
      navigator.clipboard.writeText(text!).then(
        () => toastUtils.showToast('已复制'),
        () => toastUtils.showToast('复制失败'),
      );
    };
    const choices: { text: string; value: Action; handler?: () => void }[] = [];
    if (text) choices.push({ text: '复制', value: 'copy', handler: copy });
    if (type === 'answer' && isDoctor && answerId) {
      choices.push({ text: '撤回', value: 'withdraw' });
      if (text) choices.push({ text: '设为常用语', value: 'keep' });
    }
    // An entry that allows nothing opens no sheet and ends in false, as does 'copy', whose work is
    // in its handler.
    const action = choices.length ? await actionSheetUtils.choose('', choices, '取消') : undefined;

    if (action === 'keep') {
      await run(() => server.saveOrUpdateCommonLanguage({ content: text! }), { success: '保存成功' });
    } else if (action === 'withdraw') {
      return !!(await run(() => server.withdrawAnswer(answerId!), { success: '已撤回', onlySets: true }));
    }
    return false;
  };
}
