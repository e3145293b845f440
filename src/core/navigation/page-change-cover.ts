import type { RouterOutletContract } from '@angular/router';
import { firstValueFrom, race, timer } from 'rxjs';

/**
 * Covers the pages until the change that has just begun is over, and resolves then. A second tap would still reach the
 * page that is leaving: it would close two pages, or open the same one twice.
 */
export async function coverPageChange(outlet: RouterOutletContract | null | undefined): Promise<void> {
  if (!outlet?.activateEvents) return;
  const cover = document.createElement('div');
  cover.style.cssText = 'position: absolute; inset: 0; z-index: 1';
  document.querySelector('ion-router-outlet')?.after(cover);
  // A change that fails reports no end.
  await firstValueFrom(race(outlet.activateEvents, timer(1000)));
  cover.remove();
}
