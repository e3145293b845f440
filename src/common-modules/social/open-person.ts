import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { SocialUser } from './social-user';

/**
 * Opens somebody's page, or the user's own:
 *
 *     readonly openPerson = openPerson();
 *
 *     <ion-item button (click)="openPerson(doctor.userId)">
 */
export function openPerson(): (userId: Id) => void {
  const appNavCtrl = inject(AppNavController);
  const user = inject(SocialUser);
  return (userId) =>
    void (user.is(userId)
      ? appNavCtrl.push('social/social-me', { hideBackButton: true })
      : appNavCtrl.push('social/social-friend-info', { userId }));
}
