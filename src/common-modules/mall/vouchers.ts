import type { Id } from '@core/http/server-reply';

/** What a membership brings, and what kind of card its owner has for it. */
export enum BenefitType {
  Service = 1,
  /** So many times a year; each has a card with a code. */
  Counted = 2,
  Privilege = 3,
  /** Takes something off an examination. */
  Voucher = 4,
}

/** A card that its owner has for a membership or has bought. Sums are in yuan. */
export interface UserMemberBenefit {
  userMemberBenefitsId: Id;
  /** `BenefitType.Voucher`; any other card is exchanged by its code. */
  type: number | string;
  name?: string | null;
  /** What a voucher takes off an examination. */
  faceValue?: number;
  /** What the examination has to cost at least. */
  minConsumption?: number;
  /** The last day, as it is shown. */
  expiration?: string | null;
  usageCode?: string | null;
  /** 2: it is used up, or no longer valid. */
  state?: number;
  /** It can be used for the order in question. */
  effectiveFlag?: boolean | number;
}

/** What the picker at "mall/coupon-select" is closed with. */
export type VoucherSelection = Pick<UserMemberBenefit, 'userMemberBenefitsId' | 'faceValue' | 'minConsumption'>;
