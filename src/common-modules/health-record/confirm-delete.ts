import { inject } from '@angular/core';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { type Observable, catchError, map, of } from 'rxjs';

export type ConfirmDelete = (remove: () => Observable<unknown>, message?: string) => Promise<boolean>;

/**
 * Asks before an entry of the record is deleted:
 *
 *     private readonly confirmDelete = confirmDelete();
 *
 *     async delete({ id }: Treatment) {
 *       const deleted = await this.confirmDelete(() => this.server.deleteTreatment(id, this.healthRecordUserId));
 *       if (deleted) this.loadList();
 *     }
 *
 * A failure has been told when the result comes.
 */
export function confirmDelete(): ConfirmDelete {
  const alertUtils = inject(AlertUtils);
  const toastUtils = inject(ToastUtils);
  const run = underLoading();

  return async (remove, message = '是否要删除?') => {
    if (!(await alertUtils.confirm({ header: '操作确认', message }))) return false;
    const deletion = () =>
      remove().pipe(
        map(() => true),
        catchError(() => of(false)),
      );
    const deleted = await run(deletion, { message: '删除中...' });
    if (deleted === false) void toastUtils.showToast('删除失败');
    return deleted === true;
  };
}
