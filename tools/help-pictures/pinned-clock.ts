/**
 * So that the same app gives the same pictures on any day: the phones always show this moment, and the platform begins
 * with it.
 */
export const MOMENT = new Date('2026-10-20T10:00:00+08:00');

/**
 * The platform’s clock, by which it counts the days of the samples. It begins anew, and only creeps: what is done first is
 * the older, yet pictures show the same second however long the way took.
 */
export function pinClock(): void {
  const Former = Date;
  const began = performance.now();
  const now = () => MOMENT.getTime() + Math.floor((performance.now() - began) / 100);
  globalThis.Date = class extends Former {
    constructor(...parts: []) {
      if (parts.length) super(...parts);
      else super(now());
    }
    static override now = now;
  } as DateConstructor;
}
