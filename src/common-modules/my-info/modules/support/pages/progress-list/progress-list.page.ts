/*
 * Lists the user's feedback page by page and opens the detail of a chosen one. The list starts
 * again on each entering, so a feedback just sent or answered shows up with its present state. The
 * id handed to the detail page travels as a navigation parameter, not in the path.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { FeedbackState } from '../../feedback-record';
import { FeedbackRecordServer } from '../../feedback-record.server';

/** What has become of the user's feedback to customer service. */
@Component({
  selector: 'progress-list-page',
  imports: [AppSharedModule],
  templateUrl: './progress-list.page.html',
  styleUrl: './progress-list.page.css',
})
export class ProgressListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(FeedbackRecordServer);
  private readonly userId = inject(StateService).getState(userDetailInfoState.stateName).userId ?? '';

  /**
   * Templates reach only members of their class, so the enum is held here for comparing states.
   */
  readonly states = FeedbackState;
  /**
   * `pagedList` supplies the paging fields, which are merged with the user's id into one query;
   * `idOf` tells it what identifies a row.
   */
  readonly progressList = pagedList((page) => this.serverApis.feedbackRecordList({ userId: this.userId, ...page }), {
    idOf: ({ id }) => id,
  });

  ionViewWillEnter(): void {
    void this.progressList.refresh();
  }

  navToProgressDetail(progressId: Id): void {
    void this.appNavCtrl.push('my-info/support/progress-detail', { progressId });
  }
}
