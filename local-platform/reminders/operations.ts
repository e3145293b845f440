/*
 * Answers the app's requests about reminders: reading them by kind, saving, deleting, choosing and
 * switching them, and taking over recommended plans. The work rests on the one list and the one
 * map of switches that ownReminders keeps for each user, so a change made by one operation is seen
 * by the next. New and changed reminders go through saveReminder, which looks for a duplicate,
 * stores the record and only then hands a medicine plan to takeBy. Recommended plans are read from
 * the samples and become the user's own only through updateByReport.
 */
import type { HealthAssistantServerApis } from '../../src/common-modules/health-assistant/health-assistant.server';
import {
  ReminderKind,
  type ReminderList,
  ReminderSwitch,
  type TreatmentRemind,
  inOrder,
} from '../../src/common-modules/health-assistant/reminder';
import type { MedicineReminderServerApis } from '../../src/core/calendar/medicine-reminder.server';
import { type Call, Refusal, answersFor, findOrRefuse } from '../framework/operation';
import { ownRecordOf } from '../health-record/record';
import { physicalCategories } from './examinations';
import { comingReminders, medicinePlans, medicineReminders, medicinePlanFor, shownPlan, takeBy } from './medicines';
import { type Reminder, ownReminders, reminderOf, save } from './records';
import { recommendedPlans } from './samples';

const answer = answersFor<HealthAssistantServerApis>();
const answerCalendar = answersFor<MedicineReminderServerApis>();

const kindNames: Record<ReminderKind, string> = {
  [ReminderKind.Medicine]: '用药提醒',
  [ReminderKind.Indicator]: '指标监测',
  [ReminderKind.Schedule]: '日程提醒',
  [ReminderKind.Habit]: '健康习惯',
  [ReminderKind.Examination]: '体检方案',
};

/**
 * A kind that is missing from the map gives undefined here and so counts as off.
 */
const isOn = (type: ReminderKind, call: Call) => ownReminders(call).switches.get(type) === ReminderSwitch.On;

function remindersOfKind(type: ReminderKind, call: Call): ReminderList {
  // Switching a kind off hides its reminders but deletes none: the answer has a message instead of
  // a list, and the list is back once the switch is on.
  if (!isOn(type, call)) return { remindSwitch: ReminderSwitch.Off, msg: `您还没有开启${kindNames[type]}` };
  const remindList = ownReminders(call).reminders.filter((reminder) => reminder.type === type);
  return { remindSwitch: ReminderSwitch.On, remindList };
}

/** What was measured last of an index. */
function examDetail({ targetId }: TreatmentRemind, call: Call) {
  // The first report with a value for the index wins, so the reports have to be ordered with the
  // newest first. A reminder without a targetId has no detail.
  const report = targetId && ownRecordOf(call).reports.find(({ values }) => values[targetId]);
  if (!report) return undefined;
  const { indexValue, unit } = report.values[targetId];
  return { examDate: `${report.checkTime} 00:00:00`, indexValue, indexUnit: unit };
}

/**
 * Unlike remindersOfKind, this gives the list even while the switch is off.
 */
const plans = (call: Call) => {
  const remindSwitch = isOn(ReminderKind.Medicine, call) ? ReminderSwitch.On : ReminderSwitch.Off;
  return { remindSwitch, list: medicinePlans(call).map((plan) => shownPlan(plan, call)) };
};

/**
 * A medicine plan may come without a kind, as stored() in the records also assumes. Number lets a
 * kind sent as text pass too.
 */
const isMedicine = ({ type }: TreatmentRemind) => !type || Number(type) === ReminderKind.Medicine;

function refuseGaps({ frequency, detailList }: TreatmentRemind) {
  // Makes one place for each time that frequency promises, so a missing row is a gap just like an
  // empty time. With a frequency of 3 and the times 08:00 and 18:00 the third place is undefined,
  // and the refusal names time 3. Without a frequency there are no places and nothing is refused.
  const times = Array.from({ length: Number(frequency) }, (_, place) => detailList?.[place]?.remindTime);
  const gap = times.findIndex((time) => !time);
  if (gap >= 0) throw new Refusal(`请选择第${gap + 1}次提醒时间`);
}

/** The same for reminders that call to the same thing at the same times. */
const keyOf = ({ type, targetId, content, reminderContent, detailList }: TreatmentRemind) => {
  // Row ids are left out because every save gives the rows new ones. The join flattens the rows to
  // text, so a weekDay of 4 and one of '4' give the same key.
  const times = detailList?.map(({ monthDay, weekDay, remindTime }) => [monthDay, weekDay, remindTime]);
  return [type, targetId, content, reminderContent, times].join();
};

/** `former` is the plan from whose rows those of the record have come, one by one. */
function saveReminder({ treatmentId, ...record }: TreatmentRemind, call: Call, former?: Reminder) {
  // A record without an id is refused as soon as a like plan exists; one with an id may only be
  // alike to itself. The ids are compared as text because a request may send either form.
  const alike = isMedicine(record) && medicinePlanFor(record, call);
  if (alike && String(alike.id) !== String(record.id)) throw new Refusal('该方案已存在');
  // Storing comes first, since takeBy needs the new rows with their ids. The list gets a new
  // object in place of the old one, so `former` still holds the old rows afterwards.
  const saved = save(call.world, ownReminders(call), record);
  if (isMedicine(record)) takeBy(saved, former, call, treatmentId);
}

export const reminderOperations = [
  answerCalendar('findMessageRemindByRecMainId', 'PUT', 'k', 'treatmentRemind/read/', (_params, call) => {
    const list = comingReminders(call);
    return { list: list.length ? list : null };
  }),

  answer('getTreatmentRemind', 'POST', 'k', 'treatmentRemind', (record, call) =>
    saveReminder(record, call, record.id ? reminderOf(call, record.id) : undefined),
  ),

  answer('getTreatmentRemindDetail', 'PUT', 'k', 'treatmentRemind/read/detail', ({ id }, call) => {
    const reminder = reminderOf(call, id);
    return reminder.type === ReminderKind.Medicine ? shownPlan(reminder, call) : reminder;
  }),

  answer('delTreatmentRemind', 'POST', 'k', 'treatmentRemind/delete', ({ id }, call) => {
    const { reminders } = ownReminders(call);
    // An unknown id is refused by reminderOf before splice runs; otherwise indexOf would give -1
    // and the last reminder would go. The switch of the kind stays as it was, even when its last
    // reminder is deleted.
    reminders.splice(reminders.indexOf(reminderOf(call, id)), 1);
  }),

  answer('treatmentRemindDetail', 'PUT', 'k', 'treatmentRemind/read/', (_params, call) =>
    isOn(ReminderKind.Medicine, call)
      ? { remindSwitch: ReminderSwitch.On, treatmentList: medicineReminders(call) }
      : { remindSwitch: ReminderSwitch.Off, msg: '用药提醒已关闭' },
  ),

  answer('indexRemindDetail', 'PUT', 'k', 'treatmentRemind/read/', (_params, call) => {
    // While the kind is off there is no list, and the message travels on in `kind`.
    const { remindList, ...kind } = remindersOfKind(ReminderKind.Indicator, call);
    return {
      ...kind,
      remindList: remindList?.map((reminder) => ({ ...reminder, examDetail: examDetail(reminder, call) })),
    };
  }),

  answer('otherRemindDetail', 'PUT', 'k', 'treatmentRemind/read/', (_params, call) =>
    remindersOfKind(ReminderKind.Schedule, call),
  ),

  answer('healthRemindDetail', 'PUT', 'k', 'treatmentRemind/read/', (_params, call) =>
    remindersOfKind(ReminderKind.Habit, call),
  ),

  answer('physicalRemindDetail', 'PUT', 'k', 'treatmentRemind/read/', (_params, call) =>
    remindersOfKind(ReminderKind.Examination, call),
  ),

  answer('getRemindReadList', 'PUT', 'k', 'treatmentRemind/read/list', (_params, call) => plans(call)),

  answer('checkRemindFrequency', 'PUT', 'k', 'treatmentRemind/read/', (frequency, call) => ({
    checked: !medicinePlanFor(frequency, call),
  })),

  answer('changeRemindIsSelected', 'POST', 'k', 'treatmentRemind/changeIsSelected', ({ id }, call) => {
    // Looked up before the loop, so an unknown id is refused with the earlier choice intact.
    // Afterwards at most one plan has 1 and the others have 2. Plans are compared by identity, so
    // medicinePlans has to hand out the stored objects themselves.
    const chosen = reminderOf(call, id);
    for (const plan of medicinePlans(call)) plan.isSelected = plan === chosen ? 1 : 2;
  }),

  answer('remindSwitch', 'POST', 'k', 'treatmentRemind/', ({ type, remindSwitch }, call) => {
    // A map doesn't convert its keys, so the kind has to arrive as the same value that isOn looks
    // up. Whichever kind is switched, the answer shows the medicine plans.
    ownReminders(call).switches.set(type, remindSwitch);
    return plans(call);
  }),

  answer('remindReportList', 'PUT', 'k', 'treatmentRemind/read/', () =>
    recommendedPlans.map(({ id, content, reminders }) => {
      // Plan 1 has five reminders: one medicine plan, which has no kind of its own, one index, one
      // appointment and two habits. That makes four entries, in the order in which the kinds first
      // appear, with num 2 for the habits.
      const types = reminders().map(({ type }) => type ?? ReminderKind.Medicine);
      const typeList = [...new Set(types)].map((type) => ({
        num: types.filter((other) => other === type).length,
        typeName: kindNames[type],
      }));
      return { id, content, typeList };
    }),
  ),

  answer('remindReportDetailList', 'PUT', 'k', 'treatmentRemind/read/', ({ id }) =>
    findOrRefuse(recommendedPlans, { id }, '该方案不存在')
      .reminders()
      .map((reminder, place) => ({ type: ReminderKind.Medicine, ...reminder, id: Number(id) * 100 + place })),
  ),

  /** A recommended medicine plan takes the place of the user's own for the same frequency. */
  answer(
    'updateByReport',
    'POST',
    'k',
    'treatmentRemind/',
    ({ remindList }: { remindList: TreatmentRemind[] }, call) => {
      // All medicine plans are checked before the first reminder is saved, so a missing time
      // doesn't leave half a plan taken over.
      remindList.filter(isMedicine).forEach(refuseGaps);
      for (const reminder of remindList) {
        if (!isMedicine(reminder)) {
          // Whoever has taken it over before, alone or with the whole plan, is called once.
          const id = ownReminders(call).reminders.find((own) => keyOf(own) === keyOf(reminder))?.id;
          // The found id replaces the one from the recommended list, such as 203 for the fourth
          // reminder of plan 2, which only tells its place there. Without a match the id is
          // undefined and save creates a reminder.
          saveReminder({ ...reminder, id, reminderSwitch: ReminderSwitch.On }, call);
        }
        // Its rows have stood for none of the user's doses, so the first one of a day stays the first.
        else {
          const detailList = inOrder(reminder.detailList ?? []);
          // With the id of the plan that it replaces, the record passes the check for duplicates
          // in saveReminder. The lookup is made anew on each turn and so sees what the turns
          // before have saved.
          saveReminder({ ...reminder, id: medicinePlanFor(reminder, call)?.id, detailList }, call);
        }
      }
    },
  ),

  answer('physicalCategoryList', 'POST', 'b', 'physical/', () => physicalCategories),

  answer('physicalListByIds', 'POST', 'b', 'physical/', ({ ids }: { ids: string }) => {
    // The ids come as one text, like '101,201', so they are compared as text. Projects follow the
    // order of the categories, not that of the request, and unknown ids are passed over.
    const wanted = new Set(ids.split(','));
    return physicalCategories.flatMap(({ name, projectList }) =>
      projectList.filter(({ id }) => wanted.has(String(id))).map((project) => ({ ...project, categoryName: name })),
    );
  }),
];
