/*
 * Drives the queue with fake time and scripted answers, and checks when the patient waits, is
 * called in or is left alone. enter starts a queue at once and writes its events into happened, in
 * order, while requests counts the polls. Nothing is asked until the clock is moved, because even
 * the first poll hangs on a timer.
 */
import { type Observable, Subject, of, throwError } from 'rxjs';
import type { VideoLine } from './video-order';
import { VideoQueue } from './video-queue';

describe('VideoQueue', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  function enter(ask: () => Observable<VideoLine | null>) {
    const happened: string[] = [];
    const queue = new VideoQueue({
      waits: () => happened.push('waits'),
      calledIn: (roomNo) => happened.push(`called into ${roomNo}`),
      failed: () => undefined,
    });
    const requests = vi.fn(ask);
    queue.enter(requests);
    return { queue, happened, requests };
  }

  // Both conditions have to hold: a count of exactly 0 and a room. The text "0" fails the strict
  // comparison, so that patient goes on waiting.
  it.each<[string, Partial<VideoLine>, boolean]>([
    ['the turn and a room', { lineCount: 0, roomNo: 8 }, true],
    ['the turn without a room', { lineCount: 0 }, false],
    ['a room ahead of the turn', { lineCount: 1, roomNo: 8 }, false],
    ['a count that is no number', { lineCount: '0' as never, roomNo: 8 }, false],
  ])('calls the patient in, or asks again after five seconds: %s', (_case, line, isCalledIn) => {
    const { queue, happened, requests } = enter(() => of({ id: 1, ...line }));
    // Moving by 0 ms is enough to fire the first poll.
    vi.advanceTimersByTime(0);
    expect(happened).toEqual([isCalledIn ? 'called into 8' : 'waits']);
    vi.advanceTimersByTime(5000);
    expect(requests).toHaveBeenCalledTimes(isCalledIn ? 1 : 2);
    expect(queue.isOpen).toBe(!isCalledIn);
  });

  it('shows the way out although no answer comes, and goes on after a failure', () => {
    // One answer for each poll: silence at 0 s, a failure at 5 s, three people ahead at 10 s.
    const answers = [new Subject<VideoLine>(), throwError(() => new Error()), of({ id: 1, lineCount: 3 })];
    const { queue, happened } = enter(() => answers.shift()!);
    vi.advanceTimersByTime(0);
    expect(happened).toEqual([]);
    // The event comes from the one-second timer here, as no answer has arrived.
    vi.advanceTimersByTime(1000);
    expect(happened).toEqual(['waits']);
    vi.advanceTimersByTime(4000);
    // The clock stands at 1000 + 4000 = 5000 ms, where the second poll has just failed.
    expect(queue.isSilent).toBe(true);
    vi.advanceTimersByTime(5000);
    expect([queue.isSilent, queue.lineCount]).toEqual([false, 3]);
  });

  it('asks in one poll only, and ignores what comes after the patient has left', () => {
    const answer = new Subject<VideoLine>();
    const { queue, happened, requests } = enter(() => answer);
    // Does nothing, because the queue is still open.
    queue.enter(requests);
    vi.advanceTimersByTime(0);
    expect(requests).toHaveBeenCalledTimes(1);
    answer.next({ id: 1, lineCount: 2 });
    const over = vi.fn();
    queue.whenOver(over);
    queue.leave();
    // Would call the patient into room 8 if leave had not ended the subscription.
    answer.next({ id: 1, lineCount: 0, roomNo: 8 });
    // Long enough for four more polls, at 5, 10, 15 and 20 seconds, had the timer survived.
    vi.advanceTimersByTime(20_000);
    expect([happened, queue.lineCount]).toEqual([['waits'], 0]);
    expect(requests).toHaveBeenCalledTimes(1);
    expect(over).toHaveBeenCalledOnce();
  });
});
