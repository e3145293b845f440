import { ElementRef, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { whenPublished } from '@core/events/when-published';
import { unlessRefused } from '@core/http/unless-refused';
import { PageOnScreen } from '@core/navigation/page-on-screen';
import type { MonoTypeOperatorFunction } from 'rxjs';

const topic = 'healthRecord:entrySaved';

/**
 * For a server class that saves or deletes entries of a record. What the app's pages show of them no longer holds then, also
 * where no answer says whether it was done:
 *
 *     private readonly changesRecord = changesRecord();
 *
 *     deleteOperation(id: Id) {
 *       return this.reply('POST', 'k', 'recOperation/delete', { id }).pipe(this.changesRecord());
 *     }
 */
export function changesRecord(): <T>() => MonoTypeOperatorFunction<T> {
  const events = inject(AppEvents);
  return () => unlessRefused(() => events.publish(topic));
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
