import { DestroyRef, ElementRef, NgZone, inject } from '@angular/core';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import { LoadingController } from '@ionic/angular/loading-controller';
import { NEVER, Observable, switchMap } from 'rxjs';
import { SCREEN_COVER } from './open-dialog';

/** A wait that is over sooner needs no words: they would only flicker. */
const MOMENT = 300;

export interface LoadingTexts {
  /** Shown beside the spinner. One that changes is asked for ten times a second. */
  message?: string | (() => string);
  /** Take the message's place while a long call runs, after these many milliseconds: `{ 2000: '马上就好' }`. */
  laterMessages?: Record<number, string>;
}

/** Gives the function that closes the overlay. */
type OpenOverlay = (texts?: LoadingTexts) => () => void;

/**
 * An overlay that belongs to the page on which it is made: it goes while another page covers that one, and ends with it.
 * Pages take `underLoading`, which opens and closes it. It shows after this many milliseconds.
 */
export function pageOverlay(delay = MOMENT): OpenOverlay {
  const host = inject<ElementRef<Node>>(ElementRef).nativeElement;
  const coverWhileShown = whileShown(delay);
  const open = new Set<() => void>();
  inject(DestroyRef).onDestroy(() => open.forEach((close) => close()));

  return (texts) => {
    const covering = coverWhileShown(host, texts).subscribe();
    const close = () => {
      covering.unsubscribe();
      open.delete(close);
    };
    open.add(close);
    return close;
  };
}

/** The same for a service, whose overlay belongs to the page that is on the screen when it opens. */
export function screenOverlay(): OpenOverlay {
  const pageOnScreen = inject(PageOnScreen);
  const coverWhileShown = whileShown();
  return (texts) => {
    const covering = coverWhileShown(pageOnScreen.element ?? document.body, texts).subscribe();
    return () => covering.unsubscribe();
  };
}

function whileShown(delay = MOMENT) {
  const pageOnScreen = inject(PageOnScreen);
  const openOverlay = loadingOverlay(delay);
  return (part: Node, texts?: LoadingTexts) =>
    pageOnScreen.shows(part).pipe(switchMap((isShown) => (isShown ? new Observable(() => openOverlay(texts)) : NEVER)));
}

/** Keeps the user's taps from the whole app at once, and says after a moment what it waits for. */
function loadingOverlay(delay: number): OpenOverlay {
  const loadingController = inject(LoadingController);
  const zone = inject(NgZone);

  return ({ message, laterMessages = {} } = {}) => {
    const cover = coverScreen();
    let overlay: HTMLIonLoadingElement | undefined;
    let shown: Promise<void> | undefined;
    let ended = false;
    const text = () => (typeof message === 'function' ? message() : message);
    const show = async () => {
      overlay = await loadingController.create({ message: text() });
      if (ended) return overlay.remove();
      await overlay.present();
      cover.remove();
    };
    const say = (other = message) => {
      message = other;
      if (overlay) overlay.message = text();
    };
    const changes = typeof message === 'function' ? zone.runOutsideAngular(() => setInterval(say, 100)) : undefined;
    const timers = [
      setTimeout(() => (shown = show()), delay),
      ...Object.entries(laterMessages).map(([time, text]) => setTimeout(() => say(text), Number(time))),
    ];
    return () => {
      ended = true;
      timers.forEach(clearTimeout);
      clearInterval(changes);
      cover.remove();
      // The framework ignores the closing of an overlay that is not shown yet.
      void shown?.then(() => overlay?.dismiss());
    };
  };
}

/** Lies over all that is open, and below what opens later: the work itself may have a question. */
function coverScreen(): HTMLElement {
  const overlays = [...document.querySelectorAll<HTMLElement>('ion-modal, ion-popover, ion-alert, ion-action-sheet')];
  const highest = Math.max(1000, ...overlays.map(({ style }) => Number(style.zIndex)));
  const cover = document.createElement('div');
  cover.className = SCREEN_COVER;
  cover.style.cssText = `position: fixed; inset: 0; z-index: ${highest}`;
  (document.querySelector('ion-app') ?? document.body).append(cover);
  return cover;
}
