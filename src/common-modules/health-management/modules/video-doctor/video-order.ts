import type { Id } from '@core/http/server-reply';

/** The platform alone moves an order from one state to the next. */
export enum VideoOrderState {
  Waiting = 'WAITING',
  Ongoing = 'ONGOING',
  /** The video has ended, and the doctor's advice is due. */
  Summary = 'SUMMARY',
  Finish = 'FINISH',
  Cancel = 'CANCEL',
}

export interface VideoOrderMain {
  id: Id;
  createTime?: string;
  state?: VideoOrderState;
  /** The number of the video room. */
  roomNo?: Id | null;
  /** What the questionnaire asks before the video: the main symptoms, how they began, and what the video is to settle. */
  symptom?: string | null;
  pathogenesis?: string | null;
  consultation?: string | null;
  /** The doctor's advice. */
  doctorDiagnose?: string | null;
  /** For whom the consultation is held. */
  hmPatientFamilyInfo?: PatientFamily | null;
  /** Earlier consultations of the whole family, with what the doctors advised. */
  orderList?: VideoOrderMain[] | null;
}

/** A patient's place in the queue. */
export interface VideoLine {
  id: Id;
  /** How many are ahead; the number 0 says that it is the patient's turn. */
  lineCount?: number;
  /** Present once the room is ready. */
  roomNo?: Id | null;
}

/** Somebody for whom the user books video consultations: the user, or one of the family. */
export interface PatientFamily {
  id?: Id;
  name?: string;
  /** 1 the user, 2 somebody else. */
  oneSelf?: number;
  idCard?: string;
  /** 0 unknown, 1 male, 2 female. */
  sex?: number;
  /** "yyyy-MM-dd" */
  birthday?: string;
  age?: number | string;
  phone?: string;
  stature?: string;
  weigth?: string;
}
