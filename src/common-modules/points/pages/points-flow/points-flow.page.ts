/*
 * Lists the records of the user's points, page by page. The list takes its pages from the server,
 * the template hands the rows to the flow component once there are some, and `more-rows` gets the
 * list itself with the texts for an empty list and for its end.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { PointsFlowComponent } from '../../components/points-flow/points-flow.component';
import { PointsServerApis } from '../../points.server';

/** Where the user's points have come from, and where they went. */
@Component({
  selector: 'points-flow-page',
  imports: [AppSharedModule, PointsFlowComponent],
  template: `
    <ion-header heading="积分明细" />
    <ion-content>
      @if (pointsFlowList.rows.length) {
        <points-flow-component [items]="pointsFlowList.rows" />
      }
      <more-rows [list]="pointsFlowList" empty="没有数据哦" end="无更多内容" />
    </ion-content>
  `,
})
export class PointsFlowPage implements ViewWillEnter {
  private readonly pointsServer = inject(PointsServerApis);

  readonly pointsFlowList = pagedList((page) => this.pointsServer.pointsFlow(page), { end: 'never' });

  ionViewWillEnter(): void {
    // Refreshed on every entry, as points may have been spent or earned since.
    void this.pointsFlowList.refresh();
  }
}
