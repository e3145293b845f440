import { ElementRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { AppEvents } from '@core/events/app-events';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import { Platform } from '@ionic/angular/platform';
import { NEVER, Observable, merge, switchMap } from 'rxjs';

/**
 * Has a page look again when somebody has written the user a letter, and when the app comes back to the front, since one
 * may have come meanwhile:
 *
 *     constructor() {
 *       whenWrittenTo(() => this.letters.refresh());
 *     }
 *
 * Only while the page is on the screen: who looks at letters has read them.
 */
export function whenWrittenTo(look: () => unknown): void {
  const events = inject(AppEvents);
  const letters = new Observable<void>((subscriber) => events.subscribe('personalLetter:new', () => subscriber.next()));
  const news = merge(letters, inject(Platform).resume);
  inject(PageOnScreen)
    .shows(inject<ElementRef<Node>>(ElementRef).nativeElement)
    .pipe(
      switchMap((isShown) => (isShown ? news : NEVER)),
      takeUntilDestroyed(),
    )
    .subscribe(look);
}
