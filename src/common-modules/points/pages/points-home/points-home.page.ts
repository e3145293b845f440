/*
 * Brings together the summary of the user's points and the paged list of gifts, and leads on to a
 * gift, the exchanges and the points flow. Both are refreshed on every entry, and neither waits
 * for the other. The summary passes through `withNewWeek` on its way from the server, so a full
 * week is already reset when the page gets it.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { MyPointsComponent } from '../../components/my-points/my-points.component';
import { PointsListComponent } from '../../components/points-list/points-list.component';
import type { MyPointsInfo, PointsGift } from '../../points';
import { PointsServerApis } from '../../points.server';

/** The user's points, the daily sign-in, and the gifts that points are changed for. */
@Component({
  selector: 'points-home-page',
  imports: [AppSharedModule, MyPointsComponent, PointsListComponent],
  templateUrl: './points-home.page.html',
})
export class PointsHomePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly pointsServer = inject(PointsServerApis);

  readonly summary = loaded(() => this.pointsServer.myPointsInfo().pipe(map(withNewWeek)), { ofToday: true });
  readonly pointsList = pagedList((page) => this.pointsServer.giftList(page));

  ionViewWillEnter(): void {
    void this.summary.refresh();
    void this.pointsList.refresh();
  }

  /**
   * Only the id goes along; the gift's own page loads the rest, with the description that the list
   * lacks.
   */
  showGift({ giftId: id }: PointsGift) {
    return this.appNavCtrl.push('points/points-detail', { id });
  }

  showExchanges() {
    return this.appNavCtrl.push('points/exchange-list');
  }

  showFlow() {
    return this.appNavCtrl.push('points/points-flow');
  }
}

/** Once a week is full, the next sign-in is the first day of a new one. */
function withNewWeek(info: MyPointsInfo | null): MyPointsInfo | null {
  // Seven days without today's sign-in become 0, while seven with it stay 7 and six stay 6. A null
  // reply stays null.
  const isFull = info && !info.signInTodayFlag && Number(info.signContinueCount) === 7;
  return isFull ? { ...info, signContinueCount: 0 } : info;
}
