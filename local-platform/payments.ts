import { randomUUID } from 'node:crypto';
import { OrderState, OrderType } from '../src/core/payment/payment';
import type { OrderStateRecord } from '../src/core/payment/payment.server';
import { type Call, Refusal, callback, operation } from './framework/operation';
import { type World, worldPart } from './framework/world';
import { book, sumOf } from './money';

export interface Order {
  id: number;
  no: string;
  type: OrderType;
  /** What the buyer reads in the payment app. */
  subject: string;
  /** Cents, like every amount here. */
  sum: number;
  state: OrderState;
  /** Milliseconds since 1970. An order that is not paid by then is cancelled. */
  payUntil?: number;
  /** Whoever asks first may pay an order without a buyer. */
  buyerId?: number;
  /** Hands over what was bought. */
  onPaid?: () => void;
}

/** A payment that was prepared for a payment app. */
interface Ticket {
  order: Order;
  buyerId: number;
  amount: number;
  used: boolean;
}

const orders = worldPart<Order[]>(() => [
  // The order of the demo pages.
  {
    id: 1,
    no: '233233233233',
    type: OrderType.JoinCommunity,
    subject: '支付演示',
    sum: 68800,
    state: OrderState.NotPaid,
  },
]);
const tickets = worldPart(() => new Map<string, Ticket>());

type NewOrder = Pick<Order, 'type' | 'subject' | 'sum' | 'onPaid' | 'payUntil'>;

/** Everything that is sold begins here; the features keep the order in their own lists and read its state. */
export function createOrder({ world, account }: Call, order: NewOrder): Order {
  const id = world.newId();
  const created = { ...order, id, no: `${Date.now()}${id}`, state: OrderState.NotPaid, buyerId: account.userId };
  orders(world).push(created);
  return created;
}

/** For a feature's sample orders, which have been through some of it. */
export function addOrders(world: World, samples: Order[]) {
  orders(world).push(...samples);
}

export function orderStateOf(order: Order): OrderState {
  const { state, payUntil = Infinity } = order;
  if (state === OrderState.NotPaid && payUntil < Date.now()) order.state = OrderState.Canceled;
  return order.state;
}

/** What a payment app needs to know; Alipay takes it as a query text. */
function preparePayment({ world, account }: Call, order: Order, amount: number) {
  const prepayId = randomUUID();
  tickets(world).set(prepayId, { order, buyerId: account.userId, amount, used: false });
  return { prepayId, subject: order.subject, amount: String(amount / 100), notifyUrl: '/api/j/payment/notify' };
}

interface OrderQuery {
  orderId: number;
  orderType?: OrderType;
}

/** The mall and the health house share their orders, and either may have one paid. */
const sellerOf = (type: OrderType) => (type === OrderType.HealthHouse ? OrderType.Shop : type);

function findOrder({ orderId, orderType }: OrderQuery, { world, account }: Call): Order | undefined {
  const isMeant = ({ id, type, buyerId = account.userId }: Order) =>
    id === Number(orderId) &&
    buyerId === account.userId &&
    (!orderType || sellerOf(type) === sellerOf(Number(orderType)));
  const order = orders(world).find(isMeant);
  if (order) orderStateOf(order);
  return order;
}

function payableOrder(query: OrderQuery, call: Call): Order {
  const order = findOrder(query, call);
  if (!order) throw new Refusal('订单不存在');
  if ([OrderState.Invalid, OrderState.Canceled, OrderState.Refunded].includes(order.state)) {
    throw new Refusal('订单已失效');
  }
  return order;
}

const paidStates = [OrderState.Paid, OrderState.Delivered, OrderState.Received, OrderState.Finished];

/** Pays an unpaid order from the balance once that covers the whole sum; gives what is missing. */
function settle(world: World, order: Order, buyerId: number): number {
  if (order.state !== OrderState.NotPaid) return 0;
  const balance = sumOf(world, buyerId);
  if (balance < order.sum) return order.sum - balance;
  book(world, buyerId, { kind: 'purchase', sum: -order.sum, subject: order.subject });
  order.state = OrderState.Paid;
  order.onPaid?.();
  return 0;
}

export const paymentOperations = [
  operation<object, { balance: number }>('POST', 'h', 'user/userBalance', (_params, { world, account }) => ({
    balance: sumOf(world, account.userId) / 100,
  })),

  operation<OrderQuery, { money: number }>('POST', 'j', 'payment/selectPaymentMethod', (query, call) => ({
    money: settle(call.world, payableOrder(query, call), call.account.userId) / 100,
  })),

  operation<OrderQuery>('POST', 'j', 'payment/getPrePaymentParams', (query, call) => {
    const order = payableOrder(query, call);
    const missing = settle(call.world, order, call.account.userId);
    if (!missing) throw new Refusal('订单已支付');
    return preparePayment(call, order, missing);
  }),

  /**
   * The payment app reports a payment. The money goes through the buyer's balance: should the balance no longer cover
   * its share of the order, or the order be paid already, nothing is lost.
   */
  callback<{ prepayId: string }>('POST', 'j', 'payment/notify', ({ prepayId }, { world }) => {
    const ticket = tickets(world).get(prepayId);
    if (!ticket) throw new Refusal('支付单不存在');
    if (ticket.used) return;
    ticket.used = true;
    book(world, ticket.buyerId, { kind: 'recharge', sum: ticket.amount, subject: ticket.order.subject });
    settle(world, ticket.order, ticket.buyerId);
  }),

  operation<OrderQuery, OrderStateRecord>('POST', 'h', 'orderMain/getOrderMainStateTmp', (query, call) => ({
    orderState: findOrder(query, call)?.state ?? OrderState.NotFound,
  })),

  operation<OrderQuery, OrderStateRecord>('POST', 'h', 'orderMain/getOrderMainState', (query, call) => ({
    orderState: paidStates.includes(findOrder(query, call)?.state ?? OrderState.NotFound) ? 1 : 0,
  })),

  operation<OrderQuery>('POST', 'j', 'storeOrder/getStoreOrderState', (query, call) => {
    const order = findOrder(query, call);
    return order ? { code: 0, state: order.state } : { code: 1 };
  }),

  operation<OrderQuery>('PUT', 'j', 'fnPackageOrder/getOrderState', (query, call) => {
    const order = findOrder(query, call);
    return order ? { success: true, orderState: order.state } : { success: false };
  }),
];
