import { inject } from '@angular/core';
import { userChanges } from '@core/login/session';
import { coverPages } from '@core/navigation/page-change-cover';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import type { OverlayEventDetail } from '@ionic/core';
import { NEVER, fromEvent, map, merge, take } from 'rxjs';
import { topDialog } from './open-dialog';
import { isSecondTap, latestTap } from './second-tap';

interface Overlay {
  present(): Promise<void>;
  dismiss(data?: unknown, role?: string): Promise<boolean>;
  onDidDismiss(): Promise<OverlayEventDetail>;
  remove(): void;
}

interface OpenOptions {
  /** The overlay belongs to the page or dialog that it opens over, and goes with it as if the user had cancelled it. */
  goesWithPage?: boolean;
}

interface Opened {
  /** How it was closed. Whoever waits for the answer of a user who has left waits for ever. */
  closed: Promise<OverlayEventDetail>;
}

/** Nobody closes, by a tap beside it, what has appeared less than these many milliseconds ago. */
const UNREAD = 300;

type Open = (kind: unknown, create: () => Promise<Overlay>, options?: OpenOptions) => Promise<Opened | undefined>;

/**
 * Shows overlays, each to the user who is in: none stays for the next one. No second one of a kind opens while the first is
 * on its way: the second tap comes before the first overlay covers the page. One that comes later does not answer, unread,
 * what the first has opened. Resolves once the overlay is shown, and gives nothing to the second tap.
 */
export function openOnce(): Open {
  const pageOnScreen = inject(PageOnScreen);
  const userChanged = userChanges().pipe(map(() => 'user'));
  const opening = new Set<unknown>();

  const placeLeft = () => {
    const dialog = topDialog();
    const page = pageOnScreen.element;
    if (dialog) return fromEvent(dialog, 'willDismiss');
    return page ? fromEvent(page, 'ionViewWillLeave') : NEVER;
  };

  return async (kind, create, { goesWithPage } = {}) => {
    if (opening.has(kind)) return undefined;
    opening.add(kind);
    const openedBy = latestTap;
    const uncover = coverPages();
    let close: (() => void) | undefined;
    let gone: string | undefined;
    const watch = merge(userChanged, goesWithPage ? placeLeft().pipe(map(() => 'place')) : NEVER)
      .pipe(take(1))
      .subscribe((what) => {
        gone = what;
        close?.();
      });
    try {
      const overlay = await create();
      close = () => void overlay.dismiss(undefined, 'cancel');
      if (gone) {
        overlay.remove();
        return undefined;
      }
      let appearedAt = Infinity;
      watch.add(
        fromEvent<MouseEvent>(document, 'click', { capture: true }).subscribe((tap) => {
          const touched = tap.composedPath() as Partial<Element>[];
          const isBeside = touched.some(({ localName }) => localName === 'ion-backdrop');
          const isHasty = isSecondTap(tap, openedBy) || (isBeside && performance.now() < appearedAt + UNREAD);
          if (isHasty && touched.includes(overlay as Partial<Element>)) tap.stopImmediatePropagation();
        }),
      );
      const closed = overlay.onDidDismiss().then((detail) => {
        watch.unsubscribe();
        return gone === 'user' ? new Promise<never>(() => undefined) : detail;
      });
      await overlay.present();
      appearedAt = performance.now();
      return { closed };
    } catch (error) {
      watch.unsubscribe();
      throw error;
    } finally {
      uncover();
      opening.delete(kind);
    }
  };
}
