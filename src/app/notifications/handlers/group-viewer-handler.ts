import { Injectable, inject } from '@angular/core';
import { NoticeOpener } from '../notice-opener';
import type { PushExtras } from '../push-extras';

/** A community, seen as a patient. */
@Injectable({ providedIn: 'root' })
export class GroupViewerHandler {
  private readonly noticeOpener = inject(NoticeOpener);

  async showGroupViewerDetail({ circleId, expertCircleId }: PushExtras): Promise<void> {
    await this.noticeOpener.openPage(`group/group-viewer/${circleId || expertCircleId}/patient`);
  }
}
