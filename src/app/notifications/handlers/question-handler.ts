/*
 * Opens one question of a conversation. The ids of both come as JSON in `item`, the community and
 * the viewer's role from the push extras beside it.
 */
import { Injectable, inject } from '@angular/core';
import { noticePages } from '@common-modules/message/notice-pages';
import { readJson } from '@core/http/read-json';
import type { Id } from '@core/http/server-reply';
import { ToastUtils } from '@core/overlays/toast-utils';
import { NoticeOpener } from '../notice-opener';
import type { PushExtras } from '../push-extras';

/** An entry in a conversation between a patient and a community's doctors. */
@Injectable({ providedIn: 'root' })
export class QuestionHandler {
  private readonly noticeOpener = inject(NoticeOpener);
  private readonly toastUtils = inject(ToastUtils);

  async showQuestionDetail({ item, type, expertCircleId }: PushExtras): Promise<void> {
    const { conversationId, questionId } = readJson<{ conversationId: Id; questionId: Id }>(item ?? '');
    // After this check `type` is narrowed to the two roles, so it can serve as viewerRole below.
    // Any other value ends with a toast.
    if (type !== 'patient' && type !== 'doctor') return this.toastUtils.showToast('找不到角色');
    const question = { conversationId, expertCircleId, questionId, viewerRole: type };
    await this.noticeOpener.openPage(...noticePages.question(question));
  }
}
