import { isCode } from '@core/http/codes';
import type { Id } from '@core/http/server-reply';

export enum ReadState {
  Read = 1,
  Unread = 2,
}

/** What the platform has told the user once. Which ids there are depends on `questionType`. */
export interface MessageReminder {
  messageReminderId: Id;
  /** What it is about, 1 to 17; see `pageOf`. */
  questionType: number;
  read: ReadState;
  createTime: string;
  content?: string;
  conversationId?: Id;
  circleId?: Id;
  /** The consultation team. */
  groupid?: Id;
  /** Into the team: 0 as a member, 1 as its secretary. */
  inviteType?: number | string;
  patientInfoId?: Id;
  circleDoctorRoleId?: Id;
  changeCircleRecordId?: Id;
  applyCircleId?: Id;
}

export const isUnread = ({ read }: MessageReminder): boolean => isCode(read, ReadState.Unread);
