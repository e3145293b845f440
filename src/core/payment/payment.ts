import type { Id } from '@core/http/server-reply';

/** What a selling page hands to the payment selection: the order that its own server has just created. */
export interface PaymentRequest {
  /** As `payableId` gives it. */
  orderId: Id;
  /** Shown to the user. */
  orderNo: string;
  orderType: OrderType;
  /** Yuan. */
  orderSum: number | string;
}

/** The payment's servers take numbers. An id with more digits than a number holds stays the text that it is. */
export const payableId = (orderId: Id): Id => (Number.isSafeInteger(Number(orderId)) ? Number(orderId) : orderId);

/** An order as a selling server has just made it. Without an id and a number there is none. */
export interface PlacedOrder {
  orderId?: Id;
  orderNo?: string;
  /** Yuan, where the server does the reckoning. */
  money?: number | string;
  /** Below 0: refused. */
  code?: number | string;
  /** Why there is no order. */
  msg?: string | null;
}

export enum OrderType {
  JoinCommunity = 1,
  SubmitQuestion = 2,
  Article = 3,
  Pelkin = 4,
  Shop = 5,
  Reward = 6,
  WorkGroup = 7,
  HealthHouse = 8,
}

export enum OrderState {
  NotFound = 0,
  NotPaid = 1,
  Paid = 2,
  Delivered = 3,
  Received = 4,
  Invalid = 5,
  Canceled = 6,
  Finished = 7,
  Refunded = 8,
}

export enum PaymentMethod {
  AccountBalance = 0,
  Wechat = 1,
  Alipay = 2,
}

export enum PaymentResult {
  Failure = 0,
  Success = 1,
  /** Nobody could say yet: the money may be gone. */
  Unclear = 2,
}
