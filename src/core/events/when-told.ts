import { ElementRef, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import { Platform } from '@ionic/angular/platform';
import { NEVER, Observable, merge, switchMap } from 'rxjs';
import { AppEvents, type EventTopic } from './app-events';

/**
 * Has a page look again when the platform tells of something new under a topic, and when the app comes back to the front,
 * since something may have come meanwhile:
 *
 *     constructor() {
 *       whenTold('personalLetter:new', () => this.letters.refresh());
 *     }
 *
 * Only while the page is on the screen: who looks at letters has read them.
 */
export function whenTold(topic: EventTopic, look: () => unknown): void {
  const events = inject(AppEvents);
  const told = new Observable<void>((subscriber) => events.subscribe(topic, () => subscriber.next()));
  const news = merge(told, inject(Platform).resume);
  inject(PageOnScreen)
    .shows(inject<ElementRef<Node>>(ElementRef).nativeElement)
    .pipe(
      switchMap((isShown) => (isShown ? news : NEVER)),
      takeUntilDestroyed(),
    )
    .subscribe(look);
}
