/** So that the same app gives the same pictures on any day: the phones always show this moment, and the platform begins with it. */
export const MOMENT = new Date('2026-10-20T10:00:00+08:00');

/** The platform’s clock: it counts the days of the samples from today, and goes on while the app is used. */
export function pinClock(): void {
  const Real = Date;
  const ahead = MOMENT.getTime() - Real.now();
  globalThis.Date = class extends Real {
    constructor(...parts: []) {
      if (parts.length) super(...parts);
      else super(Real.now() + ahead);
    }
    static override now = () => Real.now() + ahead;
  } as DateConstructor;
}
