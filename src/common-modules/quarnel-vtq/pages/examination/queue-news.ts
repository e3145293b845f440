import { Injectable, inject } from '@angular/core';
import { type WebSocketConnection, WebSocketUtils } from '@core/device/web-socket-utils';
import { settings } from '@core/environment/settings';
import type { Id } from '@core/http/server-reply';
import {
  Observable,
  concat,
  filter,
  fromEvent,
  ignoreElements,
  interval,
  map,
  merge,
  of,
  retry,
  share,
  startWith,
  switchMap,
  takeWhile,
  tap,
  throwError,
  timer,
} from 'rxjs';
import type { VtqQueueType } from '../../kiosk-queue';

const SIGN_OF_LIFE = JSON.stringify({ msgContent: 'Tutc Nzye!' });
/** Milliseconds. */
const BETWEEN_SIGNS = 5000;
const BEFORE_NEXT_LINE = 1500;
const LONGEST_PAUSE = 30_000;
/** A web socket does not outlive a longer time in the background. */
const LONG_AWAY = 10_000;

/** Hears over a web socket when something changes in a queue of the health house. */
@Injectable({ providedIn: 'root' })
export class QueueNews {
  private readonly webSocketUtils = inject(WebSocketUtils);

  /**
   * Emits whenever the place of a user may have changed: the server has said so, the line stands (again), and nobody knows
   * what happened before, or the app comes back from the background.
   */
  about(queueType: VtqQueueType, userId: Id): Observable<unknown> {
    const returns = returnsToApp().pipe(share());
    const news = returns.pipe(
      filter((away) => away > LONG_AWAY),
      map(() => BEFORE_NEXT_LINE),
      startWith(0),
      switchMap((pause) => timer(pause).pipe(switchMap(() => this.listen(userId)))),
      filter((message) => !message || queueTypeIn(message) === String(queueType)),
    );
    return merge(returns, news);
  }

  /** Every message, and nothing at all as soon as the line stands. A line that is lost is opened again. */
  private listen(userId: Id): Observable<MessageEvent<string> | undefined> {
    const pause = (_error: unknown, tries: number) =>
      timer(Math.min(BEFORE_NEXT_LINE * 2 ** (tries - 1), LONGEST_PAUSE));
    return this.open(`${settings.serverBaseAddresses.u}?USER${userId}`).pipe(
      switchMap((connection) => merge(of(undefined), messages(connection), signsOfLife(connection))),
      retry({ delay: pause, resetOnSuccess: true }),
    );
  }

  /** A line, which closes with whoever listens; also where that one has left while it was being opened. */
  private open(url: string): Observable<WebSocketConnection> {
    return new Observable((subscriber) => {
      let connection: WebSocketConnection | undefined;
      const close = () => {
        // Another one may have taken its place in the app.
        if (connection && connection === this.webSocketUtils.connection) this.webSocketUtils.closeConnection();
        else connection?.ws.close();
      };
      this.webSocketUtils.create({ url }).then(
        (opened) => {
          connection = opened;
          if (subscriber.closed) close();
          else subscriber.next(opened);
        },
        (error: unknown) => subscriber.error(error),
      );
      return close;
    });
  }
}

/** Fails when the line is lost, whoever has closed it. */
const messages = ({ events }: WebSocketConnection): Observable<MessageEvent<string>> =>
  concat(
    events,
    throwError(() => new Error('The line is lost.')),
  );

const signsOfLife = (connection: WebSocketConnection): Observable<never> =>
  interval(BETWEEN_SIGNS).pipe(
    takeWhile(() => !connection.ended),
    tap(() => connection.send(SIGN_OF_LIFE)),
    ignoreElements(),
  );

/** Emits each time the app shows again, with the milliseconds it was hidden for. */
function returnsToApp(): Observable<number> {
  let hiddenTime = Date.now();
  return fromEvent(document, 'visibilitychange').pipe(
    tap(() => document.hidden && (hiddenTime = Date.now())),
    filter(() => !document.hidden),
    map(() => Date.now() - hiddenTime),
  );
}

function queueTypeIn({ data }: MessageEvent<string>): string | undefined {
  try {
    return String((JSON.parse(data) as { queueType?: unknown } | null)?.queueType);
  } catch {
    return undefined;
  }
}
