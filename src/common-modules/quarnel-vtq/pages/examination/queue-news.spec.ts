/*
 * Plays the server end of a web socket to check when a listener to the queue is told that
 * something may have changed. The setup subscribes, lets the fake socket open and forgets the
 * emission this causes, so a test starts with one standing line and a clean count. Clock and page
 * visibility are faked too, which lets long pauses pass at once. Sockets gather in one list in the
 * order they were made, and the last is the current line.
 */
import { TestBed } from '@angular/core/testing';
import { WebSocketUtils } from '@core/device/web-socket-utils';
import { settings } from '@core/environment/settings';
import type { Subscription } from 'rxjs';
import { VtqQueueType } from '../../kiosk-queue';
import { QueueNews } from './queue-news';

/** A socket of a server that this test plays. */
class FakeSocket extends EventTarget {
  static readonly OPEN = 1;
  static all: FakeSocket[] = [];
  static get open() {
    return FakeSocket.all.filter(({ readyState }) => readyState === 1);
  }
  readyState = 0;
  readonly sent: string[] = [];

  constructor(readonly url: string) {
    super();
    FakeSocket.all.push(this);
  }
  answer() {
    this.readyState = 1;
    this.dispatchEvent(new Event('open'));
  }
  say(data: string) {
    this.dispatchEvent(new MessageEvent('message', { data }));
  }
  send(text: string) {
    this.sent.push(text);
  }
  close() {
    this.readyState = 3;
    // The event comes only after close() has returned, as with a real socket.
    queueMicrotask(() => this.dispatchEvent(new Event('close')));
  }
}

describe('news of the queue', () => {
  const heard = vi.fn();
  let listening: Subscription;
  // The async form also lets promises settle, and a line is handed on in a promise callback.
  const wait = (time: number) => vi.advanceTimersByTimeAsync(time);
  const latest = () => FakeSocket.all.at(-1)!;
  async function connect() {
    latest().answer();
    await wait(0);
  }
  // The clock is faked too, so the listener works out an absence of exactly this length.
  async function hide(time: number) {
    const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
    document.dispatchEvent(new Event('visibilitychange'));
    await wait(time);
    hidden.mockReturnValue(false);
    document.dispatchEvent(new Event('visibilitychange'));
  }

  beforeEach(async () => {
    vi.useFakeTimers();
    vi.stubGlobal('WebSocket', FakeSocket);
    FakeSocket.all = [];
    listening = TestBed.inject(QueueNews).about(VtqQueueType.ExaminationB, 7).subscribe(heard);
    await wait(0);
    await connect();
    heard.mockClear();
  });
  afterEach(() => {
    listening.unsubscribe();
    vi.unstubAllGlobals();
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  it('are those of the own queue, over a line that is kept alive', async () => {
    expect(latest().url).toBe(`${settings.serverBaseAddresses.u}?USER7`);
    // None names queue 2: one has another queue, one is no JSON, and the rest carry no queueType.
    ['{"queueType":1}', 'hello', 'null', '{}', '[2]'].forEach((text) => latest().say(text));
    expect(heard).not.toHaveBeenCalled();
    latest().say('{"queueType":2}');
    expect(heard).toHaveBeenCalledOnce();
    await wait(10_000);
    expect(latest().sent).toEqual(Array(2).fill('{"msgContent":"Tutc Nzye!"}'));
  });

  it('go on after a lost line, and make up for what was missed', async () => {
    latest().close();
    await wait(1500);
    expect(FakeSocket.all).toHaveLength(2);
    latest().dispatchEvent(new Event('error'));
    // A second loss in a row doubles the pause, 1500 * 2 = 3000 ms, as no line has stood in
    // between.
    await wait(3000);
    expect(FakeSocket.all).toHaveLength(3);
    expect(heard).not.toHaveBeenCalled();
    await connect();
    expect(heard).toHaveBeenCalledOnce();
    latest().say('{"queueType":2}');
    expect(heard).toHaveBeenCalledTimes(2);
  });

  it.each([
    [9000, 1],
    [11_000, 2],
  ])('are asked for after %i ms in the background, which leaves line %i', async (time, lines) => {
    await hide(time);
    // The return itself is the one emission; a new line adds its own only once it stands.
    expect(heard).toHaveBeenCalledOnce();
    await wait(1500);
    expect(FakeSocket.all).toHaveLength(lines);
    if (lines > 1) await connect();
    expect(FakeSocket.open).toEqual([latest()]);
  });

  it('go on where the app has closed the line itself, as for a switch to another account that was refused', async () => {
    TestBed.inject(WebSocketUtils).closeConnection();
    await wait(1500);
    await connect();
    expect(heard).toHaveBeenCalledOnce();
    expect(FakeSocket.open).toEqual([latest()]);
  });

  it('leave no line open, not even one that opens late', async () => {
    await hide(11_000);
    await wait(1500);
    listening.unsubscribe();
    await connect();
    expect(FakeSocket.open).toEqual([]);
    // Twice the longest pause between attempts, so a retry still pending would show as a third
    // socket.
    await wait(60_000);
    expect(FakeSocket.all).toHaveLength(2);
  });
});
