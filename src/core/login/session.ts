import { Injectable, inject } from '@angular/core';
import { RequestFailure } from '@core/http/server-reply';
import { inTurn } from '@core/navigation/in-turn';
import { LocalStorageBase } from '@core/state/local-storage';
import { Subject } from 'rxjs';

/** Whoever sent the request has left, and the login dialog or another user's pages show it: there is nothing to tell. */
export class UserHasLeft extends RequestFailure {
  override get isTold(): boolean {
    return true;
  }
}

const UNCLEAR = 'session-unclear';

/** Says whether another user has come in since it was last asked: what a page still shows is the former one's. */
export function userHasChanged(): () => boolean {
  const session = inject(Session);
  let { owner } = session;
  return () => {
    const isOther = owner !== session.owner;
    owner = session.owner;
    return isOther;
  };
}

/**
 * The server's session, as far as the app knows it. Whatever makes it another person's runs through `change`, one after
 * the other, and stores the new identity before the next one begins. Requests of the pages wait meanwhile.
 */
@Injectable({ providedIn: 'root' })
export class Session {
  private readonly storage = inject(LocalStorageBase);
  private readonly changesInTurn = inTurn();
  /** How many changes have not ended yet. */
  private waiting = 0;

  /** Another object for every user who comes in. What was asked for under the former one is for nobody here. */
  owner: object = {};

  /** Emits when the user leaves, which ends the change that is running. */
  readonly left = new Subject<void>();

  /**
   * A change is under way, or has ended without success: nobody knows whose session it is until it has been renewed. Kept
   * in the storage, since the app may be closed in the middle.
   */
  isUnclear = !!this.storage.getItem<boolean>(UNCLEAR);

  /** The requests of the work carry the mark `CHANGES_SESSION`; any other would wait for the end of this very work. */
  change<T>(work: () => Promise<T>): Promise<T> {
    this.waiting++;
    this.setUnclear(true);
    return this.changesInTurn(async () => {
      const result = await work().finally(() => this.waiting--);
      this.setUnclear(this.waiting > 0);
      return result;
    });
  }

  /** Resolves when the changes that have begun, or wait for their turn, have ended. */
  changesEnded(): Promise<void> {
    return this.changesInTurn(async () => undefined);
  }

  private setUnclear(isUnclear: boolean): void {
    this.isUnclear = isUnclear;
    this.storage.setItem(UNCLEAR, isUnclear);
  }
}
