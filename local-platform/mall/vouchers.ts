import { BenefitType, type UserMemberBenefit } from '../../src/common-modules/mall/vouchers';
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
  /** Its code was handed in. */
  isExchanged?: boolean;
}

const voucher = { type: BenefitType.Voucher, name: '体检抵用券' };

/** Everybody's, newest first. */
export const cards = worldPart((): Card[] =>
  [
    { ...voucher, faceValue: 50, minConsumption: 200, expiration: daysAgo(-90) },
    { ...voucher, faceValue: 200, minConsumption: 800, expiration: daysAgo(-180) },
    { type: BenefitType.Counted, name: '功能医学检测', usageCode: '8800 1204 7731', expiration: daysAgo(-335) },
    { ...voucher, faceValue: 500, minConsumption: 3000, expiration: daysAgo(-30) },
    {
      type: BenefitType.Counted,
      name: '营养师一对一饮食指导（含三次电话回访与个性化食谱）',
      usageCode: '8800 1187 2096',
    },
    {
      type: BenefitType.Counted,
      name: '健康屋体验券',
      usageCode: '8800 1163 5540',
      expiration: daysAgo(-305),
      isExchanged: true,
    },
    { ...voucher, faceValue: 100, minConsumption: 500, expiration: daysAgo(12) },
  ].map((card, index) => ({ ...card, userMemberBenefitsId: 5101 + index, userId: 1001 })),
);

export const memberCardsOf = ({ world, account }: Call): Card[] =>
  cards(world).filter(({ userId }) => userId === account.userId);

/** A voucher is free again when its order comes to nothing. */
function isUsed(call: Call, { orderId, isExchanged }: Card): boolean {
  const cameToNothing = [OrderState.Canceled, OrderState.Invalid, OrderState.Refunded];
  return isExchanged || (!!orderId && !cameToNothing.includes(shownState(purchaseOf(call, orderId))));
}

export const isOver = (call: Call, card: Card): boolean =>
  isUsed(call, card) || (!!card.expiration && card.expiration < daysAgo(0));

/** Those that the user can still use. */
export const vouchersOf = (call: Call): Card[] =>
  memberCardsOf(call).filter((card) => card.type === BenefitType.Voucher && !isOver(call, card));

/** `sum`: of the order, in cents. */
export const isEnough = ({ minConsumption }: Card, sum: number): boolean => sum >= toCents(minConsumption);

/** The voucher for an order that costs this much, or a refusal. The order then puts its id into it. */
export function useVoucher(call: Call, userMemberBenefitsId: Id, sum: number): Card {
  const voucher = findOrRefuse(vouchersOf(call), { userMemberBenefitsId }, '该抵用券已使用或已失效，请重新选择');
  if (!isEnough(voucher, sum)) throw new Refusal(`该抵用券满${voucher.minConsumption}元可用`);
  return voucher;
}
