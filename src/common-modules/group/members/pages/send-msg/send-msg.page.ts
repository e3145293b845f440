/*
 * Composes a message and sends it to the recipients named by the opener. The text lives in a copy
 * of the opener's item, where typing and ready-made phrases both end up, and that whole item is
 * what goes to the server. After a successful send the page returns either by one step or to the
 * page where a batch began.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import {
  CommonLanguageComponent,
  type ShownPhrase,
  shownPhrases,
} from '../../../conversation/components/common-language/common-language.component';
import { ConversationServer } from '../../../conversation/conversation.server';
import { MemberServer } from '../../member.server';

export interface SendMsgParams {
  item: {
    message: string;
    expertCircleId?: Id;
    /** One member, or several with their ids joined by ",". */
    patientUserId?: Id;
    patientUserIds?: string;
  };
  /** The page below "group/" on which a batch began. */
  backPage?: string;
}

/** The doctor’s message to one member or to many. */
@Component({
  selector: 'send-msg-page',
  imports: [AppSharedModule, CommonLanguageComponent],
  templateUrl: './send-msg.page.html',
  styleUrl: './send-msg.page.css',
})
export class SendMsgPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly conversationServer = inject(ConversationServer);
  readonly memberServer = inject(MemberServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'group/send-msg'>()!;
  /**
   * A copy, so that the text written here does not end up in the opener's parameters.
   */
  readonly item = { ...this.params.item };
  /** Missing while the panel is closed. */
  phrases?: ShownPhrase[];

  constructor() {
    // Passed as a function because the text changes after the constructor has run.
    askBeforeLeaving(() => this.item.message);
  }

  async openPhrases(): Promise<void> {
    const reply = await this.underLoading(() => this.conversationServer.commonLanguageList(), {
      failure: '服务器出错',
      onlyReads: true,
    });
    // A failed request leaves `phrases` as it was, so a closed panel stays closed.
    if (reply) this.phrases = shownPhrases(reply.data?.list);
  }

  append(phrase: string): void {
    // The phrase is joined to the end with nothing in between: "ab" and "cd" make "abcd". Clearing
    // `phrases` then closes the panel.
    this.item.message += phrase;
    this.phrases = undefined;
  }

  async send(): Promise<void> {
    if (!this.item.message) {
      void this.toastUtils.showToast('请输入需要提醒的内容');
      return;
    }
    const options = { success: '发送成功', isMinor: true };
    if (!(await this.underLoading(() => this.memberServer.sendMessage(this.item), options))) return;
    const { backPage } = this.params;
    // A batch passes over the page where members were picked: with `member` as `backPage`, the
    // target is `group/member`. A single message has none and goes back one page.
    if (backPage) return this.appNavCtrl.back(`group/${backPage}`);
    this.appNavCtrl.pop();
  }
}
