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

/** Local storage: the step that the next visit goes on with, and when the platform accepted the last upload. */
export const CURRENT_STEP = 'ocr_step';
export const UPLOAD_TIME = 'ocr_timestamp';
