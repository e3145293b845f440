import type { Id } from '@core/http/server-reply';

/** A card that its owner has for a membership or has bought. Sums are in yuan. */
export interface UserMemberBenefit {
  userMemberBenefitsId: Id;
  /** `VOUCHER`; any other card is exchanged by its code. */
  type: number;
  name?: string | null;
  /** What a voucher takes off an examination. */
  faceValue: number;
  /** What the examination has to cost at least. */
  minConsumption: number;
  /** The last day, as it is shown. */
  expiration?: string | null;
  usageCode?: string | null;
  /** 2: it is used up, or no longer valid. */
  state?: number;
  /** It can be used for the order in question. */
  effectiveFlag?: boolean | number;
}

export const VOUCHER = 4;

/** What the picker at "mall/coupon-select" is closed with. */
export type VoucherSelection = Pick<UserMemberBenefit, 'userMemberBenefitsId' | 'faceValue' | 'minConsumption'>;
