import type { Id } from '@core/http/server-reply';

/** One line that was read from a photographed lab sheet. */
export interface OcrIndex {
  /** The report template that the index belongs to. */
  basReportId: Id;
  /** The index's code within its template, where it is called `indexCode`. */
  index_id: string;
  value?: number | string | null;
  unit?: string | null;
  indexAnomaly?: string | null;
  /** Set where the reading is doubtful. */
  error_tip?: boolean | number | string | null;
  /** The line's position on the sheet. */
  sequence?: number | null;
  /** The index's name as it is printed on the sheet. */
  originName?: string | null;
}

/** What was read from one photographed lab sheet. */
export interface OcrResult {
  hospitalId?: Id | null;
  hospitalName?: string | null;
  reportImageUrl?: string | null;
  ocrList?: { checkTime?: string | null; indexDetailArray?: OcrIndex[] | null } | null;
}
