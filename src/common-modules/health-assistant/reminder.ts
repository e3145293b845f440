import type { Id } from '@core/http/server-reply';
import type { Dosing } from '@shared/health-record/dosing';
import type { PerDoseRow } from '@shared/health-record/server/treatment.server';

/** What a reminder is about. */
export enum ReminderKind {
  Medicine = 1,
  Indicator = 2,
  Schedule = 3,
  Habit = 4,
  Examination = 5,
}

/** The switches of one reminder, and of a whole kind. */
export enum ReminderSwitch {
  On = 1,
  Off = 2,
}

export enum ReminderType {
  Repeating = 1,
  /** Rings once. */
  Single = 2,
}

/** One time at which a reminder rings. */
export interface RemindDetail {
  id?: Id;
  /** The reminder it belongs to. */
  remindMainId?: Id;
  /** Of a weekly reminder: 1 is Monday, 7 Sunday. */
  weekDay?: number | '' | null;
  /** Of a monthly one. */
  monthDay?: number | '' | null;
  /** "HH:mm"; "MM-DD HH:mm" of a yearly reminder, "YYYY-MM-DD HH:mm" of one that rings once. */
  remindTime: string;
}

/** The doses of a medicine plan as they follow one another. */
export function inOrder<Detail extends RemindDetail>(doses: readonly Detail[]): Detail[] {
  const orderOf = ({ weekDay, monthDay, remindTime }: RemindDetail) =>
    `${String(monthDay || weekDay || 0).padStart(2, '0')} ${remindTime}`;
  return [...doses].sort((one, other) => orderOf(one).localeCompare(orderOf(other)));
}

/** The one record of all kinds. What a kind does not need is missing. */
export interface TreatmentRemind {
  id?: Id;
  /** Missing in a medicine plan. */
  type?: ReminderKind;
  reminderType?: ReminderType;
  /** "天", "周", "月" or "年"; "2天" of a medicine for every other day. Missing where the reminder rings once. */
  frequencyUnit?: string | null;
  /** Doses in the period of a medicine plan, or dates in the year of a yearly reminder. */
  frequency?: number | null;
  detailList?: RemindDetail[] | null;
  /** The server's own mark on a medicine plan. */
  isSelected?: number;
  reminderSwitch?: ReminderSwitch;
  /** The index to measure, or the ids of an examination's projects, joined by ",". */
  targetName?: string | null;
  targetId?: Id | null;
  /** What a medicine plan is called, as "1天3次", or the theme of a habit. */
  content?: string | null;
  /** What a schedule or habit reminds of, or the theme of an examination. */
  reminderContent?: string | null;
  /** The medicine from whose card a plan was opened, and whose times were shown in it; only when it is saved. */
  treatmentId?: Id;
  /** The latest value of the index to measure; only in the list. */
  examDetail?: { examDate?: string; indexValue?: string; indexUnit?: string } | null;
}

/** The reminders of one kind. */
export interface ReminderList {
  remindSwitch: ReminderSwitch;
  remindList?: TreatmentRemind[] | null;
  /** Why there is no list. */
  msg?: string | null;
}

/** The medicine plans. */
export interface MedicinePlans {
  remindSwitch: ReminderSwitch;
  list?: TreatmentRemind[] | null;
}

/** A drug that the user takes, with the times of the medicine plan for its frequency, if there is one. */
export interface MedicineReminders extends Dosing {
  id: Id;
  drugId: Id;
  drugName: string;
  remindList?: RemindDetail[] | null;
  /** What is taken each time, where the doctor has set that. */
  detailTreatmentArray?: PerDoseRow[] | null;
}

export interface MedicineReminderList {
  remindSwitch: ReminderSwitch;
  treatmentList?: MedicineReminders[] | null;
  msg?: string | null;
}

/** A recommended plan: reminders of several kinds, ready to be taken over. */
export interface RemindReport {
  id: Id;
  content: string;
  typeList?: { num: number; typeName: string }[] | null;
}

/** Something that can be examined. */
export interface PhysicalProject {
  id: Id;
  categoryId: Id;
  /** Only where projects are asked for by their ids. */
  categoryName?: string;
  name: string;
  price: number;
  description?: string | null;
}

export interface PhysicalCategory {
  id: Id;
  name: string;
  projectList?: PhysicalProject[] | null;
}
