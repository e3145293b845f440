export type Anomaly = 'high' | 'low' | 'abnormal';

const number = String.raw`-?\d+(?:\.\d+)?`;
const between = new RegExp(`^(${number})(?:-{1,2}|[~～－—–至])(${number})$`);
const bound = new RegExp(`^([<>]=?|[≤≥])(${number})$`);

/**
 * Where a sheet prints a result beside its normal range and marks nothing, the range says what the mark would be. Nothing
 * for a range or a result that is written in another way: a wrong mark is worse than none.
 */
export function anomalyByRange(result: unknown, range: unknown): Anomaly | undefined {
  const [value, normal] = [cleaned(result), cleaned(range)];
  if (/^阴性(\(-\))?$/.test(normal)) return /阳性|^\+/.test(value) ? 'abnormal' : undefined;
  if (!new RegExp(`^${number}$`).test(value)) return undefined;
  const [, low, high] = between.exec(normal) ?? [];
  if (low && high) return +value < +low ? 'low' : +value > +high ? 'high' : undefined;
  const [, sign = '', limit = ''] = bound.exec(normal) ?? [];
  const isAtLimit = +value === +limit && (sign === '<' || sign === '>');
  if (/[<≤]/.test(sign)) return +value > +limit || isAtLimit ? 'high' : undefined;
  if (/[>≥]/.test(sign)) return +value < +limit || isAtLimit ? 'low' : undefined;
  return undefined;
}

const cleaned = (text: unknown) =>
  String(text ?? '')
    .replace(/\s/g, '')
    .replace('＜', '<')
    .replace('＞', '>');
