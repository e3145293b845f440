import { inject } from '@angular/core';
import { userChanges } from '@core/login/session';
import { coverPages } from '@core/navigation/page-change-cover';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import type { OverlayEventDetail } from '@ionic/core';
import { NEVER, fromEvent, map, merge, take } from 'rxjs';
import { topDialog } from './open-dialog';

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

type Open = (kind: unknown, create: () => Promise<Overlay>, options?: OpenOptions) => Promise<Opened | undefined>;

/**
 * Shows overlays, each to the user who is in: none stays for the next one. No second one of a kind opens while the first is
 * on its way: the second tap comes before the first overlay covers the page. Resolves once the overlay is shown, and gives
 * nothing to the second tap.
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
      const closed = overlay.onDidDismiss().then((detail) => {
        watch.unsubscribe();
        return gone === 'user' ? new Promise<never>(() => undefined) : detail;
      });
      await overlay.present();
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
