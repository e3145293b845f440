import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { RequestFailure } from '@core/http/server-reply';
import { inTurn } from '@core/timing/in-turn';
import { LocalStorageBase } from '@core/state/local-storage';
import { StateService } from '@core/state/state.service';
import {
  BehaviorSubject,
  NEVER,
  type Observable,
  Subject,
  defer,
  distinctUntilChanged,
  filter,
  finalize,
  firstValueFrom,
  map,
  merge,
  race,
  skip,
  switchMap,
  takeUntil,
  timer,
} from 'rxjs';
import { LoginState, loginState } from './login-state';
import { OwnAccount } from './own-account';

/**
 * Whoever sent the request has left, and the login dialog or another user's pages show it. For what a page has only asked
 * for, there is nothing to tell; `underLoading` tells of what the user has sent.
 */
export class UserHasLeft extends RequestFailure {
  override get isTold(): boolean {
    return true;
  }
}

const UNCLEAR = 'session-unclear';
/** How long a change of the user waits for what is on its way, in milliseconds. */
const PATIENCE = 5000;

/*
 * Whatever holds something of a user lets go of it by one of these. They are called where fields are set up.
 */

/**
 * Emits as soon as another user is in: by a login, or by the switch to a relative's account. For what the app itself
 * keeps between pages:
 *
 *     constructor() {
 *       userChanges().subscribe(() => this.cache.clear());
 *     }
 *
 * Who logs in again as the same person finds everything as it was.
 */
export function userChanges(): Observable<void> {
  return inject(Session).changed.pipe(takeUntilDestroyed());
}

/**
 * Emits as soon as the user is out, whether somebody else is in then or nobody. For what goes on without the app, as the
 * phone's services do. Emits at each start without a user, too: the phone may have had no network when the last one left.
 * Where `hasLapsed` of `loginState` is set, the same user mostly comes back, and what serves nobody else may go on.
 */
export function userLeaves(): Observable<unknown> {
  return userIsIn().pipe(filter((isIn) => !isIn));
}

/** Emits when a user has come in, for what `userLeaves` has ended. Who was in when the app started has kept it. */
export function userEnters(): Observable<unknown> {
  return userIsIn().pipe(skip(1), filter(Boolean));
}

/** Between two users there is a moment in which nobody is in. It ends when pages hear of the login. */
function userIsIn(): Observable<boolean> {
  const isLoggedIn = inject(StateService)
    .subscribeState(loginState.stateName)
    .pipe(map(({ state }) => state === LoginState.LoggedIn));
  const changes = userChanges().pipe(map(() => false));
  return merge(isLoggedIn, changes).pipe(distinctUntilChanged(), takeUntilDestroyed());
}

/**
 * Says whether another user has come in since it was last asked. For a page that the switch to a relative leaves open: what
 * it still shows is the former one's, and goes with the next load.
 */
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
 *
 * The server takes a request for whoever is in when it arrives. So what a user has sent arrives before the next one comes
 * in, or never.
 */
@Injectable({ providedIn: 'root' })
export class Session {
  private readonly storage = inject(LocalStorageBase);
  private readonly ownAccount = inject(OwnAccount);
  private readonly usersInTurn = inTurn();
  private readonly changesInTurn = inTurn();
  /** How many changes have not ended yet. */
  private waiting = 0;
  /** How many requests of the pages are. */
  private readonly underWay = new BehaviorSubject(0);
  private readonly patienceEnds = new Subject<void>();
  /** Whose pages are open, also after a logout, when nothing is stored of the user any more. */
  who = this.ownAccount.inUse;

  /** Another object for every user who comes in. What was asked for under the former one is for nobody here. */
  owner: object = {};

  /** Emits with each new owner. Services hear of it by `userChanges`. */
  readonly changed = new Subject<void>();

  /** Emits when the user leaves, and when the next one comes, which ends the change that is running. */
  readonly left = new Subject<void>();

  /** Emits when the user is in the own account again, without having asked for it. */
  readonly relativeLost = new Subject<void>();

  /**
   * A change is under way, or has ended without success: nobody knows whose session it is until it has been renewed. Kept
   * in the storage, since the app may be closed in the middle.
   */
  isUnclear = !!this.storage.getItem<boolean>(UNCLEAR);

  /** Whoever uses the account that is in use now finds nothing of another one's user. Says whether there was one. */
  enter(): boolean {
    // The first user of all finds pages that were built for nobody.
    const isNext = !!this.who && this.who !== this.ownAccount.inUse;
    this.stay();
    if (isNext) this.changeOwner();
    return isNext;
  }

  changeOwner(): void {
    this.owner = {};
    this.changed.next();
  }

  /** The same user goes by another id from now on. */
  stay(): void {
    this.who = this.ownAccount.inUse;
  }

  /** For a login, a switch and a logout. Works as `renew`, once what is on its way has arrived. */
  change<T>(work: () => Promise<T>): Promise<T> {
    return this.usersInTurn(async () => {
      await this.allArrived();
      return this.renew(work);
    });
  }

  /** Nobody is in: whoever comes next waits for nothing that is still on its way, the logout included. */
  cutOff(): void {
    this.patienceEnds.next();
    this.left.next();
  }

  /** A request of a page, from its first try to its answer. */
  follow<T>(request: Observable<T>): Observable<T> {
    const cutOff = this.patienceEnds.pipe(
      map(() => {
        throw new UserHasLeft();
      }),
    );
    return defer(() => {
      this.underWay.next(this.underWay.value + 1);
      return request.pipe(
        takeUntil(cutOff),
        finalize(() => this.underWay.next(this.underWay.value - 1)),
      );
    });
  }

  /**
   * The session of whoever is in begins anew. Requests wait for that, so it waits for none.
   *
   * The requests of the work carry the mark `CHANGES_SESSION`; any other would wait for the end of this very work.
   */
  renew<T>(work: () => Promise<T>): Promise<T> {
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

  private async allArrived(): Promise<void> {
    if (!this.underWay.value) return;
    // After a picture's upload, say, its letter follows at once.
    const isQuiet = this.underWay.pipe(switchMap((count) => (count ? NEVER : timer(0))));
    await firstValueFrom(race(isQuiet, timer(PATIENCE)));
    this.patienceEnds.next();
  }

  private setUnclear(isUnclear: boolean): void {
    this.isUnclear = isUnclear;
    this.storage.setItem(UNCLEAR, isUnclear);
  }
}
