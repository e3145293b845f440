/*
 * Runs the real player against an audio element whose state and clock belong to the test. A tap
 * goes through the component's button to the faked `play` or `pause`, which changes `state` and
 * sends the event that the component waits for; `see` then reads the seconds and the playing mark
 * from the page. The fake timers have to be in place before a tap, because both the recording and
 * the countdown run on intervals.
 */
import { TestBed } from '@angular/core/testing';
import { AudioPlayerComponent } from './audio-player.component';

describe('audio player', () => {
  beforeEach(() => vi.useFakeTimers());
  afterEach(() => vi.useRealTimers());

  /** A player whose audio element plays a recording of 7.2 s along the test's clock. */
  const show = () => {
    const fixture = TestBed.createComponent(AudioPlayerComponent);
    fixture.detectChanges();
    const element: HTMLElement = fixture.nativeElement;
    const state = { duration: 7.2, currentTime: 0, paused: true, ended: false, startable: true };
    const audio = element.querySelector('audio')!;
    let clock: ReturnType<typeof setInterval>;
    // A second pause sends no event, as with a real element.
    const pause = () => {
      if (state.paused) return;
      state.paused = true;
      clearInterval(clock);
      audio.dispatchEvent(new Event('pause'));
    };
    const play = async () => {
      if (state.ended) state.currentTime = 0;
      state.paused = state.ended = false;
      // The event goes out before the failure, so the component already counts as playing and has
      // to be brought back by its own `stop`.
      audio.dispatchEvent(new Event('play'));
      if (!state.startable) throw new Error('NotSupportedError');
      clock = setInterval(() => {
        state.currentTime = Math.min(state.currentTime + 0.1, state.duration);
        if (state.currentTime < state.duration) return;
        // Set before the pause, whose handler reads `ended` to work out the seconds left.
        state.ended = true;
        pause();
      }, 100);
    };
    for (const name of ['duration', 'currentTime', 'paused', 'ended'] as const) {
      Object.defineProperty(audio, name, { get: () => state[name] });
    }
    Object.assign(audio, { play, pause });
    const see = () => {
      fixture.detectChanges();
      return [element.querySelector('.muted')?.textContent, !!element.querySelector('.playing')];
    };
    const tap = async () => {
      element.querySelector('button')!.click();
      // Advancing by nothing still lets the promise of `play` settle, after which the component
      // starts its countdown.
      await vi.advanceTimersByTimeAsync(0);
    };
    return { element, state, see, tap, load: () => audio.dispatchEvent(new Event('loadedmetadata')) };
  };

  it('counts down, stops where it was paused, and starts anew after the end', async () => {
    const { see, tap, load } = show();
    expect(see()).toEqual([undefined, false]);
    load();
    expect(see()).toEqual(['8"', false]);
    await tap();
    // After 25 ticks the position is about 2.5 s, and 7.2 - 2.5 = 4.7 is rounded up to 5.
    await vi.advanceTimersByTimeAsync(2550);
    expect(see()).toEqual(['5"', true]);
    await tap();
    await vi.advanceTimersByTimeAsync(5000);
    expect(see()).toEqual(['5"', false]);
    await tap();
    await vi.advanceTimersByTimeAsync(5000);
    expect(see()).toEqual(['0"', false]);
    // The pause event at the end has stopped the countdown, too.
    expect(vi.getTimerCount()).toBe(0);
    await tap();
    expect(see()).toEqual(['8"', true]);
  });

  it('falls silent for the next message, and when its own page is left', async () => {
    const [first, second] = [show(), show()];
    // This event does not bubble, so the listener on the document gets it in the capture phase.
    const leave = (page: HTMLElement) => page.dispatchEvent(new Event('ionViewWillLeave'));
    const heard = () => [first, second].map(({ see }) => see()[1]);
    await first.tap();
    await second.tap();
    expect(heard()).toEqual([false, true]);
    leave(first.element);
    // The first page does not contain the element that is heard now, so leaving it changes
    // nothing.
    expect(heard()).toEqual([false, true]);
    leave(second.element);
    expect(heard()).toEqual([false, false]);
    await first.tap();
    expect(heard()).toEqual([true, false]);
  });

  it('stays still when a recording cannot be played', async () => {
    const { state, see, tap } = show();
    state.startable = false;
    await tap();
    expect([see(), vi.getTimerCount()]).toEqual([[undefined, false], 0]);
  });
});
