/*
 * Shows the saved addresses and leads to the form that adds or changes one, or hands a tapped
 * address back to the page that opened it. Each entry refreshes the list, so a change made in the
 * form is seen on return, while a deletion made here renews it directly.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import create from '@icons/create-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { SERVER_ERROR } from '../../../../mall-server-utils';
import { type ShippingAddress, ShippingAddressServerApis } from '../../shipping-address.server';

/** The address book. Opened with `isPicking`, it closes with the address that the user taps. */
@Component({
  selector: 'shipping-address-list-page',
  imports: [AppSharedModule],
  templateUrl: './shipping-address-list.page.html',
  styleUrl: './shipping-address-list.page.css',
})
export class ShippingAddressListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(ShippingAddressServerApis);
  private readonly underLoading = underLoading();
  readonly icon = create;

  readonly isPicking = !!this.appNavCtrl.getParams<'mall/shipping-address/shipping-address-list'>()?.isPicking;
  /**
   * The request takes no page number, so a second page would only ask for the same addresses
   * again.
   */
  readonly addresses = pagedList(() => this.server.getShippingAddressList(), {
    end: 'first page',
  });

  ionViewWillEnter(): void {
    void this.addresses.refresh();
  }

  /**
   * Closes the page with the address as its result.
   */
  selectAddress(address: ShippingAddress): void {
    this.appNavCtrl.pop(address);
  }

  /**
   * Without an address no params are passed, and the form then starts a new one.
   */
  navToUpdateAddress(detail?: ShippingAddress): void {
    void this.appNavCtrl.push('mall/shipping-address/update-shipping-address', detail && { detail });
  }

  /**
   * The list is renewed only after a deletion that succeeded; after a failure it stays as it is.
   */
  async delete({ id }: ShippingAddress): Promise<void> {
    const texts = { success: '删除成功', failure: SERVER_ERROR, onlySets: true };
    if (await this.underLoading(() => this.server.detelteShippingAddress(id), texts)) await this.addresses.renew();
  }
}
