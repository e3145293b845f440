/*
 * Opens a community's page straight from the notification, with no dialog before it.
 * noticePages.community derives the page and its parameters from the push extras.
 */
import { Injectable, inject } from '@angular/core';
import { noticePages } from '@common-modules/message/notice-pages';
import { NoticeOpener } from '../notice-opener';
import type { PushExtras } from '../push-extras';

/** A community, seen as a patient. */
@Injectable({ providedIn: 'root' })
export class GroupViewerHandler {
  private readonly noticeOpener = inject(NoticeOpener);

  async showGroupViewerDetail(extras: PushExtras): Promise<void> {
    await this.noticeOpener.openPage(...noticePages.community(extras));
  }
}
