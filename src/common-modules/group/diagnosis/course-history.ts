import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { pagedList } from '@shared/lists/paged-list';
import { DiagnosisServer } from './diagnosis.server';

/** What doctors have answered a patient by smart diagnoses, page by page, for the page and the dialog that show it. */
export function courseHistory(whose: () => { patientUserId: Id }) {
  const server = inject(DiagnosisServer);
  return pagedList((page) => server.queryMessageRemindersHis({ ...page, ...whose() }));
}
