import { DestroyRef, ElementRef, inject } from '@angular/core';
import { ReplaySubject, filter, fromEvent, of, switchMap, take, takeUntil } from 'rxjs';
import { AppNavController } from './app-nav-controller';
import { PageOnScreen } from './page-on-screen';

/**
 * Closes the page on which it is made once that has sent what must not be sent twice. Where another page covers it by
 * then, as one that a notification has opened, it closes as soon as it shows again:
 *
 *     private readonly closePage = closePage();
 *
 *     await this.underLoading(() => this.server.ask(question).pipe(tap(() => this.closePage())));
 *
 * May be told another way to leave than back to the opener.
 */
export function closePage(): (leave?: () => void) => void {
  const appNavCtrl = inject(AppNavController);
  const pageOnScreen = inject(PageOnScreen);
  const host = inject<ElementRef<Node>>(ElementRef).nativeElement;
  const destroyed = new ReplaySubject<void>(1);
  inject(DestroyRef).onDestroy(() => destroyed.next());
  const shown = fromEvent(document, 'ionViewDidEnter', { capture: true }).pipe(
    filter(({ target }) => (target as Node).contains(host)),
  );

  return (leave = () => appNavCtrl.pop()) => {
    pageOnScreen
      .covers(host)
      .pipe(
        switchMap((isCovered) => (isCovered ? shown : of(undefined))),
        take(1),
        takeUntil(destroyed),
      )
      .subscribe(() => leave());
  };
}
