import { inject } from '@angular/core';
import { orderAndPay } from '@core/payment/order-and-pay';
import { OrderType } from '@core/payment/payment';
import type { ExpertCircle } from './community';
import { MembershipServer } from './membership.server';

/** Sells a year in a community: the first one, or another one to whoever is or was a member. */
export function buyMembership() {
  const server = inject(MembershipServer);
  const sell = orderAndPay();

  return ({ expertCircleId, feePerYear: money = 0, appyId: applyId, isJoin }: ExpertCircle) => {
    const order = { expertCircleId, money, orderFrom: 'app' } as const;
    const place = () =>
      isJoin ? server.createExpandOrderMain(order) : server.createExpertCircleOrderMain({ ...order, applyId });
    return sell(place, {
      orderType: OrderType.JoinCommunity,
      thing: expertCircleId,
      orderSum: money,
      free: '加入成功',
      refused: '您已经加入过此智慧社区',
      failure: '加入社区失败',
    });
  };
}
