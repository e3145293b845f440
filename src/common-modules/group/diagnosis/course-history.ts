import { inject } from '@angular/core';
import type { Id, ServerReply } from '@core/http/server-reply';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import type { CourseOfTreatmentRecord } from './inquiry';
import { DiagnosisServer } from './diagnosis.server';

type Answers = ServerReply<CourseOfTreatmentRecord[]>;

/**
 * What doctors have answered a patient by smart diagnoses, page by page, for the page and the dialog that show it. To the
 * page, a reply without data says why there is none.
 */
export function courseHistory(
  whose: () => { patientUserId: Id },
  rowsIn: (reply: Answers) => Answers['data'] = ({ data }) => data,
) {
  const server = inject(DiagnosisServer);
  return pagedList((page) => server.queryMessageRemindersHis({ ...page, ...whose() }).pipe(map(rowsIn)));
}
