/*
 * Taps the debug switch under fake timers and reads its state back from localStorage, where the
 * switch is kept.
 */
import { TestBed } from '@angular/core/testing';
import { ErudaDebug } from './eruda-debug';

describe('ErudaDebug', () => {
  const isOn = () => localStorage.getItem('ZELKORIN_IS_ERUDA_ON') === '1';

  beforeEach(() => {
    vi.useFakeTimers();
    vi.spyOn(console, 'log').mockReturnValue();
    vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null);
    localStorage.clear();
  });
  afterEach(() => vi.useRealTimers());

  it('turns the switch on the eleventh tap of a run without a long pause', () => {
    const erudaDebug = TestBed.inject(ErudaDebug);
    const tap = (times: number) => {
      for (let count = 0; count < times; count++) {
        // One millisecond short of the 3000 that reset the count.
        vi.advanceTimersByTime(2999);
        erudaDebug.clickSummonEruda();
      }
    };
    tap(10);
    // The tenth tap's timer fires here, so the count restarts at 0 and ten more taps still switch
    // nothing.
    vi.advanceTimersByTime(3000);
    tap(10);
    expect(isOn()).toBe(false);
    tap(1);
    expect(isOn()).toBe(true);
    tap(11);
    expect(isOn()).toBe(false);
  });
});
