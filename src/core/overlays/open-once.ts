import { inject } from '@angular/core';
import { coverPages } from '@core/navigation/page-change-cover';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import { topDialog } from './open-dialog';

interface Overlay {
  present(): Promise<void>;
  dismiss(data?: unknown, role?: string): Promise<boolean>;
  remove(): void;
}

interface OpenOptions {
  /** The overlay belongs to the page or dialog that it opens over, and goes with it as if the user had cancelled it. */
  goesWithPage?: boolean;
}

type Open = <O extends Overlay>(
  kind: unknown,
  create: () => Promise<O>,
  options?: OpenOptions,
) => Promise<O | undefined>;

/**
 * Shows overlays, but no second one of a kind while the first is on its way: the second tap comes before the first
 * overlay covers the page. Gives the overlay once it is shown, and nothing to the second tap.
 */
export function openOnce(): Open {
  const pageOnScreen = inject(PageOnScreen);
  const opening = new Set<unknown>();

  return async (kind, create, { goesWithPage } = {}) => {
    if (opening.has(kind)) return undefined;
    opening.add(kind);
    const uncover = coverPages();
    let close: (() => void) | undefined;
    let isLeft = false;
    const leave = () => {
      isLeft = true;
      close?.();
    };
    const dialog = topDialog();
    if (goesWithPage && dialog) dialog.addEventListener('willDismiss', leave, { once: true });
    else if (goesWithPage) pageOnScreen.element?.addEventListener('ionViewWillLeave', leave, { once: true });
    try {
      const overlay = await create();
      close = () => void overlay.dismiss(undefined, 'cancel');
      if (isLeft) overlay.remove();
      else await overlay.present();
      return isLeft ? undefined : overlay;
    } finally {
      uncover();
      opening.delete(kind);
    }
  };
}
