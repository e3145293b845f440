/*
 * Collects a feedback in `formData` and its pictures in `picList`, and sends both as one form. The
 * types are loaded on entering, a tap puts one into the form, and `submit` checks, sends, empties
 * the page and moves on to the progress list. A failed check or request stops before the emptying,
 * so nothing typed is lost.
 */
import { Component, inject } from '@angular/core';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { FormChecks } from '@shared/forms/form-checks';
import { loaded } from '@shared/loading/loaded';
import { PicturesToSendComponent } from '@shared/pictures/pictures-to-send.component';
import { type FeedbackForm, FeedbackState, type FeedbackType } from '../../feedback-record';
import { FeedbackRecordServer } from '../../feedback-record.server';

/** Writes to customer service. */
@Component({
  selector: 'customer-service-page',
  imports: [AppSharedModule, PicturesToSendComponent],
  templateUrl: './customer-service.page.html',
})
export class CustomerServicePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly formChecks = inject(FormChecks);
  private readonly serverApis = inject(FeedbackRecordServer);
  private readonly underLoading = underLoading();
  private readonly user = inject(StateService).getState(userDetailInfoState.stateName);

  readonly types = loaded(() => this.serverApis.findFeedbackTypeList());
  /**
   * `emptyForm` reads `this.user`, so this field must stay below `user`: class fields are set from
   * top to bottom.
   */
  formData = this.emptyForm();
  picList: string[] = [];

  constructor() {
    askBeforeLeaving(() => [this.formData.feedbackContent, this.picList]);
  }

  ionViewWillEnter(): void {
    // Loads only while there is no value. An empty array is truthy and counts as loaded, so coming
    // back does not ask again.
    if (!this.types.value) void this.types.refresh();
  }

  toggleActive({ title }: FeedbackType): void {
    // The title itself is what gets sent; `submit` refuses the form as long as it is empty.
    this.formData.type = title;
  }

  async submit(): Promise<void> {
    // A copy takes the joined addresses, so `formData` stays as typed if sending fails. Pictures
    // "a" and "b" become "a,b".
    const form = { ...this.formData, picUrl: this.picList.join() };
    const isComplete = this.formChecks.pass([
      [form.type, '请选择反馈类型'],
      [form.feedbackContent, '请填写反馈内容'],
    ]);
    if (!isComplete) return;
    const texts = { success: '您反馈的问题已提交给客服', failure: '服务器出错啦~' };
    if (!(await this.underLoading(() => this.serverApis.feedbackRecord(form), texts))) return;
    // Emptied before the navigation, so that `askBeforeLeaving` finds no text and no pictures left
    // from a feedback already sent.
    this.formData = this.emptyForm();
    this.picList = [];
    this.navToProgressList();
  }

  navToProgressList(): void {
    void this.appNavCtrl.push('my-info/support/progress-list');
  }

  private emptyForm(): FeedbackForm {
    const { userId = '', name: userName = '' } = this.user;
    return { contact: '', feedbackContent: '', picUrl: '', type: '', state: FeedbackState.Untreated, userId, userName };
  }
}
