import { ElementRef, inject } from '@angular/core';
import { Answers } from '@core/http/answers';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import { type LoadingTexts, pageOverlay } from '@core/overlays/loading-overlay';
import { NEVER, startWith, switchMap, take, timer } from 'rxjs';

/** Without any answer. A long list needs several on a slow line, and would lose its place. */
const PATIENCE = 8000;
/** The overlay of the change itself has just gone: on an ordinary line, a second one would only flash. */
const DELAY = 1000;

type CoverOutdated = (loaded: Promise<boolean>, drop: () => void, texts?: LoadingTexts) => Promise<boolean>;

/**
 * Keeps the user's taps from what a change has made outdated, until it has loaded again. On a dead line the user could not
 * even go back meanwhile: after a while the overlay goes, and what it has covered with it. Below another page, where nobody
 * waits, it stays.
 */
export function coverOutdated(): CoverOutdated {
  const host = inject<ElementRef<Node>>(ElementRef).nativeElement;
  const pageOnScreen = inject(PageOnScreen);
  const openOverlay = pageOverlay(DELAY);
  const silence = inject(Answers).pipe(
    startWith(undefined),
    switchMap(() => timer(PATIENCE)),
  );

  return (loaded, drop, texts) => {
    const closeOverlay = openOverlay(texts);
    const lineIsDead = pageOnScreen.shows(host).pipe(
      switchMap((isShown) => (isShown ? silence : NEVER)),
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
