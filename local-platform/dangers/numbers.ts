const digits = '零一二三四五六七八九';
const sizes: Record<string, number> = { 十: 10, 百: 100 };

/** "三十九" is 39, "一百九" 190, "三八" 38. */
function ofWords(words: string): string {
  if (!/[十百]/.test(words)) return [...words].map((word) => digits.indexOf(word)).join('');
  let value = 0;
  let digit: number | undefined;
  let sizeOfLast = 1;
  for (const word of words) {
    const size = sizes[word];
    if (size) {
      value += (digit ?? 1) * size;
      digit = undefined;
      sizeOfLast = size / 10;
    } else if (word === '零') {
      sizeOfLast = 1;
    } else {
      digit = digits.indexOf(word);
    }
  }
  return String(value + (digit ?? 0) * sizeOfLast);
}

/** With every number in plain digits: keyboards write them in full width, and people in words. */
export const withPlainNumbers = (text: string): string =>
  text
    .normalize('NFKC')
    .replaceAll('〇', '零')
    .replaceAll('两', '二')
    .replaceAll('百分之', '')
    .replace(/[٠-٩۰-۹]/g, (digit) => String(digit.charCodeAt(0) % 16))
    // "二甲双胍" is a drug, and "一直" no amount.
    .replace(/[零一二三四五六七八九十百]+(?!甲|(?<=一)[直样起下些般定])/g, ofWords)
    .replace(/(\d)\s*度\s*(\d)/g, '$1.$2度')
    .replace(/(\d)\s*[点。]\s*(?=\d)/g, '$1.');

export const numbersIn = (text: string): number[] => (withPlainNumbers(text).match(/\d+(\.\d+)?/g) ?? []).map(Number);

/** In kilograms, in which nobody has to write it; nothing where it cannot be told. */
export function weightIn(text: string): number | undefined {
  const [weight, ...more] = numbersIn(text);
  if (weight === undefined || more.length) return undefined;
  // "公斤" is a kilogram, "斤" half of one.
  return /(?<!公)斤/.test(text) ? weight / 2 : weight;
}

/** In centimetres: "165", "1.65米" and "1米65" are the same. */
export function heightIn(text: string): number | undefined {
  const [height, ...more] = numbersIn(text.replace(/米(?=.*\d|.*[一二三四五六七八九])/, '.'));
  if (height === undefined || more.length) return undefined;
  return height < 3 ? height * 100 : height;
}
