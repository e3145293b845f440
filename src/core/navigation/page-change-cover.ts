import type { RouterOutletContract } from '@angular/router';
import { race, take, timer } from 'rxjs';

/**
 * Covers the pages until the change that has just begun is over. A second tap would still reach the page that is
 * leaving: it would close two pages, or open the same one twice.
 */
export function coverPageChange(outlet: RouterOutletContract | null | undefined): void {
  if (!outlet?.activateEvents) return;
  const cover = document.createElement('div');
  cover.style.cssText = 'position: absolute; inset: 0; z-index: 1';
  document.querySelector('ion-router-outlet')?.after(cover);
  // A change that fails reports no end.
  race(outlet.activateEvents, timer(1000))
    .pipe(take(1))
    .subscribe(() => cover.remove());
}
