import { Component, inject } from '@angular/core';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { ConversationServer } from '../../../conversation/conversation.server';

/** Whether the system suggests replies to the doctor. */
@Component({
  selector: 'reply-button-page',
  imports: [AppSharedModule],
  templateUrl: './reply-button.page.html',
})
export class ReplyButtonPage {
  readonly server = inject(ConversationServer);
  private readonly underLoading = underLoading();

  autoAnswerFlag = false;

  constructor() {
    void this.load();
  }

  updateAutoAnswer(autoAnswerFlag: boolean) {
    const texts = { success: '设置成功', failure: '设置失败' };
    return this.underLoading(() => this.server.updateAutoAnswer(autoAnswerFlag), texts);
  }

  private async load() {
    const reply = await this.underLoading(() => this.server.getAutoAnswerInfo(), { onlyReads: true });
    if (Number(reply?.data?.code) === 0) this.autoAnswerFlag = !!reply?.data?.autoAnswerFlag;
  }
}
