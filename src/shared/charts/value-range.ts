/** What is normal; without one of its ends there is no limit. */
export interface ValueRange {
  low?: number;
  high?: number;
}

const number = String.raw`([-−]?\d+(?:\.\d+)?)`;
const between = new RegExp(`^${number}[-–—~～至]${number}$`);
const beyond = new RegExp(`^([<＜≤>＞≥])=?${number}$`);

/**
 * The range that a reference value names: "57-111", "3.9～6.1", "<5.2". Nothing for words, and for a text that names
 * several, such as one for men and one for women.
 */
export function valueRange(referenceValue: string | null = ''): ValueRange | undefined {
  const text = (referenceValue ?? '').replace(/\s/g, '');
  const numberOf = (digits: string) => Number(digits.replace('−', '-'));
  const [, low, high] = between.exec(text) ?? [];
  if (low && high) return { low: numberOf(low), high: numberOf(high) };
  const [, sign, limit] = beyond.exec(text) ?? [];
  if (!sign || !limit) return undefined;
  return '<＜≤'.includes(sign) ? { high: numberOf(limit) } : { low: numberOf(limit) };
}
