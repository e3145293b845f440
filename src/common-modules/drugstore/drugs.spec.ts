/*
 * Checks that `stockOf` reads the first offer's stock, from numbers or text: '12盒' counts as 12,
 * '有货' as 0.
 */
import { stockOf } from './drugs';

it.each<[number, unknown]>([
  [12, [{ store_num: 12 }, { store_num: 0 }]],
  [12, [{ store_num: '12盒' }]],
  [0, [{ store_num: '0' }]],
  [0, [{ store_num: '' }]],
  [0, [{ store_num: '有货' }]],
  [0, [{ sale_price: 9 }]],
  [0, []],
  [0, null],
])('sells no more than %i online for %j', (stock, consultPrice) => {
  expect(stockOf({ consultPrice } as Parameters<typeof stockOf>[0])).toBe(stock);
});
