/*
 * Keeps the shopping carts as entries of a user, a commodity id and a quantity, and answers the
 * requests that list and change them. Names and prices are not stored but read from the
 * commodities for each listing. Adding and changing ask buyable first, so a refusal leaves the
 * cart as it was.
 */
import type { MallServerApis } from '../../src/common-modules/mall/mall.server';
import type { Id } from '../../src/core/http/server-reply';
import { type Call, answersFor, findOrRefuse } from '../framework/operation';
import { worldPart } from '../framework/world';
import { asListed, buyable, commodities } from './commodities';

const answer = answersFor<MallServerApis>();

export interface CartEntry {
  id: number;
  userId: number;
  commodityId: number;
  quantity: number;
}

const entries = worldPart((): CartEntry[] =>
  [
    [7018, 2],
    [7012, 1],
    [7008, 2],
  ].map(([commodityId, quantity], index) => ({ id: 6501 + index, userId: 1001, commodityId, quantity })),
);

export const cartOf = ({ world, account }: Call) => entries(world).filter(({ userId }) => userId === account.userId);

export const cartEntry = ({ world, account }: Call, id: Id) =>
  findOrRefuse(entries(world), { id, userId: account.userId }, '购物车里没有该商品，请刷新后重试');

/**
 * The entries must be the stored objects, as cartOf and cartEntry give them, because indexOf goes
 * by identity.
 */
export function removeFromCart({ world }: Call, removed: CartEntry[]) {
  const all = entries(world);
  for (const entry of removed) all.splice(all.indexOf(entry), 1);
}

export const cartOperations = [
  answer('getShoppingCartList', 'POST', 'j', 'storeShoppingCart/list', (_params, call) =>
    cartOf(call).map(({ id, commodityId, quantity }) => {
      // Looked up directly and not with commodityOf, which would refuse the whole list for one
      // withdrawn commodity.
      const commodity = commodities(call.world).find((item) => item.id === commodityId)!;
      // id comes after the spread: the client needs the entry's id here, not the commodity's.
      return { ...asListed(commodity), id, quantity };
    }),
  ),

  answer('addShoppingCart', 'POST', 'j', 'storeShoppingCart/add', ({ commodityId, quantity }, call) => {
    const { world, account } = call;
    const entry = cartOf(call).find((item) => String(item.commodityId) === String(commodityId));
    // What the cart holds already counts too: with 2 in it and 3 more wanted, the stock must cover
    // 5.
    const { id } = buyable(world, commodityId, Number(quantity) + (entry?.quantity ?? 0));
    if (entry) entry.quantity += Number(quantity);
    else
      entries(world).unshift({
        id: world.newId(),
        userId: account.userId,
        commodityId: id,
        quantity: Number(quantity),
      });
  }),

  answer('updateShoppingCart', 'POST', 'j', 'storeShoppingCart/edit', ({ id, quantity }, call) => {
    const entry = cartEntry(call, id);
    buyable(call.world, entry.commodityId, Number(quantity));
    entry.quantity = Number(quantity);
  }),

  answer(
    'deleteShoppingCart',
    'POST',
    'j',
    'storeShoppingCart/delete',
    ({ shoppingCartIds }: { shoppingCartIds: string }, call) => {
      // All ids are looked up before the first entry goes, so an unknown one is refused with the
      // cart untouched.
      removeFromCart(
        call,
        shoppingCartIds.split(',').map((id) => cartEntry(call, id)),
      );
    },
  ),
];
