import type { ExamItem } from '../../src/common-modules/mall/modules/medical-exam-package/exam-items';
import type { ExamOrderRequest } from '../../src/common-modules/mall/modules/order/order.server';
import type { Id } from '../../src/core/http/server-reply';
import { OrderState, OrderType, type PlacedOrder } from '../../src/core/payment/payment';
import { daysAgo, now } from '../framework/days';
import { type Call, Refusal } from '../framework/operation';
import { worldPart } from '../framework/world';
import { type Order, addOrders, createOrder, orderStateOf } from '../payments';
import { TIME_TO_PAY, sampleOrders } from './order-samples';

/** What was ordered. Whether it is paid stands in the order itself. */
export interface Purchase {
  order: Order;
  userId: number;
  /** "yyyy-MM-dd HH:mm:ss" */
  createTime: string;
  name: string;
  picture: string;
  /** Of what is no plain goods. */
  type?: number;
  remark?: string;
  invitationCode?: string;
  /** Cents. */
  voucher?: number;
  /** Of an examination. */
  exam?: Examination;
}

interface Examination {
  baseExamProjectList: ExamItem[];
  customizedExamProjectList: ExamItem[];
  examDate: string;
  AMOrPM: string;
  startTime: string;
  endTime: string;
  address: string;
  hospitalId: Id;
  person: Pick<ExamOrderRequest, 'userName' | 'phone' | 'idCard' | 'marriageFlag' | 'getMethod'>;
  /** The hospital has read of it. */
  isConfirmed?: boolean;
}

/** Everybody's, newest first. */
export const purchases = worldPart((world) => {
  const samples = [...sampleOrders(world)];
  addOrders(
    world,
    samples.map(({ order }) => order),
  );
  return samples;
});

export const purchasesOf = ({ world, account }: Call) =>
  purchases(world).filter(({ userId }) => userId === account.userId);

export function purchaseOf(call: Call, orderId: Id): Purchase {
  const purchase = purchasesOf(call).find(({ order }) => order.id === Number(orderId));
  if (!purchase) throw new Refusal('订单不存在');
  return purchase;
}

type NewPurchase = Omit<Purchase, 'order' | 'userId' | 'createTime'> & { sum: number; onPaid?: () => void };

/** Orders something; `sum` in cents. */
export function buy(call: Call, { sum, onPaid, ...purchase }: NewPurchase): PlacedOrder {
  const order = createOrder(call, {
    type: purchase.type ? OrderType.HealthHouse : OrderType.Shop,
    subject: purchase.name,
    sum,
    onPaid,
    payUntil: Date.now() + TIME_TO_PAY,
  });
  purchases(call.world).unshift({ ...purchase, order, userId: call.account.userId, createTime: now() });
  return { orderId: order.id, orderNo: order.no, money: sum / 100 };
}

/** What was paid is handed over at once, but for an examination, which waits for its day, and for what has to be sent. */
export function shownState({ order, type, exam }: Purchase): OrderState {
  const state = orderStateOf(order);
  const isHandedOver = exam ? exam.examDate < daysAgo(0) : type;
  return state === OrderState.Paid && isHandedOver ? OrderState.Finished : state;
}
