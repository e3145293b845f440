import { DestroyRef, ElementRef, inject } from '@angular/core';
import { ReplaySubject, takeUntil } from 'rxjs';
import { PageOnScreen } from './page-on-screen';

/**
 * Does something as soon as the page on which it is made is on the screen: at once, or when the user comes back from a
 * page that covers it, as one that a notification has opened. For what the user must not miss:
 *
 *     private readonly onceShown = onceShown();
 *
 *     const book = () => this.server.book(place).pipe(tap((answer) => this.onceShown(() => this.tell(answer))));
 *
 * Nothing happens on a page that has been closed.
 */
export function onceShown(): (act: () => void) => void {
  const pageOnScreen = inject(PageOnScreen);
  const host = inject<ElementRef<Node>>(ElementRef).nativeElement;
  const destroyed = new ReplaySubject<void>(1);
  inject(DestroyRef).onDestroy(() => destroyed.next());
  return (act) => pageOnScreen.whenShown(host).pipe(takeUntil(destroyed)).subscribe(act);
}
