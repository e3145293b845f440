import { toCents } from '@core/payment/money';
import type { StoreCommodity } from './mall.server';

/** Yuan: what a buyer pays for one piece; nothing where the mall names no price. */
export function priceOf({ price, finalPrice }: Pick<StoreCommodity, 'price' | 'finalPrice'>): StoreCommodity['price'] {
  return [finalPrice, price].find(toCents);
}
