/*
 * Answers for memberships, the experience voucher and the cards a user owns. Commodities supply
 * names and prices, purchases decide whether a membership runs, and the cards come from the list
 * that `handOver` fills after payment. Cards pass through `asSent` on their way out, and what
 * depends on the moment, such as being expired or usable for an order, is added to the copy
 * instead of being stored.
 */
import { StoreCommodityCatalogueType } from '../../src/common-modules/mall/commodity-kinds';
import type { CommodityTexts } from '../../src/common-modules/mall/commodity-texts';
import type { MemberBenefitsServerApis } from '../../src/common-modules/mall/member-benefits.server';
import type { SentExperienceVoucher } from '../../src/common-modules/mall/modules/experience-voucher/experience-voucher.server';
import type {
  CurrentMembership,
  VipMemberServerApis,
} from '../../src/common-modules/mall/modules/vip-member/vip-member.server';
import type { Id } from '../../src/core/http/server-reply';
import { OrderState } from '../../src/core/payment/payment';
import { daysLater } from '../framework/days';
import { type Call, answersFor, operation, pageOf } from '../framework/operation';
import { asListed, commodities, commodityOf } from './commodities';
import { costOfItems } from './exam-items';
import { benefitsOf } from './membership-benefits';
import { purchasesOf, shownState } from './purchases';
import { type Card, memberCardsOf, isEnough, isOver, vouchersOf } from './vouchers';

const answer = answersFor<VipMemberServerApis>();
const answerForCards = answersFor<MemberBenefitsServerApis>();
const { VipMember } = StoreCommodityCatalogueType;

/** Every year that was paid begins where the one before ends. */
export function vipMembershipOf(call: Call): CurrentMembership | undefined {
  // Purchases stand newest first, so reduceRight walks from the oldest to the newest. A year paid
  // on day 0 ends on day 365; another paid on day 100 begins there and ends on day 730. After a
  // gap the payment day counts as the beginning. The name is that of the newest membership, and
  // without a finished one the result is undefined.
  return purchasesOf(call)
    .filter((purchase) => purchase.type === VipMember && shownState(purchase) === OrderState.Finished)
    .reduceRight<CurrentMembership | undefined>((before, { name, createTime }) => {
      const paid = createTime.slice(0, 10);
      // Both are year-month-day strings, so comparing them as text compares the dates.
      const begin = before && before.expiration > paid ? before.expiration : paid;
      return { memberName: name, expiration: daysLater(begin, 365) };
    }, undefined);
}

/**
 * Strips the owner, the order and the exchange mark by destructuring; the remaining fields go out,
 * `usageCode` included. The stored card stays untouched.
 */
const asSent = ({ userId: _owner, orderId: _order, isExchanged: _code, ...card }: Card) => card;

const voucherTexts: CommodityTexts = {
  introduction: '凭券到健康屋体验一次功能医学检测：体成分、血管弹性、骨密度和压力指数，约四十分钟，当场出报告。',
  importantNote: `<p><b>使用须知</b></p><ul>
    <li>购买后可在“我的卡券”查看卡密，<b>一年内有效</b>。</li>
    <li>到店出示卡密即可使用，无需预约；周末人多，请尽量上午到店。</li>
    <li>检测前两小时请勿剧烈运动、饮酒或喝咖啡。</li></ul>`,
};

/** Memberships, the experience voucher, and the cards of their owners. What they cost stands among the commodities. */
export const membershipOperations = [
  answer(
    'getVipMemberSale',
    'POST',
    'j',
    'storeCommodityDetail/list',
    ({ type, keyword }: { type: number; keyword?: string }, { world }) =>
      commodities(world)
        .filter((item) => item.type === type && item.name.includes(keyword ?? ''))
        .map(asListed),
  ),

  answer('benefitsDetail', 'POST', 'j', 'memberBenefits/benefitsDetail', ({ storeDetailId }, { world }) => {
    const commodity = commodityOf(world, storeDetailId);
    const { name: commodityName, price: commodityPrice, finalPrice } = commodity;
    // Renames the fields to those of this request. A commodity without an entry in the benefits
    // gets an empty list.
    return { commodity: { commodityName, commodityPrice, finalPrice }, benefitList: benefitsOf(commodity) };
  }),

  operation<{ id: Id }, SentExperienceVoucher>('PUT', 'j', 'storeCommodityDetail/read/detail', (params, { world }) => {
    const { id, name, picture: pic, price, finalPrice } = commodityOf(world, params.id);
    // The texts are the same whichever id was asked for; only name, picture and prices depend on
    // the commodity.
    return { id, name, pic, price, finalPrice, description: JSON.stringify(voucherTexts) };
  }),

  answerForCards('cardBenefits', 'POST', 'j', 'userMemberBenefits/cardBenefits', (page, call) => {
    const cards = memberCardsOf(call);
    // State 2 marks a card that is over, 1 one that is not. It is computed at each request, so a
    // card changes state without being written to.
    const list = pageOf(cards, page).map((card) => ({ ...asSent(card), state: isOver(call, card) ? 2 : 1 }));
    return { cardTotal: cards.length, list };
  }),

  /** With the items of an order, those that are enough for it can be used. */
  answerForCards(
    'voucherList',
    'POST',
    'j',
    'userMemberBenefits/voucherList',
    ({ storeCommodityDetailIds }: { storeCommodityDetailIds?: string }, call) => {
      // Without items there is no order to measure against, and Infinity exceeds any finite
      // minimum. Vouchers that do not suffice are still sent, with their flag telling so.
      const sum = storeCommodityDetailIds ? costOfItems(call.world, storeCommodityDetailIds) : Infinity;
      return vouchersOf(call).map((voucher) => ({ ...asSent(voucher), effectiveFlag: isEnough(voucher, sum) }));
    },
  ),
];
