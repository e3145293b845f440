import type { UserMemberBenefit } from '../../src/common-modules/mall/vouchers';
import { operation } from '../framework/operation';
import { costOfItems } from './exam-items';
import { isEnough, vouchersOf } from './vouchers';

/** Memberships and their benefits. What they cost stands among the commodities. */
export const membershipOperations = [
  /** With the items of an order, those that are enough for it can be used. */
  operation<{ storeCommodityDetailIds?: string }>(
    'POST',
    'j',
    'userMemberBenefits/voucherList',
    ({ storeCommodityDetailIds }, call) => {
      const sum = storeCommodityDetailIds ? costOfItems(call.world, storeCommodityDetailIds) : Infinity;
      return vouchersOf(call).map((voucher): UserMemberBenefit => ({
        ...voucher,
        effectiveFlag: isEnough(voucher, sum),
      }));
    },
  ),
];
