/*
 * Carries feedback to the server and back, one request per method, through the inherited `data`
 * and `reply`. Both list reads turn a missing answer or a missing array into `[]`, so their
 * callers can loop without a null check. A single feedback's detail is passed on as it comes, so
 * its optional fields still have to be checked.
 */
import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import type { FeedbackDetail, FeedbackForm, FeedbackRecord, FeedbackType } from './feedback-record';

/** Feedback to customer service, and what has become of it. */
@Injectable({ providedIn: 'root' })
export class FeedbackRecordServer extends ServerApis {
  findFeedbackTypeList() {
    return this.data<{ type?: FeedbackType[] | null }>('PUT', 'm', 'feedbackRecord/read/findFeedbackTypeList').pipe(
      map((data) => data?.type ?? []),
    );
  }

  feedbackRecord(form: FeedbackForm) {
    return this.reply('POST', 'm', 'feedbackRecord', form);
  }

  feedbackRecordList(query: PageRequest & { userId: Id }) {
    return this.data<{ records?: FeedbackRecord[] | null }>('PUT', 'm', 'feedbackRecord/read/list', query).pipe(
      map((data) => data?.records ?? []),
    );
  }

  feedbackRecordDetail(id: Id) {
    return this.data<FeedbackDetail>('PUT', 'm', 'feedbackRecord/read/detail', { id });
  }
}
