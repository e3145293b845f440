import { inject } from '@angular/core';
import { AppNavController } from './app-nav-controller';
import { onceShown } from './once-shown';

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
  const whenShown = onceShown();
  return (leave = () => appNavCtrl.pop()) => whenShown(leave);
}
