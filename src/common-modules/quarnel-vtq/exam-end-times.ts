import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { BaseLocalStorage } from '@core/state/local-storage';

const NAME = 'endDate';
const EXAMINATION = 15 * 60_000;
const DAY = 86_400_000;

/** When examinations end, by their places in the queue. Kept, so that the countdown goes on where it was. */
@Injectable({ providedIn: 'root' })
export class ExamEndTimes {
  private readonly ls = inject(BaseLocalStorage);

  /** Milliseconds since the epoch. An examination that is new here takes 15 minutes from now on. */
  of(examQueueId: Id): number {
    const stored = this.ls.getItem<number>(NAME + examQueueId);
    if (stored) return stored;
    const end = Date.now() + EXAMINATION;
    this.ls.setItem(NAME + examQueueId, end);
    return end;
  }

  remove(examQueueId: Id | undefined): void {
    if (examQueueId !== undefined) this.ls.removeItem(NAME + examQueueId);
  }

  /** Those of examinations that ended more than a day ago. */
  removeStale(): void {
    for (const name of this.ls.names.filter((stored) => stored.includes(NAME))) {
      const end = this.ls.getItem<number>(name);
      if (end && Date.now() - end > DAY) this.ls.removeItem(name);
    }
  }
}
