import { HttpContext } from '@angular/common/http';
import { Injectable } from '@angular/core';
import type { ServerKey } from '@core/environment/settings.type';
import { QUIET, TIME_LIMIT } from '@core/http/request-marks';
import { ServerApis } from '@core/http/server-apis';
import { isCode } from '@core/http/codes';
import { type Id, Refusal, type Sent, required } from '@core/http/server-reply';
import { type Observable, catchError, concatWith, defer, map, of, repeat, takeWhile, throwError } from 'rxjs';
import { moneyText, toCents, toYuan } from './money';
import { OrderState, OrderType, type PaymentMethod, isSettled } from './payment';

export interface OrderStateRecord {
  orderState: OrderState;
  success?: boolean;
}

/** A look at an order; without a state where nobody has answered. */
export type OrderLook = Partial<OrderStateRecord>;

/** How often an order is looked at while the user waits, and how long after the last answer. */
const usualLooks = { count: 16, delay: 1500 };
/** How long a look may take, in milliseconds. */
const LIMIT = 10_000;

@Injectable({ providedIn: 'root' })
export class PaymentServerApis extends ServerApis {
  private readonly quietly = new HttpContext().set(QUIET, true).set(TIME_LIMIT, LIMIT);

  /** The account balance in yuan, as text. */
  getUserBalance(): Observable<string> {
    return this.data<{ balance: unknown }>('POST', 'h', 'user/userBalance').pipe(
      map((data) => {
        const balance = data?.balance;
        if (typeof balance === 'number') return String(balance);
        const message = 'PaymentServerApis.getUserBalance: [user/userBalance] balance type error';
        console.error(message, balance);
        throw new Error(message);
      }),
    );
  }

  /** The sum that is left to pay outside the balance, as text: "0" when the balance has settled the order. */
  selectPaymentMethod(orderId: Id, orderType: OrderType, paymentMethod: PaymentMethod): Observable<string> {
    const params = { orderId, orderType, paymentMethod };
    return this.data<{ money: unknown }>('POST', 'j', 'payment/selectPaymentMethod', params).pipe(
      map((data) => {
        if (!moneyText(data?.money)) throw new Refusal();
        return String(toYuan(toCents(data!.money)));
      }),
    );
  }

  /** Each kind of order is kept by a server of its own, which answers in its own way. The app asks for it many times. */
  requestOrderState(orderId: Id, orderType: OrderType): Observable<OrderStateRecord> {
    const ask = <T extends Sent<T> = OrderStateRecord>(method: 'POST' | 'PUT', key: ServerKey, url: string) =>
      this.data<T>(method, key, url, { orderId }, this.quietly).pipe(map(required));
    switch (orderType) {
      case OrderType.Reward:
        return ask('POST', 'h', 'orderMain/getOrderMainStateTmp');
      case OrderType.JoinCommunity:
      case OrderType.SubmitQuestion:
        return ask('POST', 'h', 'orderMain/getOrderMainState').pipe(
          map((data) => ({
            ...data,
            orderState: isCode(data.orderState, 1) ? OrderState.Received : OrderState.NotPaid,
          })),
        );
      case OrderType.HealthHouse:
        return ask<{ code: number; state: OrderState }>('POST', 'j', 'storeOrder/getStoreOrderState').pipe(
          map(({ code, state }) => ({ success: isCode(code, 0), orderState: state })),
        );
      default:
        return ask('PUT', 'j', 'fnPackageOrder/getOrderState').pipe(
          map((data) => (data.success === false ? { ...data, orderState: OrderState.NotFound } : data)),
        );
    }
  }

  /**
   * Looks at the order until it is settled, or so many times. No answer says nothing of the payment: the record is empty
   * then, and the asking goes on.
   */
  observeOrderState(orderId: Id, orderType: OrderType, { count, delay } = usualLooks): Observable<OrderLook> {
    // Each request is signed with its own time.
    return defer(() => this.requestOrderState(orderId, orderType)).pipe(
      catchError((error) => {
        console.warn('PaymentServerApis.observeOrderState', error);
        return of({});
      }),
      repeat({ count, delay }),
      concatWith(throwError(() => 'request time limit exceed')),
      takeWhile(({ orderState }) => !isSettled(orderState), true),
    );
  }
}
