import { type UserMemberBenefit, VOUCHER } from '../../src/common-modules/mall/vouchers';
import type { Id } from '../../src/core/http/server-reply';
import { toCents } from '../../src/core/payment/money';
import { OrderState } from '../../src/core/payment/payment';
import { daysAgo } from '../framework/days';
import { type Call, Refusal, findOrRefuse } from '../framework/operation';
import { worldPart } from '../framework/world';
import { purchaseOf, shownState } from './purchases';

/** A card as its owner has it. */
export interface Card extends Omit<UserMemberBenefit, 'state' | 'effectiveFlag'> {
  userId: number;
  /** Of the examination that it was used for. */
  orderId?: Id;
}

/** Everybody's. */
export const cards = worldPart((): Card[] =>
  [
    { faceValue: 50, minConsumption: 200, expiration: daysAgo(-90) },
    { faceValue: 200, minConsumption: 800, expiration: daysAgo(-180) },
    { faceValue: 500, minConsumption: 3000, expiration: daysAgo(-30) },
  ].map((voucher, index) => ({
    ...voucher,
    userMemberBenefitsId: 5101 + index,
    userId: 1001,
    type: VOUCHER,
    name: '体检抵用券',
  })),
);

/** A voucher is free again when its order comes to nothing. */
export function isUsed(call: Call, { orderId }: Card): boolean {
  const over = [OrderState.Canceled, OrderState.Invalid, OrderState.Refunded];
  return !!orderId && !over.includes(shownState(purchaseOf(call, orderId)));
}

/** Those that the user still has. */
export const vouchersOf = (call: Call): Card[] =>
  cards(call.world).filter(
    (card) => card.userId === call.account.userId && card.type === VOUCHER && !isUsed(call, card),
  );

/** `sum`: of the order, in cents. */
export const isEnough = ({ minConsumption }: Card, sum: number): boolean => sum >= toCents(minConsumption);

/** The voucher for an order that costs this much, or a refusal. The order then puts its id into it. */
export function useVoucher(call: Call, userMemberBenefitsId: Id, sum: number): Card {
  const voucher = findOrRefuse(vouchersOf(call), { userMemberBenefitsId }, '该抵用券已使用或已失效，请重新选择');
  if (!isEnough(voucher, sum)) throw new Refusal(`该抵用券满${voucher.minConsumption}元可用`);
  return voucher;
}
