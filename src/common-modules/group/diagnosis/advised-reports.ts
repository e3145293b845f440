import type { Id } from '@core/http/server-reply';

/** A lab report that the doctor wants from the patient. */
export interface AdvisedReport {
  reportId: Id;
  reportName: string;
  /** Its group in the tree of report templates. */
  parentId?: Id | null;
}

/** The group of the patient's own daily notes: no examination to advise. */
export const DAILY_RECORDS = 11;
