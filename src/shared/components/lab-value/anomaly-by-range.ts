import { valueRange } from './value-range';

export type Anomaly = 'high' | 'low' | 'abnormal';

/**
 * Where a sheet prints a result beside its normal range and marks nothing, the range says what the mark would be. Nothing
 * for a range or a result that is written in another way: a wrong mark is worse than none.
 */
export function anomalyByRange(result: unknown, range: unknown): Anomaly | undefined {
  const [value, normal] = [withoutBlanks(result), withoutBlanks(range)];
  if (/^阴性(\(-\))?$/.test(normal)) return /阳性|^\+/.test(value) ? 'abnormal' : undefined;
  if (!/^-?\d+(\.\d+)?$/.test(value)) return undefined;
  const { low = -Infinity, high = Infinity, isOpen } = valueRange(normal) ?? {};
  if (+value > high || (isOpen && +value === high)) return 'high';
  if (+value < low || (isOpen && +value === low)) return 'low';
  return undefined;
}

const withoutBlanks = (text: unknown) => String(text ?? '').replace(/\s/g, '');
