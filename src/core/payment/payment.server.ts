import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { required } from '@core/http/server-reply';
import { type Observable, Subject, map } from 'rxjs';
import { OrderState, OrderType, type PaymentMethod } from './payment';

export interface OrderStateRecord {
  orderState: OrderState;
  success?: boolean;
}

const settledStates = [OrderState.Paid, OrderState.Delivered, OrderState.Received, OrderState.Finished];
const maxRepeats = 15;
const repeatDelay = 1500;

@Injectable({ providedIn: 'root' })
export class PaymentServerApis extends ServerApis {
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
  selectPaymentMethod(orderId: number, orderType: OrderType, paymentMethod: PaymentMethod): Observable<string> {
    const params = { orderId, orderType, paymentMethod };
    return this.data<{ money: unknown }>('POST', 'j', 'payment/selectPaymentMethod', params).pipe(
      map((data) => String(required(data).money)),
    );
  }

  /** Each kind of order is kept by a server of its own, which answers in its own way. */
  requestOrderState(orderId: number, orderType: OrderType): Observable<OrderStateRecord> {
    const params = { orderId };
    switch (orderType) {
      case OrderType.Reward:
        return this.data<OrderStateRecord>('POST', 'h', 'orderMain/getOrderMainStateTmp', params).pipe(map(required));
      case OrderType.JoinCommunity:
      case OrderType.SubmitQuestion:
        return this.data<OrderStateRecord>('POST', 'h', 'orderMain/getOrderMainState', params).pipe(
          map(required),
          map((data) => ({
            ...data,
            orderState: data.orderState === 1 ? OrderState.Received : OrderState.NotPaid,
          })),
        );
      case OrderType.HealthHouse:
        return this.data<{ code: number; state: OrderState }>(
          'POST',
          'j',
          'storeOrder/getStoreOrderState',
          params,
        ).pipe(
          map(required),
          map(({ code, state }) => ({ success: code === 0, orderState: state })),
        );
      default:
        return this.data<OrderStateRecord>('PUT', 'j', 'fnPackageOrder/getOrderState', params).pipe(
          map(required),
          map((data) => (data.success === false ? { ...data, orderState: OrderState.NotFound } : data)),
        );
    }
  }

  /**
   * Asks for the order's state until it is settled, at most 16 times, each time a while after the last reply. The
   * asking starts at once and does not depend on listeners.
   */
  observeOrderState(orderId: number, orderType: OrderType): Observable<OrderStateRecord> {
    const states = new Subject<OrderStateRecord>();
    let repeats = 0;
    const ask = () =>
      this.requestOrderState(orderId, orderType).subscribe({
        next: (record) => {
          states.next(record);
          if (settledStates.includes(record.orderState)) states.complete();
          else if (repeats++ < maxRepeats) setTimeout(ask, repeatDelay);
          else states.error('request time limit exceed');
        },
        error: (error) => states.error(error),
      });
    ask();
    return states;
  }
}
