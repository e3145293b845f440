/** So that the same app gives the same pictures on any day. The samples’ days are counted from it. */
export const CLOCK_START = '2026-10-20T10:00:00+08:00';

/** Runs in the tool, where the platform is, and in the browser: the clock begins anew there, and goes on from then. */
export function pinClock(start: string): void {
  const Real = Date;
  const ahead = Real.parse(start) - Real.now();
  globalThis.Date = class extends Real {
    constructor(...parts: []) {
      if (parts.length) super(...parts);
      else super(Real.now() + ahead);
    }
    static override now = () => Real.now() + ahead;
  } as DateConstructor;
}
