import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, isCodeZero } from '@core/http/server-reply';
import type { Area } from '@shared/areas/area';
import type { PageRequest } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import type {
  ExchangeState,
  GiftExchangeRecord,
  GiftOrder,
  MyPointsInfo,
  PointsFlowRecord,
  PointsGift,
  ReceivingAddress,
  SavedAddress,
  SignInOutcome,
} from './points';

/** The user's points, the gifts they are changed for, and where these are sent. */
@Injectable({ providedIn: 'root' })
export class PointsServerApis extends ServerApis {
  myPointsInfo() {
    return this.data<MyPointsInfo>('POST', 's', 'pointsUser/app/myPoints');
  }

  /** The reply itself says why not. */
  signIn() {
    return this.reply<SignInOutcome>('POST', 's', 'signIn');
  }

  pointsFlow(page: PageRequest) {
    return this.rows<PointsFlowRecord>('POST', 's', 'pointsFlowRecord/app/pointsFlow', page);
  }

  giftList(page: PageRequest) {
    return this.rows<PointsGift>('POST', 's', 'pointsGift/app/giftList', page);
  }

  giftDetail(giftId: Id) {
    return this.data<PointsGift>('POST', 's', 'pointsGift/app/giftDetail', { giftId });
  }

  confirmGiftOrder(order: GiftOrder) {
    return this.outcome('POST', 's', 'pointsFlowRecord/app/confirmGiftOrder', order, isCodeZero);
  }

  exchangeList(query: PageRequest & { finished: ExchangeState }) {
    return this.rows<GiftExchangeRecord>('POST', 's', 'pointsExchangeGiftRecord/exchangeGiftRecordList', query);
  }

  getArea() {
    return this.rows<Area>('GET', 'e', 'area');
  }

  getReceiptAddressList() {
    return this.rows<ReceivingAddress>('POST', 'e', 'userReceivingAddress/list');
  }

  getReceiptAddressDetail(id: Id) {
    return this.address('userReceivingAddress/addressDetail', { id });
  }

  /** Where a gift goes unless the user says otherwise; null where there is no address. */
  usedAddress() {
    return this.address('userReceivingAddress/usedAddress');
  }

  saveOrUpdate(address: SavedAddress) {
    return this.reply('POST', 'e', 'userReceivingAddress/saveOrUpdate', address);
  }

  deleteReceiptAddress(id: Id) {
    return this.reply('POST', 'e', 'userReceivingAddress/unableAddress', { id });
  }

  /** An address without an id is none that anything could be sent to. */
  private address(path: string, query?: object) {
    return this.data<{ address?: ReceivingAddress | null }>('POST', 'e', path, query).pipe(
      map((data) => (data?.address?.addressId ? data.address : null)),
    );
  }
}
