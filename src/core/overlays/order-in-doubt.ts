import { inject } from '@angular/core';
import { RequestFailure } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { LocalStorageBase } from '@core/state/local-storage';
import { StateService } from '@core/state/state.service';
import { type Observable, from, tap } from 'rxjs';

/** What was sent last, for whoever may send it again. */
export interface LastSent {
  /** No answer has come: it may have been done. */
  isOpen: boolean;
  follow<T>(work: Observable<T> | Promise<T>): Observable<T>;
}

/**
 * For what takes money or points away. Where no answer comes, the page says so until the user has looked, and
 * `underLoading` asks before it sends another one. Kept in the phone's storage, since the app may end in between:
 *
 *     readonly withdrawal = orderInDoubt('withdrawal');
 *     private readonly underLoading = underLoading(this.withdrawal);
 *
 *     @if (withdrawal.isOpen) { … <ion-button (click)="withdrawal.settle(); showWithdrawals()">账户明细</ion-button> }
 */
export function orderInDoubt(name: string): OrderInDoubt {
  const { userId } = inject(StateService).getState(userDetailInfoState.stateName);
  return new OrderInDoubt(`in-doubt-${name}-${userId}`, inject(LocalStorageBase));
}

export class OrderInDoubt implements LastSent {
  isOpen: boolean;

  constructor(
    private readonly key: string,
    private readonly storage: LocalStorageBase,
  ) {
    this.isOpen = !!storage.getItem<boolean>(key);
  }

  /** Goes on when the page has been closed. */
  follow<T>(work: Observable<T> | Promise<T>): Observable<T> {
    const wasOpen = this.isOpen;
    this.storage.setItem(this.key, true);
    const forget = () => this.storage.removeItem(this.key);
    // A refusal says nothing of the one before.
    const refused = (error: unknown) => !wasOpen && !RequestFailure.of(error).isUnanswered;
    return from(work).pipe(tap({ next: forget, error: (error) => refused(error) && forget() }));
  }

  /** The user has looked at what has come of it. */
  settle(): void {
    this.isOpen = false;
    this.storage.removeItem(this.key);
  }
}
