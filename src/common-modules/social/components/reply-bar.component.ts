import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { SocialServer } from '../social.server';

/** Answers a post, or an answer to it. */
@Component({
  selector: 'reply-bar',
  imports: [AppSharedModule],
  template: `
    <ion-footer>
      <ion-toolbar>
        <div class="message-bar">
          <ion-textarea autoGrow rows="1" aria-label="回复" [placeholder]="msgPlaceholder" [(ngModel)]="msgContent" />
          <ion-button (click)="send()">发布</ion-button>
        </div>
      </ion-toolbar>
    </ion-footer>
  `,
})
export class ReplyBarComponent {
  private readonly server = inject(SocialServer);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  @Input({ required: true }) topicId!: Id;
  /** The answer that is answered; 0 for the post itself. */
  @Input() replyId: Id = 0;
  @Input() msgPlaceholder = '说说你的看法...';
  /** Shows the answers as they are by now, and says whether they have come. */
  @Input({ required: true }) look!: () => Promise<boolean>;
  @Output() readonly sent = new EventEmitter<void>();

  msgContent = '';

  constructor() {
    askBeforeLeaving(() => this.msgContent);
  }

  async send(): Promise<void> {
    const { msgContent, replyId, topicId: socialTopicId } = this;
    const content = msgContent.trim();
    if (!content) {
      void this.toastUtils.showToast('内容不能为空');
      return;
    }
    const request = () => this.server.sendReply({ content, replyId, socialTopicId });
    const options = { success: '发送成功', failure: '发送失败', isMinor: true, look: this.look };
    if (!(await this.underLoading(request, options))) return;
    // The user may have typed on meanwhile.
    if (this.msgContent === msgContent) this.msgContent = '';
    this.sent.emit();
  }
}
