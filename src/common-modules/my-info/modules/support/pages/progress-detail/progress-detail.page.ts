/*
 * Shows the one feedback whose id came with the navigation. The id is read once, when the page is
 * created, and the detail is read anew on each entering, so an answer given in the meantime
 * appears.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { loaded } from '@shared/loading/loaded';
import { FeedbackRecordServer } from '../../feedback-record.server';

/** One feedback with the answer of customer service. */
@Component({
  selector: 'progress-detail-page',
  imports: [AppSharedModule, PictureViewerComponent],
  templateUrl: './progress-detail.page.html',
  styleUrl: './progress-detail.page.css',
})
export class ProgressDetailPage implements ViewWillEnter {
  private readonly serverApis = inject(FeedbackRecordServer);
  /**
   * The `!` relies on the route, which has `needs('progressId')` as its guard; a route to this
   * page without it could end in an error here.
   */
  private readonly progressId = inject(AppNavController).getParams<'my-info/support/progress-detail'>()!.progressId;

  readonly progressDetail = loaded(() => this.serverApis.feedbackRecordDetail(this.progressId));

  ionViewWillEnter(): void {
    void this.progressDetail.refresh();
  }
}
