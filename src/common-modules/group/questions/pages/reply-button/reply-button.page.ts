/*
 * Shows a doctor's auto-answer setting and sends changes to it. `setting` is read again on every
 * entry of the page, while a change goes out through `updateAutoAnswer` under a loading overlay;
 * both use the same conversation service.
 */
import { Component, inject } from '@angular/core';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { ConversationServer } from '../../../conversation/conversation.server';

/** Whether the system suggests replies to the doctor. */
@Component({
  selector: 'reply-button-page',
  imports: [AppSharedModule],
  templateUrl: './reply-button.page.html',
})
export class ReplyButtonPage implements ViewWillEnter {
  readonly server = inject(ConversationServer);
  private readonly underLoading = underLoading();

  /**
   * The flag is on only if the `code` inside `data` equals 0, as a number or as text. Without
   * `data` the code becomes NaN, so the setting reads as off.
   */
  readonly setting = loaded(() =>
    this.server
      .getAutoAnswerInfo()
      .pipe(map(({ data }) => ({ autoAnswerFlag: Number(data?.code) === 0 && !!data?.autoAnswerFlag }))),
  );

  ionViewWillEnter() {
    void this.setting.refresh();
  }

  updateAutoAnswer(autoAnswerFlag: boolean) {
    const texts = { success: '设置成功', failure: '设置失败', onlySets: true };
    return this.underLoading(() => this.server.updateAutoAnswer(autoAnswerFlag), texts);
  }
}
