/*
 * Shows the notice in a dialog and waits for the user's choice. If they want the details,
 * noticePages.move turns the same push extras into the page to open and its parameters.
 */
import { Injectable, inject } from '@angular/core';
import { noticePages } from '@common-modules/message/notice-pages';
import { ChangeGroupComponent } from '../change-group/change-group.component';
import { NoticeChoice } from '../notice-choice';
import { NoticeOpener } from '../notice-opener';
import type { PushExtras } from '../push-extras';

/** A patient's move to another community, which the patient has to accept. */
@Injectable({ providedIn: 'root' })
export class ChangeGroupHandler {
  private readonly noticeOpener = inject(NoticeOpener);

  async showChangeGroupDetail(params: PushExtras): Promise<void> {
    const choice = await this.noticeOpener.openDialog(ChangeGroupComponent, params);
    // Closing the dialog in any other way, with or without a value, ends here.
    if (choice !== NoticeChoice.ShowDetail) return;
    await this.noticeOpener.openPage(...noticePages.move(params));
  }
}
