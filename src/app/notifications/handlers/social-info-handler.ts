/*
 * Opens the social-info page for the circle named in the notification, passing on its id and
 * nothing else.
 */
import { Injectable, inject } from '@angular/core';
import { NoticeOpener } from '../notice-opener';
import type { PushExtras } from '../push-extras';

@Injectable({ providedIn: 'root' })
export class SocialInfoHandler {
  private readonly noticeOpener = inject(NoticeOpener);

  async showSocialInfoDetail({ socialCircleId }: PushExtras): Promise<void> {
    await this.noticeOpener.openPage('social/social-info', { socialCircleId });
  }
}
