/*
 * Keeps what a purchased membership or voucher entitles its buyer to, and turns the usable part
 * into cards. `benefitsOf` serves the pages that describe a commodity, while `handOver` runs from
 * the `onPaid` callback in orders.ts. It adds a new set of cards at each call, so it must run once
 * per paid purchase.
 */
import { BenefitType } from '../../src/common-modules/mall/vouchers';
import { daysAgo } from '../framework/days';
import type { Call } from '../framework/operation';
import type { Commodity } from './commodities';
import { type Card, cards } from './vouchers';

const { Service, Counted, Privilege, Voucher } = BenefitType;

/**
 * `number` says how many cards a benefit becomes, one if absent; the two amounts are set by
 * `voucher`.
 */
interface Benefit {
  type: BenefitType;
  name: string;
  number?: number;
  faceValue?: number;
  minConsumption?: number;
}

const voucher = (faceValue: number, minConsumption: number): Benefit => ({
  type: Voucher,
  name: '体检抵用券',
  faceValue,
  minConsumption,
});

/** What the buyer of a commodity has for a year. */
const benefits: Record<number, Benefit[]> = {
  8001: [
    { type: Service, name: '专属健康管家，全年一对一跟进' },
    { type: Counted, name: '功能医学检测', number: 2 },
    { type: Counted, name: '三甲医院专家门诊陪诊', number: 4 },
    { type: Privilege, name: '全家共享会员价，最多绑定5位家人' },
    voucher(500, 1500),
    voucher(200, 800),
    voucher(200, 800),
  ],
  8002: [
    { type: Service, name: '在线健康咨询，24小时有人答' },
    { type: Counted, name: '功能医学检测', number: 1 },
    { type: Privilege, name: '商城会员价' },
    voucher(200, 800),
    voucher(200, 800),
  ],
  8003: [{ type: Service, name: '在线健康咨询，24小时有人答' }, voucher(50, 200)],
  20162: [{ type: Counted, name: '健康屋体验券', number: 1 }],
};

export const benefitsOf = ({ id }: Pick<Commodity, 'id'>): Benefit[] => benefits[id] ?? [];

/** Puts what was paid among the buyer's cards. What can be used without one is no card. */
export function handOver({ world, account: { userId } }: Call, commodity: Pick<Commodity, 'id'>): void {
  const cardFor = ({ type, name, faceValue, minConsumption }: Benefit): Card => {
    // Taken per card, so that two equal vouchers can be told apart.
    const userMemberBenefitsId = world.newId();
    // The last group is derived from the id: 5001 gives 5001 * 7919 % 10000 = 2919, hence "8800
    // 5001 2919".
    const usageCode =
      type === Voucher ? undefined : `8800 ${userMemberBenefitsId} ${(userMemberBenefitsId * 7919) % 10_000}`;
    return {
      userMemberBenefitsId,
      userId,
      type,
      name,
      faceValue,
      minConsumption,
      usageCode,
      expiration: daysAgo(-365),
    };
  };
  // Commodity 8001 yields nine cards: 2 + 4 counted ones and three vouchers.
  const added = benefitsOf(commodity)
    .filter(({ type }) => [Counted, Voucher].includes(type))
    .flatMap((benefit) => Array.from({ length: benefit.number ?? 1 }, () => cardFor(benefit)));
  cards(world).unshift(...added);
}
