/** What is normal; without one of its ends there is no limit. */
export interface ValueRange {
  low?: number;
  high?: number;
}

const number = String.raw`([-−]?\d+(?:\.\d+)?)`;
const between = new RegExp(`^${number}[-−–—~～－至]${number}$`);
const beyond = new RegExp(`^([<＜≤>＞≥])=?${number}$`);

const numberOf = (digits: string) => Number(digits.replace('−', '-'));

/**
 * The range that a reference value names: "57-111", "3.9～6.1", "<5.2". Nothing for words, and for a text that names
 * several, such as one for men and one for women.
 */
export function valueRange(referenceValue: string | null = ''): ValueRange | undefined {
  const text = (referenceValue ?? '').replace(/\s/g, '');
  const [, first, last] = between.exec(text) ?? [];
  if (first && last) {
    const [low, end] = [numberOf(first), numberOf(last)];
    // The second dash of "-3--1" is a minus sign, that of "3.5--9.5" is none.
    const high = end < low ? -end : end;
    return high < low ? undefined : { low, high };
  }
  const [, sign, limit] = beyond.exec(text) ?? [];
  if (!sign || !limit) return undefined;
  return '<＜≤'.includes(sign) ? { high: numberOf(limit) } : { low: numberOf(limit) };
}
