/*
 * Pins how yuan become cents and text: fractions add up without drift, a tiny amount rounds to 0,
 * and what is no number reads as empty.
 */
import { moneyText, toCents, toYuan } from './money';

describe('money', () => {
  it.each([
    [1234.5, '￥1,234.50'],
    ['1200', '￥1,200.00'],
    [1.005, '￥1.01'],
    [-0.5, '-￥0.50'],
    [0, '￥0.00'],
    ['', ''],
    ['  ', ''],
    [null, ''],
    [undefined, ''],
    ['免费', ''],
    [true, ''],
  ])('%s reads "%s"', (amount, text) => expect(moneyText(amount)).toBe(text));

  it('adds up in cents', () => {
    expect(toYuan(toCents('0.1') + toCents(0.2))).toBe(0.3);
    expect(toCents(1e-7)).toBe(0);
    expect(toCents(undefined)).toBe(0);
  });
});
