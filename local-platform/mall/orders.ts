/*
 * Handles the orders of the mall: listing and counting them, pricing a selection, creating and
 * cancelling. Creating resolves the commodities first, then calls `buy` with a sum in hundredths
 * and an `onPaid` callback; stock and cards change in that callback, not when the order is placed.
 * Whatever is shown goes through `shownState` and `asOrder`, so lists, details and counters judge
 * an order alike. A Refusal thrown on the way becomes code -1 in operations.ts if its `httpCode`
 * is 500, and is thrown on otherwise.
 */
import { StoreCommodityCatalogueType } from '../../src/common-modules/mall/commodity-kinds';
import { MallOrderFilter } from '../../src/common-modules/mall/modules/order/mall-order-filter';
import { stateText } from '../../src/common-modules/mall/modules/order/order-states';
import type {
  ExamOrderRequest,
  OrderServerApis,
  StoreOrder,
  StoreOrderDetail,
} from '../../src/common-modules/mall/modules/order/order.server';
import type { Id } from '../../src/core/http/server-reply';
import { OrderState } from '../../src/core/payment/payment';
import { type Call, Refusal, answersFor, operation, pageOf } from '../framework/operation';
import { orderStateOf } from '../payments';
import { addressOf } from './addresses';
import { type CartEntry, cartEntry, cartOf, removeFromCart } from './cart';
import { type Commodity, buyable, commodityOf, costOf } from './commodities';
import { orderExamination } from './exam-packages';
import { handOver } from './membership-benefits';
import { type Purchase, buy, purchaseOf, purchasesOf, shownState } from './purchases';

const answer = answersFor<OrderServerApis>();
const { ExamPackage } = StoreCommodityCatalogueType;

/**
 * The list and the counters share these tests, so a number on a badge matches the list behind it.
 * Cancelled and refunded orders pass under All alone.
 */
const isShown: Record<MallOrderFilter, (state: OrderState) => boolean> = {
  [MallOrderFilter.All]: () => true,
  [MallOrderFilter.ToBePaid]: (state) => state === OrderState.NotPaid,
  [MallOrderFilter.ToBeShipped]: (state) => state === OrderState.Paid,
  [MallOrderFilter.Shipping]: (state) => state === OrderState.Delivered,
  // Goods that were received count as finished here.
  [MallOrderFilter.Finished]: (state) => [OrderState.Received, OrderState.Finished].includes(state),
};

/**
 * Sums are kept in hundredths and sent as whole units, 79800 as 798. The exam lists are added for
 * examinations and are absent, not empty, for other orders.
 */
function asOrder(purchase: Purchase): StoreOrder {
  const { order, name, picture, exam } = purchase;
  return {
    orderId: order.id,
    orderNo: order.no,
    name,
    image: picture,
    payMoney: order.sum / 100,
    state: shownState(purchase),
    ...(exam && {
      baseExamProjectList: exam.baseExamProjectList,
      customizedExamProjectList: exam.customizedExamProjectList,
    }),
  };
}

/**
 * `order.sum` is what remains after the voucher, so the total adds it back: a sum of 79800 with a
 * voucher of 20000 gives a total of 998, a voucher value of 200 and 798 to pay.
 */
function detailOf(purchase: Purchase): StoreOrderDetail {
  const { order, createTime, voucher = 0, invitationCode, remark } = purchase;
  return {
    ...asOrder(purchase),
    createTime,
    totalMoney: (order.sum + voucher) / 100,
    voucherValue: voucher / 100,
    invitationCode,
    orderRemark: remark ?? '',
  };
}

/** Several things in one order go by the name of the first. */
function orderGoods(call: Call, bought: [commodity: Commodity, quantity: number][], remarks: (string | undefined)[]) {
  // Needs at least one line; destructuring an empty list throws before anything is bought.
  const [[first]] = bought;
  // Counts pieces, not lines: two of one article and three of another make 5 in the name.
  const pieces = bought.reduce((sum, [, quantity]) => sum + quantity, 0);
  return buy(call, {
    name: bought.length > 1 ? `${first.name} 等${pieces}件商品` : first.name,
    picture: first.picture,
    sum: bought.reduce((sum, line) => sum + costOf(...line), 0),
    remark: remarks.filter(Boolean).join('；'),
    // Stock is taken at payment, so an unpaid order reserves nothing and cancelling one has
    // nothing to give back. The commodities are held by reference, and the change shows wherever
    // the same objects are read.
    onPaid: () => {
      for (const [commodity, quantity] of bought) {
        commodity.inventory -= quantity;
        commodity.sales += quantity;
      }
    },
  });
}

/**
 * The quantity comes from the cart entry, not from the request, which sends just ids and remarks
 * when ordering.
 */
const inCart = (call: Call, { commodityId, quantity }: CartEntry): [Commodity, number] => [
  buyable(call.world, commodityId, quantity),
  quantity,
];

export const mallOrderOperations = [
  answer('getMallOrderList', 'POST', 'j', 'storeOrder/getOrderList', (query, call) => {
    // Filtered before paging, so that pages are full and their total fits the filter.
    const list = purchasesOf(call).filter((purchase) => isShown[query.paramState](shownState(purchase)));
    return pageOf(list, query).map((purchase) => {
      // The number is taken out because this list sends `state` as text; it goes along as
      // `stateIntValue`.
      const { state, ...order } = asOrder(purchase);
      return {
        ...order,
        ...purchase.exam,
        state: stateText(state, !!purchase.exam)!,
        stateIntValue: state,
        categoryType: purchase.type ?? 1,
      };
    });
  }),

  answer('getHealthHouseOrderList', 'POST', 'j', 'storeOrder/list', (query, call) => {
    // Shop goods have no `type`, which is what separates them from health house orders.
    const ofHealthHouse = purchasesOf(call).filter(({ type }) => type);
    // Runs after `asOrder`, so the state compared is the one shown. No state asked for means all
    // of them.
    const list = ofHealthHouse.map(asOrder).filter(({ state }) => !query.state || state === query.state);
    return pageOf(list, query);
  }),

  operation<{ orderId: Id }>('POST', 'j', 'storeOrder/detail', ({ orderId }, call) => ({
    detail: detailOf(purchaseOf(call, orderId)),
  })),

  answer('cancelOrder', 'POST', 'j', 'storeOrder/cancelOrder', ({ orderId }, call) => {
    const { order } = purchaseOf(call, orderId);
    // Asks `orderStateOf` instead of reading the stored field, and does so before writing, so that
    // an order no longer unpaid is refused and left as it was.
    if (orderStateOf(order) !== OrderState.NotPaid) throw new Refusal('订单状态已变化，请刷新后查看');
    order.state = OrderState.Canceled;
    return { code: 0 };
  }),

  operation<{
    commodity?: { commodityId: Id; quantity: number };
    cart?: { storeShoppingCartId: Id; quantity: number }[];
  }>('POST', 'j', 'storeOrder/getOrderMoney', ({ commodity, cart = [] }, call) => {
    // The quantities are those of the request, which may differ from the cart while the buyer is
    // still choosing. Number guards against text.
    const lines: [Commodity, number][] = cart.map(({ storeShoppingCartId, quantity }) => [
      commodityOf(call.world, cartEntry(call, storeShoppingCartId).commodityId),
      Number(quantity),
    ]);
    // A single commodity is added to the cart lines, so a request with both gets one sum; with
    // neither it is 0.
    if (commodity) lines.push([commodityOf(call.world, commodity.commodityId), Number(commodity.quantity)]);
    return { money: lines.reduce((sum, line) => sum + costOf(...line), 0) / 100 };
  }),

  operation<{ commodityId: Id; quantity: number; addressId: Id; orderRemark?: string }>(
    'POST',
    'j',
    'storeOrder/createGoodsOrder',
    ({ commodityId, quantity, addressId, orderRemark }, call) => {
      // The result is not used. The call stands first so that an error over the address stops the
      // request before an order exists.
      addressOf(call, addressId);
      const commodity = buyable(call.world, commodityId, Number(quantity));
      return { orderInfo: orderGoods(call, [[commodity, Number(quantity)]], [orderRemark]) };
    },
  ),

  operation<{ cart: { storeShoppingCartId: Id; orderRemark?: string }[]; addressId: Id }>(
    'POST',
    'j',
    'storeOrder/createShoppingCarOrder',
    ({ cart, addressId }, call) => {
      addressOf(call, addressId);
      const entries = cart.map(({ storeShoppingCartId }) => cartEntry(call, storeShoppingCartId));
      // All lines are resolved before the order is made, so an error in one leaves both orders and
      // cart unchanged.
      const bought = entries.map((entry) => inCart(call, entry));
      const orderInfo = orderGoods(
        call,
        bought,
        cart.map(({ orderRemark }) => orderRemark),
      );
      // Comes last: had the order failed, the entries would still be in the cart.
      removeFromCart(call, entries);
      return { orderInfo };
    },
  ),

  answer('createHealthHouseOrder', 'POST', 'j', 'storeOrder/createOrder', (request, call) => {
    const { storeCommodityCatalogueType: type, storeOrderDetailList, invitationCode } = request;
    // Examinations take their own way, before the single commodity is looked up.
    if (type === ExamPackage) return orderExamination(call, request as ExamOrderRequest);
    const commodity = commodityOf(call.world, storeOrderDetailList[0].storeCommodityDetailId);
    // What was paid by its price would be handed over by its kind.
    if (commodity.type !== type) throw new Refusal('商品信息有误，请重新选择');
    const { name, picture } = commodity;
    // Keeps the call, so the cards go to the user who ordered, whenever payment happens.
    const onPaid = () => handOver(call, commodity);
    return buy(call, { name, picture, type, invitationCode, sum: costOf(commodity, 1), onPaid });
  }),

  operation('POST', 'j', 'storeShoppingCart/countStore', (_params, call) => {
    const count = (filter: MallOrderFilter) =>
      purchasesOf(call).filter((purchase) => isShown[filter](shownState(purchase))).length;
    // Examinations are counted in whatever state they are, and the cart by entries, not by pieces.
    return {
      countStoreOrder1: count(MallOrderFilter.ToBePaid),
      countStoreOrder2: count(MallOrderFilter.ToBeShipped),
      countStoreOrder3: count(MallOrderFilter.Shipping),
      countStoreOrder4: count(MallOrderFilter.Finished),
      countExamStoreOrder: purchasesOf(call).filter(({ type }) => type === ExamPackage).length,
      storeShoppingCartCount: cartOf(call).length,
    };
  }),
];
