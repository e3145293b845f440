/*
 * Opens the inquiry page for the role named in the notification. The record arrives as JSON in
 * `item`; the community is fetched from the server, and the page gets both, along with a
 * conversation put together from the record.
 */
import { Injectable, inject } from '@angular/core';
import { GroupServer } from '@common-modules/group/group.server';
import { readJson } from '@core/http/read-json';
import type { Id } from '@core/http/server-reply';
import { ToastUtils } from '@core/overlays/toast-utils';
import { whileLoading } from '@core/overlays/under-loading';
import { NoticeOpener } from '../notice-opener';
import type { PushExtras } from '../push-extras';

interface InquiryRecord {
  patientUserId?: Id;
  messageId?: Id;
  messageReminderId?: Id;
  /** Set when the notification brings a whole conversation. */
  inquiry?: object;
}

const pages = new Map([
  ['patient', 'group/patient-inquiry'],
  ['doctor', 'group/inquiry'],
]);

/** A smart-diagnosis answer. */
@Injectable({ providedIn: 'root' })
export class InquiryHandler {
  private readonly noticeOpener = inject(NoticeOpener);
  private readonly toastUtils = inject(ToastUtils);
  private readonly groupServer = inject(GroupServer);
  private readonly whileLoading = whileLoading();

  async showInquiryDetail({ item, type, expertCircleId = '' }: PushExtras): Promise<void> {
    const record = readJson<InquiryRecord>(item ?? '');
    // Another type, or none, ends with a toast before the community is requested.
    const page = pages.get(type ?? '');
    if (!page) return this.toastUtils.showToast('找不到角色');
    const reply = await this.whileLoading(this.groupServer.getCircleDetail(expertCircleId));
    await this.noticeOpener.openPage(page, {
      item: record,
      circleItem: reply.data,
      mainItem: conversationOf(record, expertCircleId),
    });
  }
}

/** The inquiry pages work on a conversation, with the patient and the community in its `inquiry`. */
function conversationOf(record: InquiryRecord, expertCircleId: string) {
  // A record without an inquiry serves as its own: { messageReminderId: 5, patientUserId: 3 } in
  // community '9' gives messageId 5 and the inquiry { expertCircleId: '9', messageReminderId: 5,
  // patientUserId: 3 }. The messageId has to follow the spread, which could otherwise overwrite it
  // with undefined. An expertCircleId inside the inquiry wins over the argument for the same
  // reason.
  return {
    ...record,
    messageId: record.messageId ?? record.messageReminderId,
    inquiry: { expertCircleId, ...(record.inquiry ?? record) },
  };
}
