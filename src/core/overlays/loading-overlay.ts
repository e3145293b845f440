import { DestroyRef, ElementRef, inject } from '@angular/core';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import { LoadingController } from '@ionic/angular/loading-controller';
import { NEVER, Observable, switchMap } from 'rxjs';
import { SCREEN_COVER } from './open-dialog';

/** A wait that is over sooner needs no words: they would only flicker. */
const MOMENT = 300;

export interface LoadingTexts {
  /** Shown beside the spinner. */
  message?: string;
  /** Take the message's place while a long call runs, after these many milliseconds: `{ 2000: '马上就好' }`. */
  laterMessages?: Record<number, string>;
}

/** Gives the function that closes the overlay. */
export type OpenOverlay = (texts?: LoadingTexts) => () => void;

/**
 * An overlay that belongs to the page on which it is made: it goes while another page covers that one, and ends with it.
 * Pages take `underLoading`, which opens and closes it.
 */
export function pageOverlay(): OpenOverlay {
  const host = inject<ElementRef<Node>>(ElementRef).nativeElement;
  const pageOnScreen = inject(PageOnScreen);
  const openOverlay = loadingOverlay();
  const open = new Set<() => void>();
  inject(DestroyRef).onDestroy(() => open.forEach((close) => close()));

  return (texts) => {
    const covering = pageOnScreen
      .shows(host)
      .pipe(switchMap((isShown) => (isShown ? new Observable(() => openOverlay(texts)) : NEVER)))
      .subscribe();
    const close = () => {
      covering.unsubscribe();
      open.delete(close);
    };
    open.add(close);
    return close;
  };
}

/**
 * Keeps the user's taps from the whole app at once, and says after a moment what it waits for:
 *
 *     const openOverlay = loadingOverlay();
 *     const closeOverlay = openOverlay({ message: '保存中...' });
 */
export function loadingOverlay(): OpenOverlay {
  const loadingController = inject(LoadingController);

  return ({ message, laterMessages = {} } = {}) => {
    const cover = coverScreen();
    let overlay: HTMLIonLoadingElement | undefined;
    let shown: Promise<void> | undefined;
    let ended = false;
    const show = async () => {
      overlay = await loadingController.create({ message });
      if (ended) return overlay.remove();
      await overlay.present();
      cover.remove();
    };
    const say = (text: string) => {
      message = text;
      if (overlay) overlay.message = text;
    };
    const timers = [
      setTimeout(() => (shown = show()), MOMENT),
      ...Object.entries(laterMessages).map(([time, text]) => setTimeout(() => say(text), Number(time))),
    ];
    return () => {
      ended = true;
      timers.forEach(clearTimeout);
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
