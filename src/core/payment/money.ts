/**
 * Money is counted in cents and shown in yuan, since sums of fractions drift (0.1 + 0.2).
 *
 *     const left = toYuan(toCents(order.sum) - toCents(balance));
 */

/** An amount in yuan, number or text, to the nearest cent, halves up; anything else counts as nothing. */
export function toCents(yuan: unknown): number {
  // Shifting the decimal text keeps 1.005 from becoming 100.49999.
  return Math.round(Number(`${numberIn(yuan)}e2`)) || 0;
}

export function toYuan(cents: number): number {
  return cents / 100;
}

/**
 * "￥1,234.50", or with another sign, or none: "1,234.50". Empty for a missing amount and for what is none. Templates write
 * `{{ circle.feePerYear | moneyText }}`, with the class `price` where the amount stands by itself.
 */
export function moneyText(yuan: unknown, sign = '￥'): string {
  if (numberIn(yuan) === undefined) return '';
  const cents = toCents(yuan);
  const amount = toYuan(Math.abs(cents)).toLocaleString('en-US', { minimumFractionDigits: 2 });
  return `${cents < 0 ? '-' : ''}${sign}${amount}`;
}

function numberIn(value: unknown): number | undefined {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}
