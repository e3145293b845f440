/*
 * Checks where toasts stand and what drives them off, under fake timers and with a fake in place
 * of the framework's toast. The fakes enter the shared `screen` list when presented and leave it
 * when dismissed, while `ToastUtils` writes their place into `style.translate`, from which the
 * tests read it back. `show` waits until that has happened, so positions can be compared right
 * after it.
 */
import { TestBed } from '@angular/core/testing';
import { ToastController } from '@ionic/angular/toast-controller';
import { ToastUtils } from './toast-utils';

describe('toasts', () => {
  /** What stands on the screen, with its distance from the middle or from its edge. */
  const screen: FakeToast[] = [];

  /** As high as its message has lines, and away by itself like the framework's. */
  class FakeToast extends EventTarget {
    readonly style = { translate: '' };
    readonly shadowRoot = { querySelector: () => ({ clientHeight: this.height }) };

    constructor(
      readonly message: string,
      readonly position: string,
      readonly duration: number,
    ) {
      super();
    }
    get height(): number {
      return 22 + 20 * this.message.split('\n').length;
    }
    get top(): number {
      // The shift counts from the usual place, which in the middle is the toast's centre: a
      // one-line toast is 42 high, so unmoved its top is 0 - 21 = -21. A toast that has not been
      // placed throws here.
      return Number(/ (\S+)px/.exec(this.style.translate)![1]) - (this.position === 'middle' ? this.height / 2 : 0);
    }
    async present() {
      screen.push(this);
      this.dispatchEvent(new Event('willPresent'));
      setTimeout(() => this.dismiss(), this.duration);
    }
    async dismiss() {
      // A toast that the service has dismissed is dismissed again by its own timer, so it may be
      // gone already.
      if (screen.includes(this)) screen.splice(screen.indexOf(this), 1);
      this.dispatchEvent(new Event('didDismiss'));
    }
  }

  beforeEach(() => {
    vi.useFakeTimers();
    screen.length = 0;
    const create = async ({ message, position, duration }: FakeToast) => new FakeToast(message, position, duration);
    TestBed.configureTestingModule({ providers: [{ provide: ToastController, useValue: { create } }] });
  });
  afterEach(() => vi.useRealTimers());

  const show = async (message: string, position: 'top' | 'middle' | 'bottom') => {
    await TestBed.inject(ToastUtils).showToast(message, 2000, position);
    await vi.advanceTimersByTimeAsync(0);
  };

  it.each(['top', 'middle', 'bottom'] as const)(
    'stay readable and on the screen, however many come: %s',
    async (place) => {
      vi.stubGlobal('innerHeight', 568);
      for (let count = 0; count < 40; count++) {
        await show(`${count}${'\n'.repeat(count % 4)}`, place);
        const rows = screen
          .map(({ top, height }) => (place === 'bottom' ? [-top, height - top] : [top, top + height]))
          .sort(([one], [other]) => one - other);
        expect(screen.at(-1)!.message).toMatch(`${count}`);
        expect(rows.at(-1)![1]).toBeLessThan(place === 'middle' ? 284 : 568);
        for (const [index, [top]] of rows.slice(1).entries()) expect(top).toBeGreaterThan(rows[index][1]);
        // The longer wait after each tenth toast lets older ones run out while later ones stand,
        // so that freed room is used again too.
        await vi.advanceTimersByTimeAsync(count % 10 ? 100 : 1500);
      }
      vi.unstubAllGlobals();
    },
  );

  it('leave a dialog that opens to be read, unless they give a reason', async () => {
    await show('已满员', 'middle');
    await TestBed.inject(ToastUtils).showToast('没有收到答复', 5000, 'middle', { givesWay: true });
    await vi.advanceTimersByTimeAsync(0);
    document.dispatchEvent(new CustomEvent('ionAlertWillPresent'));
    expect(screen.map(({ message }) => message)).toEqual(['已满员']);
  });

  it('go to their usual place again once it is free, and a repeated one takes the place of the first', async () => {
    await show('甲', 'middle');
    for (let count = 0; count < 3; count++) {
      await show('乙', 'middle');
      // The second 乙 comes after 600 ms and is dropped as just told. The third, after 1200,
      // replaces the first and keeps its top: 甲 ends at 21, and a gap of 8 makes 29.
      await vi.advanceTimersByTimeAsync(600);
    }
    expect(screen.map(({ top }) => top)).toEqual([-21, 29]);
    await vi.advanceTimersByTimeAsync(2000);
    await show('丙', 'middle');
    expect(screen.map(({ top }) => top)).toEqual([-21]);
  });
});
