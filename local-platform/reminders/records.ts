import {
  type RemindDetail,
  ReminderKind,
  ReminderSwitch,
  type TreatmentRemind,
} from '../../src/common-modules/health-assistant/reminder';
import { type Call, findOrRefuse } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { remindersOf } from './samples';

export interface Reminder extends TreatmentRemind {
  id: number;
  type: ReminderKind;
  detailList: RemindDetail[];
}

export interface UserReminders {
  /** A kind that nobody has written a reminder of is off. */
  switches: Map<ReminderKind, ReminderSwitch>;
  reminders: Reminder[];
}

const everybodys = worldPart(() => new Map<number, UserReminders>());

/** The reminders of whoever asks. */
export function ownReminders({ world, account }: Call): UserReminders {
  const known = everybodys(world).get(account.userId);
  if (known) return known;
  const own: UserReminders = { switches: new Map(), reminders: [] };
  everybodys(world).set(account.userId, own);
  for (const reminder of remindersOf(account.userId)) save(world, own, reminder);
  return own;
}

export const reminderOf = (call: Call, id: TreatmentRemind['id'] = 0) =>
  findOrRefuse(ownReminders(call).reminders, { id }, '该提醒不存在或已删除');

/** Changes the reminder with the record's id, or creates one. Either way its kind is on from now on. */
export function save(world: World, { switches, reminders }: UserReminders, record: TreatmentRemind): Reminder {
  const former = record.id && findOrRefuse(reminders, { id: record.id }, '该提醒不存在或已删除');
  const { id, type, reminderSwitch } = former || {
    id: world.newId(),
    type: ReminderKind.Medicine,
    reminderSwitch: ReminderSwitch.On,
  };
  const details = record.detailList?.map((detail) => ({ ...detail, id: world.newId(), remindMainId: id }));
  const saved: Reminder = { type, reminderSwitch, ...record, id, detailList: details ?? [] };
  if (former) reminders[reminders.indexOf(former)] = saved;
  else reminders.push(saved);
  switches.set(saved.type, ReminderSwitch.On);
  return saved;
}
