import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import type { ReportInterpretation } from '@shared/health-record/report-interpretation';
import { FeedBackListItemComponent } from '../../components/feed-back-list-item.component';
import { type MedicalFeedbackItem, feedbackItems } from '../../medical-feedback-item';
import { MedicalFeedbackServer } from '../../medical-feedback.server';

export interface FeedbackPageParams {
  /** What the user has been shown. Only the interpretation of lab sheets is commented on value by value. */
  data?: object | null;
  /** The feature that the user comes from. */
  title?: string;
}

/** Says what the user thinks of medical advice: of that about one lab value, or of all in one text. */
@Component({
  selector: 'feedback-home-page',
  imports: [AppSharedModule, FeedBackListItemComponent],
  templateUrl: './feedback-home.page.html',
})
export class FeedbackHomePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(MedicalFeedbackServer);
  private readonly underLoading = underLoading();

  readonly pageModule: 'readResult' | 'content';
  readonly showList: MedicalFeedbackItem[];
  selectedItem?: MedicalFeedbackItem;
  content = '';

  constructor() {
    const interpretation: ReportInterpretation = this.appNavCtrl.getParams<'feedback/feedback-home'>()?.data ?? {};
    this.pageModule = interpretation.adviseArray?.length ? 'readResult' : 'content';
    this.showList = feedbackItems(interpretation);
    askBeforeLeaving(() => [this.content, this.showList]);
  }

  itemSelected(indexId: Id): void {
    this.selectedItem = this.showList.find((item) => item.indexId === indexId);
  }

  async submit(): Promise<void> {
    const { selectedItem, content } = this;
    const send = () =>
      selectedItem
        ? this.serverApis.saveFeedbackToMedicalReport({ feedbackList: [selectedItem] })
        : this.serverApis.saveFeedbackToComments(content);
    if (await this.underLoading(send, { refused: '反馈失败' })) void this.appNavCtrl.push('feedback/feedback-success');
  }
}
