import type { Id } from '@core/http/server-reply';

export enum OcrState {
  Reading = 0,
  /** Read, and waiting for the user to confirm it. */
  Read = 1,
  Confirmed = 2,
  Failed = 4,
}

/** A photographed lab sheet on its way into the record. */
export interface OcrBatchItem {
  ocrId: number;
  ocrState: OcrState | number;
  /** 1 when there is something to correct and save; any other value when nothing could be read. */
  resultFlag?: number | string;
  /** The picture's address; with "_56x56.jpg" behind it that of a small one. */
  image: string;
  createTime: string | number;
  /** The report that was saved from the sheet; missing until it is confirmed. */
  examId?: Id;
  /** The examination that the sheet belongs to; later sheets can join it. */
  examMainId?: Id;
  /** On a sheet that has joined an earlier examination: that one. */
  parentexamMainId?: Id | null;
}

/** What was read from one sheet. */
export interface OcrResult {
  hospitalId?: Id | null;
  hospitalName?: string | null;
  reportImageUrl?: string | null;
  ocrList?: {
    /** A date text, or milliseconds. */
    checkTime?: string | number | null;
    indexDetailArray?: OcrIndex[] | null;
  };
}

export interface OcrIndex {
  /** The report template that the value belongs to. Null where the platform knows none. */
  basReportId: Id | null;
  /** The value's code within that template. */
  index_id: Id | null;
  value?: string | number | null;
  unit?: string | null;
  /** "high", "low" or "abnormal"; anything else is a normal value. */
  indexAnomaly?: string;
  /** Set where the reading is doubtful. */
  error_tip?: boolean | number | string;
  /** The value's place on the sheet. */
  sequence?: number;
  /** The name as it is printed on the sheet. */
  originName?: string | null;
}

/** What the page that corrects a sheet is opened with, beside `healthRecordUserId`. */
export interface ReportUpdateExtras {
  /** 1: the values come from `ocrData`. */
  dataType?: number;
  ocrData?: OcrResult;
  ocrId?: Id;
  /** The examination that is changed; missing for a new one. */
  examMainId?: Id;
  /** Where the report comes from: 0 the list of uploads, 1 the interpretation of reports. */
  fromType?: number;
  /** Whether the user is asked if the sheet goes into the record. */
  isConfirm?: boolean;
}
