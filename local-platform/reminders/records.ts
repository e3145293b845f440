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

interface UserReminders {
  /** A kind that nobody has written a reminder of is off. */
  switches: Map<ReminderKind, ReminderSwitch>;
  reminders: Reminder[];
}

const everybodys = worldPart(() => new Map<number, UserReminders>());

/** The reminders of whoever asks. The samples have the same ids in every world. */
export function ownReminders({ world, account }: Call): UserReminders {
  const everybody = everybodys(world);
  const { userId } = account;
  let own = everybody.get(userId);
  if (!own) {
    const reminders = remindersOf(userId).map((record, place) => stored(world, record, userId * 100 + place + 1));
    own = { reminders, switches: new Map(reminders.map(({ type }) => [type, ReminderSwitch.On])) };
    everybody.set(userId, own);
  }
  return own;
}

export const reminderOf = (call: Call, id: TreatmentRemind['id'] = 0) =>
  findOrRefuse(ownReminders(call).reminders, { id }, '该提醒不存在或已删除');

/** Changes the reminder with the record's id, or creates one. Either way its kind is on from now on. */
export function save(world: World, { switches, reminders }: UserReminders, record: TreatmentRemind): Reminder {
  const former = record.id && findOrRefuse(reminders, { id: record.id }, '该提醒不存在或已删除');
  const saved = stored(world, record, former ? former.id : world.newId(), former || undefined);
  if (former) reminders[reminders.indexOf(former)] = saved;
  else reminders.push(saved);
  switches.set(saved.type, ReminderSwitch.On);
  return saved;
}

/** An editor sends neither the kind of a medicine plan nor the switch. */
function stored(world: World, record: TreatmentRemind, id: number, former?: Reminder): Reminder {
  const { type = ReminderKind.Medicine, reminderSwitch = ReminderSwitch.On } = former ?? {};
  const details = record.detailList?.map((detail) => ({ ...detail, id: world.newId(), remindMainId: id }));
  return { type, reminderSwitch, ...record, id, detailList: details ?? [] };
}
