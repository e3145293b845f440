import { ElementRef, inject } from '@angular/core';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import { type LoadingTexts, pageOverlay } from '@core/overlays/loading-overlay';
import { NEVER, switchMap, take, timer } from 'rxjs';

/** More than a slow line takes for a long list, whose place would be lost. */
const PATIENCE = 8000;

type CoverOutdated = (loaded: Promise<boolean>, drop: () => void, texts?: LoadingTexts) => Promise<boolean>;

/**
 * Keeps the user's taps from what a change has made outdated, until it has loaded again. On a dead line the user could not
 * even go back meanwhile: after a while the overlay goes, and what it has covered with it. Below another page, where nobody
 * waits, it stays.
 */
export function coverOutdated(): CoverOutdated {
  const host = inject<ElementRef<Node>>(ElementRef).nativeElement;
  const pageOnScreen = inject(PageOnScreen);
  const openOverlay = pageOverlay();

  return (loaded, drop, texts) => {
    const closeOverlay = openOverlay(texts);
    const lineIsDead = pageOnScreen.shows(host).pipe(
      switchMap((isShown) => (isShown ? timer(PATIENCE) : NEVER)),
      take(1),
    );
    const waiting = lineIsDead.subscribe(() => {
      drop();
      closeOverlay();
    });
    return loaded.finally(() => {
      waiting.unsubscribe();
      closeOverlay();
    });
  };
}
