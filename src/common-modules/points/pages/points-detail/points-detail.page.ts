/*
 * Loads one gift by the id that the page was opened with and passes that same id on to the order
 * form. The gift is refreshed on every entry, so coming back from an order also asks for its stock
 * again.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { PointsServerApis } from '../../points.server';

/** One gift, and how it is come by. */
@Component({
  selector: 'points-detail-page',
  imports: [AppSharedModule],
  templateUrl: './points-detail.page.html',
  styleUrl: './points-detail.page.css',
})
export class PointsDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly pointsServer = inject(PointsServerApis);

  private readonly id = this.appNavCtrl.getParams<'points/points-detail'>()!.id;
  readonly pointsDetail = loaded(() => this.pointsServer.giftDetail(this.id));

  ionViewWillEnter(): void {
    void this.pointsDetail.refresh();
  }

  get isInStock(): boolean {
    // A gift that has not loaded gives NaN, and NaN > 0 is false, so it counts as out of stock. A
    // stock of 3 gives true, 0 gives false.
    return Number(this.pointsDetail.value?.stock) > 0;
  }

  exchange() {
    return this.appNavCtrl.push('points/order-form', { id: this.id });
  }
}
