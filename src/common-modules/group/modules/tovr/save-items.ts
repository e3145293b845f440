import { inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import type { RemindDetailForm, RemindRelationType } from './reminder';
import { TovrServer } from './tovr.server';

/**
 * Saves items of one kind into the reminder for which a page was opened, and closes that page:
 *
 *     private readonly saveItems = saveItems(RemindRelationType.Medicine);
 *
 *     await this.saveItems([{ content }]);
 */
export function saveItems(relationType: RemindRelationType) {
  const appNavCtrl = inject(AppNavController);
  const server = inject(TovrServer);
  const run = underLoading();
  const params = appNavCtrl.getParams<'group/tovr/new-reminder'>()!;

  return async (remindDetailDTOList: RemindDetailForm[], leave = () => appNavCtrl.pop()): Promise<void> => {
    const items = { ...params, relationType, remindDetailDTOList };
    if (await run(() => server.saveFuRemindDetail(items), { failure: '保存失败' })) leave();
  };
}
