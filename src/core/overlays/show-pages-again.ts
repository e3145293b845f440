import { openDialog } from './open-dialog';

/**
 * The framework hides the pages from screen readers while an overlay is open. When two overlays leave at the same time,
 * as at the end of a login, each trusts the other to show the pages again, and they would stay hidden.
 */
export function showPagesAgain(): void {
  document.addEventListener('didDismiss', () =>
    // The framework takes the overlay away right after it has told of its end.
    queueMicrotask(() => {
      const isLoading = document.querySelector('ion-loading:not(.overlay-hidden)');
      if (!openDialog() && !isLoading) document.querySelector('ion-router-outlet')?.removeAttribute('aria-hidden');
    }),
  );
}
