import { Injectable, inject } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { Area } from '@shared/areas/area';
import { map } from 'rxjs';
import { MallServerUtils } from '../../mall-server-utils';

/** What the address book says of an address, and what the server is sent. */
export interface ShippingAddressForm {
  name: string;
  phone: string;
  /** Of the district, or of the smallest area that has no further ones. */
  longValueAreaId?: Id;
  /** Street and house. */
  address: string;
  /** 1: the one that orders begin with; 2: another. */
  isDefault: 1 | 2;
}

export interface ShippingAddress extends ShippingAddressForm {
  id: Id;
  /** "江东省-江州市-东湖区"; only one that is loaded by itself has it. */
  areaName?: string;
}

/** The addresses to which the mall sends what the user has bought. */
@Injectable({ providedIn: 'root' })
export class ShippingAddressServerApis extends ServerApis {
  private readonly serverUtils = inject(MallServerUtils);

  getShippingAddressList() {
    return this.serverUtils
      .list<ShippingAddress>('storeReceivingAddress/listAddress')
      .pipe(map((list) => list.map(withMark)));
  }

  getShippingAddressDetail(id: Id) {
    return this.serverUtils
      .find<{ detail?: ShippingAddress }>('storeReceivingAddress/detailAddress', { id })
      .pipe(map((found) => (found?.detail ? withMark(found.detail) : null)));
  }

  addShippingAddress(form: ShippingAddressForm) {
    return this.serverUtils.change('storeReceivingAddress/addAddress', form);
  }

  updateShippingAddress(form: ShippingAddressForm & { id: Id }) {
    return this.serverUtils.change('storeReceivingAddress/editAddress', form);
  }

  detelteShippingAddress(id: Id) {
    return this.serverUtils.change('storeReceivingAddress/detelteAddress', { id });
  }

  getArea() {
    return this.reply<Area[]>('GET', 'e', 'area').pipe(
      map((reply) => this.serverUtils.getMallResponseParams(reply) ?? []),
    );
  }
}

/** The mark of the default address may come as a text. */
const withMark = (address: ShippingAddress): ShippingAddress => ({
  ...address,
  isDefault: Number(address.isDefault) === 1 ? 1 : 2,
});
