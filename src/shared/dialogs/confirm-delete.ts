import { inject } from '@angular/core';
import { AlertUtils } from '@core/overlays/alert-utils';
import { type UnderLoadingOptions, underLoading } from '@core/overlays/under-loading';
import { type Observable, map } from 'rxjs';

interface DeletionTexts extends UnderLoadingOptions {
  header?: string;
  question?: string;
  /** On the button that deletes. */
  okText?: string;
}

export type ConfirmDelete = (remove: () => Observable<unknown>, texts?: DeletionTexts) => Promise<boolean>;

/**
 * Deletes something once the user has said yes:
 *
 *     private readonly confirmDelete = confirmDelete();
 *
 *     async delete({ id }: Address) {
 *       if (await this.confirmDelete(() => this.server.deleteAddress(id))) await this.addresses.renew();
 *     }
 *
 * Says whether it is gone. A failure has been told by then.
 */
export function confirmDelete(): ConfirmDelete {
  const alertUtils = inject(AlertUtils);
  const run = underLoading();

  return async (remove, { header = '操作确认', question = '是否要删除?', okText, ...texts } = {}) => {
    if (!(await alertUtils.confirm({ header, message: question, okText }))) return false;
    const deletion = () => remove().pipe(map(() => true));
    return !!(await run(deletion, { message: '删除中...', failure: '删除失败', onlySets: true, ...texts }));
  };
}
