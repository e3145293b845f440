import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { LocalStorageBase } from '@core/state/local-storage';
import { StateService } from '@core/state/state.service';
import { type OrderState, OrderType, type PaymentRequest, isSettled } from './payment';

/** A payment that has begun, and of which nobody here knows yet how it ended: the money may be gone. */
export interface OpenPayment extends PaymentRequest {
  /** When it began, or when WeChat has answered. */
  since: number;
  /** WeChat has said that it has the money. */
  isCharged?: boolean;
}

/** An order, or whatever order there is for a thing. */
export type OrderOrThing = Pick<PaymentRequest, 'orderType' | 'thing'> & { orderId?: Id };

/** After that, nobody takes it for the present one. */
const A_DAY = 24 * 60 * 60_000;

/**
 * The orders of the user whose payment is open on this phone, whichever page has begun it. Kept in the phone's storage,
 * since phones end apps that wait behind another one. `PaymentService` asks it for the pages.
 */
@Injectable({ providedIn: 'root' })
export class OpenPayments {
  private readonly storage = inject(LocalStorageBase);
  private readonly stateService = inject(StateService);
  /** By user. The storage may be full, or blocked. */
  private readonly known = new Map<string, OpenPayment[]>();
  /** The platform is just being asked to take them from the balance, and may still do so after any look at the order. */
  readonly unanswered = new Set<OpenPayment>();

  of(wanted: OrderOrThing): OpenPayment | undefined {
    return this.all.find((payment) => isFor(payment, wanted) && Date.now() - payment.since < A_DAY);
  }

  /** The money is asked for. */
  begin(order: PaymentRequest): OpenPayment {
    const payment = { ...order, since: Date.now() };
    this.all = [...this.beside(order), payment];
    return payment;
  }

  /** What WeChat itself says of the money. The platform may know more by now. */
  answer(order: PaymentRequest, isCharged: boolean): void {
    const open = this.of(order);
    if (open) this.all = [...this.beside(order), ...(isCharged ? [{ ...open, isCharged, since: Date.now() }] : [])];
  }

  forget(order: OrderOrThing): void {
    if (this.of(order)) this.all = this.beside(order);
  }

  /** The user reads in a list how the orders of the mall stand: what is paid there is no news any more. */
  compare(orders: readonly { orderId: Id; state: OrderState }[]): void {
    for (const { orderId, state } of orders) if (isSettled(state)) this.forget({ orderId, orderType: OrderType.Shop });
  }

  private beside(order: OrderOrThing): OpenPayment[] {
    return this.all.filter((payment) => !isFor(payment, order));
  }

  private get key(): string {
    return `open-payments-${this.stateService.getState(userDetailInfoState.stateName).userId}`;
  }

  private get all(): OpenPayment[] {
    return this.known.get(this.key) ?? this.storage.getItem<OpenPayment[]>(this.key) ?? [];
  }

  private set all(payments: OpenPayment[]) {
    this.known.set(this.key, payments);
    this.storage.setItem(this.key, payments);
  }
}

/** The mall and the health house share their orders, and either may have one paid. */
const sellerOf = (type: OrderType) => (type === OrderType.HealthHouse ? OrderType.Shop : type);

function isFor(payment: OpenPayment, { orderType, orderId, thing }: OrderOrThing): boolean {
  if (sellerOf(payment.orderType) !== sellerOf(orderType)) return false;
  return orderId === undefined ? payment.thing === thing : String(payment.orderId) === String(orderId);
}
