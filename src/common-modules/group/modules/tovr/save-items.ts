import { inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { closePage } from '@core/navigation/close-page';
import { underLoading } from '@core/overlays/under-loading';
import { tap } from 'rxjs';
import type { RemindDetailForm, RemindRelationType, ReminderParams } from './reminder';
import { TovrServer } from './tovr.server';

/**
 * Saves items of one kind into the reminder for which a page was opened, and closes that page:
 *
 *     private readonly saveItems = saveItems(RemindRelationType.Medicine);
 *
 *     await this.saveItems([{ content }]);
 *
 * A page that another one covers by then closes as soon as it shows again, or the doctor would add the items twice.
 */
export function saveItems(relationType: RemindRelationType) {
  const appNavCtrl = inject(AppNavController);
  const server = inject(TovrServer);
  const run = underLoading();
  const close = closePage();
  const params = appNavCtrl.getParams<ReminderParams & object>()!;

  return async (remindDetailDTOList: RemindDetailForm[], leave?: () => void): Promise<void> => {
    const items = { ...params, relationType, remindDetailDTOList };
    await run(() => server.saveFuRemindDetail(items).pipe(tap(() => close(leave))), { failure: '保存失败' });
  };
}
