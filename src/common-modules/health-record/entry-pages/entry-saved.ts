import { DestroyRef, ElementRef, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { PageOnScreen } from '@core/navigation/page-on-screen';

const topic = 'healthRecord:entrySaved';

/** For the editor: what the pages below show of the entry no longer holds. */
export function tellEntrySaved(): () => void {
  const events = inject(AppEvents);
  return () => events.publish(topic);
}

/** For a page that shows entries: one of them has been added or changed. */
export function whenEntrySaved(handler: () => void): void {
  inject(DestroyRef).onDestroy(inject(AppEvents).subscribe(topic, handler));
}

/**
 * Has a page forget what it shows as soon as an entry is saved. It loads again when it is entered, or at once where the
 * user has left the editor before the server was done. Until that succeeds, a former dose must not pass for the present
 * one.
 */
export function forgetWhenEntrySaved(shown: () => { forget(): void; refresh(): Promise<unknown> }): void {
  const pageOnScreen = inject(PageOnScreen);
  const host = inject<ElementRef<Node>>(ElementRef).nativeElement;
  whenEntrySaved(() => {
    shown().forget();
    if (pageOnScreen.element?.contains(host)) void shown().refresh();
  });
}
