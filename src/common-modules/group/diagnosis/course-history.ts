import { inject } from '@angular/core';
import { type Id, reasonOf } from '@core/http/server-reply';
import { ToastUtils } from '@core/overlays/toast-utils';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { DiagnosisServer } from './diagnosis.server';

/** What doctors have answered a patient by smart diagnoses, page by page, for the page and the dialog that show it. */
export function courseHistory(whose: () => { patientUserId: Id }) {
  const server = inject(DiagnosisServer);
  const toastUtils = inject(ToastUtils);
  return pagedList((page) =>
    server.queryMessageRemindersHis({ ...page, ...whose() }).pipe(
      map((reply) => {
        const reason = reply.data ? undefined : reasonOf(reply);
        if (reason) void toastUtils.showToast(reason);
        return reply.data;
      }),
    ),
  );
}
