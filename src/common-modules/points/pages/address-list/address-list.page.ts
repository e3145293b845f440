/*
 * Shows the user's addresses and either hands one back to the page that opened it or leads on to
 * the editor. The list is loaded whenever the page is entered, not when it is created.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import createOutline from '@icons/create-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { AddressListComponent } from '../../components/address-list/address-list.component';
import type { ReceivingAddress } from '../../points';
import { PointsServerApis } from '../../points.server';

/** The addresses that gifts can be sent to. Answers with the id of the one that is tapped. */
@Component({
  selector: 'address-list-page',
  imports: [AppSharedModule, AddressListComponent],
  templateUrl: './address-list.page.html',
})
export class AddressListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly pointsServer = inject(PointsServerApis);

  readonly createOutline = createOutline;
  /**
   * The request takes no page number, so the first reply is the whole list.
   */
  readonly addresses = pagedList(() => this.pointsServer.getReceiptAddressList(), { end: 'first page' });

  ionViewWillEnter(): void {
    // Runs on the way back from the editor too, which is how an added, changed or deleted address
    // shows up here.
    void this.addresses.refresh();
  }

  select({ addressId }: ReceivingAddress): void {
    // The opener receives just the id and has to fetch the address itself.
    this.appNavCtrl.pop(addressId);
  }

  add() {
    // Without an `id` the editor starts empty and saves a new address.
    return this.appNavCtrl.push('points/address-replace');
  }

  edit({ addressId: id }: ReceivingAddress) {
    return this.appNavCtrl.push('points/address-replace', { id });
  }
}
