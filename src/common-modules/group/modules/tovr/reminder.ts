import type { Id } from '@core/http/server-reply';

/** What an item of a reminder is about. May come as text: compare the numbers. */
export enum RemindRelationType {
  Content = 1,
  Medicine = 2,
  ReturnVisit = 3,
  Questionnaire = 4,
  Article = 5,
}

/** For whom a reminder is, and after which question. Every page hands a copy of it on to the next. */
export interface ReminderParams {
  circleId: Id;
  consigneeUserId: Id;
  ecQuestionId: Id;
  /** The reminder, once the server has one. */
  remindMainId?: Id;
}

/** An item as a page saves it. */
export interface RemindDetailForm {
  /** The questionnaire's template or the article. */
  relationId?: Id;
  content?: string;
  /** The day, or "" where `intervalDays` counts. Its month and day may have one digit. */
  realTime?: string;
  intervalDays?: number;
  /** What the item showed when it was saved, as JSON. */
  otherJsonContent?: string;
}

export interface RemindDetail extends RemindDetailForm {
  id: Id;
  relationType: RemindRelationType | string;
}

/** The reminder that the doctor is composing. */
export interface RemindMain {
  exists: boolean;
  remindMainId?: Id;
  remindDetailList?: RemindDetail[];
}
