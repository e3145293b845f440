import { Component, inject } from '@angular/core';
import { orderInDoubt } from '@core/overlays/order-in-doubt';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { tap } from 'rxjs';
import { ExchangeListComponent } from '../../components/exchange-list/exchange-list.component';
import type { ExchangeState } from '../../points';
import { PointsServerApis } from '../../points.server';

/** The gifts that the user has asked for: those still to be sent, and those that were. */
@Component({
  selector: 'exchange-list-page',
  imports: [AppSharedModule, ExchangeListComponent],
  templateUrl: './exchange-list.page.html',
})
export class ExchangeListPage implements ViewWillEnter {
  private readonly pointsServer = inject(PointsServerApis);
  private readonly order = orderInDoubt('gift');

  flowType: ExchangeState = '0';
  private readonly exchanges = (finished: ExchangeState) =>
    pagedList((page) => this.pointsServer.exchangeList({ finished, ...page }).pipe(tap(() => this.order.settle())), {
      end: 'never',
    });
  readonly lists = { '0': this.exchanges('0'), '1': this.exchanges('1') };

  ionViewWillEnter(): void {
    this.show();
  }

  /** A record moves from one list to the other. */
  show(): void {
    void this.lists[this.flowType].refresh();
  }
}
