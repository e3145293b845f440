/** Where the user stands. */
export enum UploadStep {
  Upload = 1,
  Recognition = 2,
  Confirmation = 3,
  /** Another number for the same step. */
  ConfirmationToo = 4,
  /** The sheets are interpreted, and the next visit begins anew. */
  Interpreted = 5,
}

/**
 * What the next visit goes on with: the step, the ids of the sheets that the platform is still reading, and when it
 * accepted them.
 */
export const CURRENT_STEP = 'ocr_step';
export const AWAITED_SHEETS = 'ocr_ids';
export const UPLOAD_TIME = 'ocr_timestamp';
