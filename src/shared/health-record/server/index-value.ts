import type { Id } from '@core/http/server-reply';

/** One index of a lab report, as report lists deliver it. */
export interface IndexValue {
  indexId?: Id;
  indexName?: string;
  /** A number, a word, or nothing. */
  indexValue?: string;
  unit?: string;
  /** "high", "low" or "abnormal"; anything else is a normal value. */
  indexAnomaly?: string;
  referenceValue?: string;
  clinicalSignificance?: string;
}
