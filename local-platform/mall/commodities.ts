import type { Id } from '../../src/core/http/server-reply';
import { BusinessType } from '../../src/common-modules/mall/commodity-kinds';
import type { StoreCommodity } from '../../src/common-modules/mall/mall.server';
import { toCents } from '../../src/core/payment/money';
import { Refusal, findOrRefuse } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { goods } from './goods-samples';
import { services } from './service-samples';

/** Anything that the mall sells. */
export interface Commodity {
  id: number;
  name: string;
  /** A few words that sell it. */
  title: string;
  /** Yuan: elsewhere, and here. */
  price: number;
  finalPrice: number;
  picture: string;
  /** Missing for plain goods. */
  type?: number;
  /** Below a top category. */
  categoryId?: number;
  businessType?: BusinessType;
  /** The partner pharmacy knows it by this. */
  code?: string;
  inventory: number;
  /** How many were sold. */
  sales: number;
  isWithdrawn?: boolean;
  /** The rows of the instructions. */
  description?: [title: string, content: string][];
}

export const commodities = worldPart((): Commodity[] => structuredClone([...goods, ...services]));

/** Those of plain goods that can be bought, as lists show them. */
export const goodsOnSale = (world: World) => commodities(world).filter((item) => !item.type && !item.isWithdrawn);

export function commodityOf(world: World, id: Id): Commodity {
  const commodity = findOrRefuse(commodities(world), { id }, '该商品不存在');
  if (commodity.isWithdrawn) throw new Refusal('该商品已下架');
  return commodity;
}

/** The same, where somebody wants to have that many. */
export function buyable(world: World, id: Id, quantity: number): Commodity {
  const commodity = commodityOf(world, id);
  if (!Number.isInteger(quantity) || quantity < 1) throw new Refusal('请选择购买数量');
  if (!commodity.inventory) throw new Refusal(`“${commodity.name}”暂时缺货`);
  if (quantity > commodity.inventory) throw new Refusal(`“${commodity.name}”库存不足，仅剩${commodity.inventory}件`);
  return commodity;
}

/** Cents. */
export const costOf = ({ finalPrice }: Commodity, quantity: number) => toCents(finalPrice) * quantity;

export const asListed = ({ id, name, title, picture, price, finalPrice, businessType, type }: Commodity) =>
  ({
    id,
    name,
    title,
    image: picture,
    price,
    finalPrice,
    businessType: businessType ?? BusinessType.Own,
    categoryType: type ?? 1,
  }) satisfies StoreCommodity;
