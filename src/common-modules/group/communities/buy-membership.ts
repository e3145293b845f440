import { inject } from '@angular/core';
import { orderAndPay } from '@core/payment/order-and-pay';
import { OrderType } from '@core/payment/payment';
import { tap } from 'rxjs';
import type { ExpertCircle } from './community';
import { MembershipServer } from './membership.server';

/**
 * Sells a year in a community: the first one, or another one to whoever is or was a member. `refused` hears that there is no
 * order: the owner may have changed the fee.
 */
export function buyMembership(refused: () => void) {
  const server = inject(MembershipServer);
  const sell = orderAndPay();

  return ({ expertCircleId, feePerYear: money = 0, appyId: applyId, isJoin }: ExpertCircle) => {
    const order = { expertCircleId, money, orderFrom: 'app' } as const;
    const placing = () =>
      isJoin ? server.createExpandOrderMain(order) : server.createExpertCircleOrderMain({ ...order, applyId });
    const place = () => placing().pipe(tap((placed) => !placed?.orderId && refused()));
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
