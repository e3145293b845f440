import { inject } from '@angular/core';
import { RequestFailure } from '@core/http/server-reply';
import { UserHasLeft } from '@core/login/session';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { LocalStorageBase } from '@core/state/local-storage';
import { StateService } from '@core/state/state.service';
import { type Observable, from, tap } from 'rxjs';

/** What was sent last, for whoever may send it again. */
export class LastSent {
  /** No answer has come: it may have been done. */
  isOpen = false;

  follow<T>(work: Observable<T> | Promise<T>): Observable<T> {
    return from(work);
  }
}

/**
 * For what takes money or points away. Where no answer comes, the page says so until the user has looked, and
 * `underLoading` asks before it sends another one. Kept in the phone's storage, since the app may end in between:
 *
 *     readonly withdrawal = orderInDoubt('withdrawal');
 *     private readonly underLoading = underLoading(this.withdrawal);
 *
 *     @if (withdrawal.isOpen) { … <ion-button (click)="accountDetail()">账户明细</ion-button> }
 *
 * The page that shows what has come of it settles the matter, once it has something to show:
 *
 *     private readonly withdrawal = orderInDoubt('withdrawal');
 *     readonly lines = pagedList((page) => this.server.lines(page).pipe(tap(() => this.withdrawal.settle())));
 */
export function orderInDoubt(name: 'withdrawal' | 'gift'): OrderInDoubt {
  const { userId } = inject(StateService).getState(userDetailInfoState.stateName);
  return new OrderInDoubt(`in-doubt-${name}-${userId}`, inject(LocalStorageBase));
}

export class OrderInDoubt implements LastSent {
  private mayBeDone: boolean;

  constructor(
    private readonly key: string,
    private readonly storage: LocalStorageBase,
  ) {
    this.mayBeDone = this.isKept;
  }

  get isOpen(): boolean {
    return this.mayBeDone && this.isKept;
  }

  set isOpen(mayBeDone: boolean) {
    this.mayBeDone = mayBeDone;
  }

  /** Goes on when the page has been closed. */
  follow<T>(work: Observable<T> | Promise<T>): Observable<T> {
    const wasOpen = this.isOpen;
    this.storage.setItem(this.key, true);
    // A refusal says nothing of the one before. What another user's login has cut off may have been done.
    const isRefused = (error: unknown) =>
      !wasOpen && !RequestFailure.of(error).isUnanswered && !(error instanceof UserHasLeft);
    return from(work).pipe(tap({ next: () => this.settle(), error: (error) => isRefused(error) && this.settle() }));
  }

  /** The user has looked at what has come of it, or the server has said so. */
  settle(): void {
    this.storage.removeItem(this.key);
  }

  /** From the moment it is sent. */
  private get isKept(): boolean {
    return !!this.storage.getItem(this.key);
  }
}
