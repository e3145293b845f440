/** Two taps as close as this, in time and in place, are one to the user. */
export const SECOND_TAP = { milliseconds: 500, pixels: 30 };

export let latestTap: MouseEvent | undefined;
/** What it has touched, and on which page or dialog: the event itself forgets it. */
let touchedLast: Element | undefined;
let placeOfLast: Element | null | undefined;

document.addEventListener(
  'click',
  (tap) => {
    // A row that passes a tap on to its field does so without a place.
    if (tap.clientX || tap.clientY) {
      const touched = tap.target as Element;
      // What the first one has touched is gone, as a deleted row is: the next row has moved up under the finger.
      const isMovedUp = !touchedLast?.isConnected && placeOfLast?.contains(touched);
      if (isMovedUp && isSecondTap(tap, latestTap)) {
        tap.stopImmediatePropagation();
        tap.preventDefault();
        return;
      }
      latestTap = tap;
      touchedLast = touched;
      placeOfLast = touched.closest('.ion-page, ion-modal, ion-popover');
    }
    // The second one would close the choices that the framework opens.
    if (tap.composedPath().some((touched) => (touched as Partial<Element>).localName === 'ion-select'))
      coverLatestTap();
  },
  { capture: true },
);

// The second one would reach what lies below a dialog that the first one closes.
document.addEventListener(
  'willDismiss',
  ({ target }) => {
    if (touchedLast && (target as Node).contains(touchedLast)) coverLatestTap();
  },
  { capture: true },
);

export function isSecondTap(tap: MouseEvent, first?: MouseEvent): boolean {
  if (!first || tap.timeStamp - first.timeStamp > SECOND_TAP.milliseconds) return false;
  return Math.hypot(tap.clientX - first.clientX, tap.clientY - first.clientY) < SECOND_TAP.pixels;
}

/**
 * Keeps the second tap of a quick pair from the place of the first, which may have done all it was meant to by then, or
 * have brought something else there: the next level of a choice, say.
 */
export function coverLatestTap(): void {
  if (!latestTap) return;
  const { timeStamp, clientX, clientY } = latestTap;
  const rest = timeStamp + SECOND_TAP.milliseconds - performance.now();
  if (rest <= 0) return;
  const { pixels } = SECOND_TAP;
  const cover = document.createElement('div');
  cover.style.cssText = `position: fixed; z-index: 1; width: ${2 * pixels}px; height: ${2 * pixels}px; border-radius: 50%; left: ${clientX - pixels}px; top: ${clientY - pixels}px`;
  document.body.append(cover);
  setTimeout(() => cover.remove(), rest);
}
