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
  /** What is sold, among all that is of this type. A list of orders need not know. */
  thing?: string;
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

/** What a payment that has just been made leads to. */
export const isPaid = (state?: OrderState): boolean =>
  [OrderState.Paid, OrderState.Delivered, OrderState.Received].includes(Number(state));

/** There is nothing left to pay. */
export const isSettled = (state?: OrderState): boolean => isPaid(state) || Number(state) === OrderState.Finished;

export enum PaymentMethod {
  AccountBalance = 0,
  Wechat = 1,
  Alipay = 2,
}

export enum PaymentResult {
  /** Nothing has been paid: the user has left before, or the server or WeChat has refused. */
  Failure = 0,
  Success = 1,
  /** Nobody could say yet: the money may be gone, or WeChat has it, and the platform has not heard of it. */
  Unclear = 2,
}

/** What the user reads of it. */
export const outcomes: Record<PaymentResult, string> = {
  [PaymentResult.Failure]: '支付失败',
  [PaymentResult.Success]: '支付成功',
  [PaymentResult.Unclear]: '支付结果还未确认，请稍后先查看，以免重复支付',
};
