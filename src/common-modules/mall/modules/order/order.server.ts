import { Injectable, inject } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import { OpenPayments } from '@core/payment/open-payments';
import type { OrderState, PlacedOrder } from '@core/payment/payment';
import type { PageRequest } from '@shared/lists/paged-list';
import { map, tap } from 'rxjs';
import type { StoreCommodityCatalogueType } from '../../commodity-kinds';
import { MallServerUtils, isGranted } from '../../mall-server-utils';
import type { ExamItem } from '../medical-exam-package/exam-items';
import type { MallOrderFilter } from './mall-order-filter';

/** An order of the mall or of the health house. Sums are in yuan. */
export interface StoreOrder {
  orderId: Id;
  orderNo: string;
  name: string;
  image?: string | null;
  state: OrderState;
  payMoney: number | string;
  /** The examinations of the package, and those chosen beside it. Only orders of packages have them. */
  baseExamProjectList?: ExamItem[] | null;
  customizedExamProjectList?: ExamItem[] | null;
}

/** An order as the list of the mall shows it, with the state in the server's words. */
export interface MallOrder extends Omit<StoreOrder, 'state'> {
  state: string;
  stateIntValue: OrderState;
  /** `StoreCommodityCatalogueType` */
  categoryType?: number | string | null;
  /** The appointment of an examination. */
  examDate?: string | null;
  AMOrPM?: string | null;
  startTime?: string | null;
  endTime?: string | null;
  address?: string | null;
}

export interface StoreOrderDetail extends StoreOrder {
  /** Before the voucher. */
  totalMoney: number | string;
  voucherValue?: number | string | null;
  invitationCode?: string | null;
  orderRemark?: string | null;
  /** "yyyy-MM-dd HH:mm:ss". An order that is not paid a quarter of an hour later is cancelled. */
  createTime: string;
}

/** One piece of what an order of the health house holds. */
export interface StoreOrderDetailItem {
  quantity: 1;
  storeCommodityDetailId: Id;
  /** Of an examination, with whether it belongs to the package (1) or was chosen beside it (2). */
  examProjectId?: Id;
  examProjectType?: 1 | 2;
}

export interface HealthHouseOrderRequest {
  payMethod: 1;
  storeCommodityCatalogueType: StoreCommodityCatalogueType;
  storeOrderDetailList: StoreOrderDetailItem[];
  invitationCode?: string;
}

/** An examination package is ordered for a person and a day. */
export interface ExamOrderRequest extends HealthHouseOrderRequest {
  packageId: Id;
  packageName: string;
  /** "yyyy-MM-dd" */
  appointmentTime: string;
  hospitalId: Id;
  userName: string;
  phone: string;
  idCard: string;
  marriageFlag: boolean;
  /** How the report is handed over: in person (1), or by the app (2). */
  getMethod: 1 | 2;
  invoiceFlag: boolean;
  userMemberBenefitsId?: Id;
}

export interface GoodsOrderRequest {
  commodityId: Id;
  quantity: number;
  addressId: Id;
  orderRemark?: string;
}

/** The quantities are those of the cart on the server. */
export interface ShoppingCartOrderRequest {
  cart: { storeShoppingCartId: Id; orderRemark?: string }[];
  addressId: Id;
}

export interface OrderMoneyRequest {
  commodity?: { commodityId: Id; quantity: number };
  cart?: { storeShoppingCartId: Id; quantity: number }[];
}

/** Orders of the mall, and those of the health house: memberships, vouchers and examinations. */
@Injectable({ providedIn: 'root' })
export class OrderServerApis extends ServerApis {
  private readonly serverUtils = inject(MallServerUtils);
  private readonly openPayments = inject(OpenPayments);

  getMallOrderList(query: PageRequest & { paramState: MallOrderFilter }) {
    return this.serverUtils
      .list<MallOrder>('storeOrder/getOrderList', query)
      .pipe(tap((orders) => this.openPayments.compare(orders.map((o) => ({ ...o, state: o.stateIntValue })))));
  }

  /** Of all states where none is named. */
  getHealthHouseOrderList(query: PageRequest & { state?: OrderState }) {
    return this.outcome<{ list?: StoreOrder[] | null }>('POST', 'j', 'storeOrder/list', query, isGranted).pipe(
      map(({ list }) => list ?? []),
      tap((orders) => this.openPayments.compare(orders)),
    );
  }

  getOrderDetail(orderId: Id) {
    return this.outcome<{ detail?: StoreOrderDetail }>('POST', 'j', 'storeOrder/detail', { orderId }, isGranted).pipe(
      map(({ detail }) => detail),
      tap((order) => order && this.openPayments.compare([order])),
    );
  }

  cancelOrder(orderId: Id) {
    return this.outcome('POST', 'j', 'storeOrder/cancelOrder', { orderId }, isGranted);
  }

  /** What the order would cost, in yuan. */
  calcOrderMoney(request: OrderMoneyRequest) {
    return this.serverUtils
      .change<{ money: number | string }>('storeOrder/getOrderMoney', request)
      .pipe(map(({ money }) => money));
  }

  createGoodsOrder(order: GoodsOrderRequest) {
    return this.serverUtils
      .change<{ orderInfo: PlacedOrder }>('storeOrder/createGoodsOrder', order)
      .pipe(map(({ orderInfo }) => orderInfo));
  }

  createShoppingCartOrder(order: ShoppingCartOrderRequest) {
    return this.serverUtils
      .change<{ orderInfo: PlacedOrder }>('storeOrder/createShoppingCarOrder', order)
      .pipe(map(({ orderInfo }) => orderInfo));
  }

  /** For `orderAndPay`. */
  createHealthHouseOrder(order: HealthHouseOrderRequest | ExamOrderRequest) {
    return this.outcome<PlacedOrder>('POST', 'j', 'storeOrder/createOrder', order, isGranted);
  }
}
