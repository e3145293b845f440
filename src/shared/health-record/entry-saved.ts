import { ElementRef, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { whenPublished } from '@core/events/when-published';
import { PageOnScreen } from '@core/navigation/page-on-screen';

const topic = 'healthRecord:entrySaved';

/** For whoever saves or deletes an entry: what other pages show of it no longer holds. */
export function tellEntrySaved(): () => void {
  const events = inject(AppEvents);
  return () => events.publish(topic);
}

/**
 * Has a page let go of what it shows as soon as an entry is saved or deleted: a former dose must not pass for the present
 * one. Below another page it forgets, and loads when it is entered; on the screen, where the user deletes, or has left an
 * editor before the server was done, it loads at once.
 */
export function forgetWhenEntrySaved(shown: () => { forget(): void; renew(): Promise<unknown> }): void {
  const pageOnScreen = inject(PageOnScreen);
  const host = inject<ElementRef<Node>>(ElementRef).nativeElement;
  whenPublished(topic, () => {
    const page = pageOnScreen.element;
    if (page && !page.contains(host)) shown().forget();
    else void shown().renew();
  });
}
