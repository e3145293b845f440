import type { Id } from '@core/http/server-reply';
import { type Observable, type Subscription, catchError, mergeMap, of, timer } from 'rxjs';
import type { VideoLine } from './video-order';

const BETWEEN_REQUESTS = 5000;
/** Whoever is not called in by then sees that the tap has worked, and the way out. */
const PATIENCE = 1000;

interface QueueEvents {
  /** It is not the patient's turn yet, or nobody knows. */
  waits: () => void;
  /** The patient is out of the queue, and expected in the room. */
  calledIn: (roomNo: Id) => void;
  /** A request has failed. The next one follows all the same. */
  failed: (error: unknown) => void;
}

/** A patient's place in the queue before the video room. It is asked after again and again, by one poll at most. */
export class VideoQueue {
  /** As the platform gave it last. */
  line?: VideoLine;
  /** The latest request has failed. */
  isSilent = false;

  private polling?: Subscription;

  constructor(private readonly events: QueueEvents) {}

  get isOpen(): boolean {
    return !!this.polling && !this.polling.closed;
  }

  /** The last count of those ahead. */
  get lineCount(): number | undefined {
    return this.line ? this.line.lineCount : 0;
  }

  enter(ask: () => Observable<VideoLine | null>): void {
    if (this.isOpen) return;
    this.polling = timer(0, BETWEEN_REQUESTS)
      .pipe(
        mergeMap(() =>
          ask().pipe(
            catchError((error: unknown) => {
              this.events.failed(error);
              return of(undefined);
            }),
          ),
        ),
      )
      .subscribe((line) => this.take(line));
    this.polling.add(timer(PATIENCE).subscribe(() => this.events.waits()));
  }

  /** Answers that are still on their way are for nobody. */
  leave(): void {
    this.line = undefined;
    this.polling?.unsubscribe();
  }

  /** Hears of the end of this wait, also where that has come already. */
  whenOver(act: () => void): void {
    if (this.polling) this.polling.add(act);
    else act();
  }

  private take(line: VideoLine | null | undefined): void {
    this.isSilent = line === undefined;
    this.line = line ?? this.line;
    if (line?.lineCount === 0 && line.roomNo) {
      this.leave();
      this.events.calledIn(line.roomNo);
    } else {
      this.events.waits();
    }
  }
}
