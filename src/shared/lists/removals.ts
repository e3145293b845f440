import { SECOND_TAP } from '@core/overlays/second-tap';

/**
 * For a "×" that asks nothing: the next row moves up under the finger, and the second tap of a quick pair would take that
 * one, too. Says whether this is the first one:
 *
 *     private readonly mayRemove = removals();
 *
 *     removeDoctor(position: number) {
 *       if (this.mayRemove()) this.doctors.splice(position, 1);
 *     }
 */
export function removals(): () => boolean {
  let last = -Infinity;
  return () => {
    const now = performance.now();
    if (now - last < SECOND_TAP.milliseconds) return false;
    last = now;
    return true;
  };
}
