/*
 * Builds the reminders that a user starts with and the plans that can be recommended to anybody.
 * Helpers for times make the rows, and helpers for kinds lay them over the defaults of that kind.
 * Lists are built anew on each call, so dates are counted from that moment and users share no
 * objects. The reminders have no ids yet: those are given when they are stored or listed, and they
 * depend on the order here.
 */
import {
  type RemindDetail,
  ReminderKind,
  ReminderType,
  type TreatmentRemind,
} from '../../src/common-modules/health-assistant/reminder';
import { indexNamed } from '../dictionary/examinations';
import { daysAgo } from '../framework/days';

/**
 * The text may hold a date before the time, as yearly and once use it; the two day fields then
 * stay empty.
 */
const at = (...times: string[]): RemindDetail[] =>
  times.map((remindTime) => ({ weekDay: '', monthDay: '', remindTime }));
/**
 * One row a day: '07:00' with 1 and 4 gives two rows, both at 07:00.
 */
const onWeekDays = (remindTime: string, ...days: number[]): RemindDetail[] =>
  days.map((weekDay) => ({ weekDay, monthDay: '', remindTime }));
const onMonthDays = (remindTime: string, ...days: number[]): RemindDetail[] =>
  days.map((monthDay) => ({ weekDay: '', monthDay, remindTime }));

const daily = (...times: string[]) => ({ frequencyUnit: '天', detailList: at(...times) });
const weekly = (time: string, ...days: number[]) => ({ frequencyUnit: '周', detailList: onWeekDays(time, ...days) });
const monthly = (time: string, ...days: number[]) => ({ frequencyUnit: '月', detailList: onMonthDays(time, ...days) });
/**
 * For '09:00' with four days, frequency is 4 and the first row reads '01-10 09:00'.
 */
const yearly = (time: string, ...days: string[]) => ({
  frequencyUnit: '年',
  frequency: days.length,
  detailList: at(...days.map((day) => `${day} ${time}`)),
});
/**
 * daysAgo counts backwards, so a negative number leads into the future: 12 days ahead is
 * daysAgo(-12).
 */
const once = (time: string, daysAhead: number) => ({
  reminderType: ReminderType.Single,
  detailList: at(`${daysAgo(-daysAhead)} ${time}`),
});

type When = Pick<TreatmentRemind, 'detailList'> & Partial<TreatmentRemind>;

/**
 * Leaves the kind out, as an editor does; whoever reads it takes that for medicine. Frequency
 * always equals the number of rows, which refuseGaps relies on: two times give '1天2次' and 2.
 */
const medicine = (...times: string[]): TreatmentRemind => ({
  content: `1天${times.length}次`,
  frequency: times.length,
  frequencyUnit: '天',
  isSelected: 2,
  detailList: at(...times),
});
/**
 * `when` is spread last so that it can override the defaults; this is how `once` turns a repeating
 * reminder into a single one.
 */
const repeating = (type: ReminderKind, when: When): TreatmentRemind => ({
  type,
  reminderType: ReminderType.Repeating,
  isSelected: 2,
  ...when,
});
/**
 * The index is stored by its dictionary id, by which examDetail later finds its value in the
 * reports.
 */
function measure(indexCode: string, when: When): TreatmentRemind {
  const { indexId, indexName } = indexNamed(indexCode);
  return { ...repeating(ReminderKind.Indicator, when), targetId: indexId, targetName: indexName };
}
const schedule = (reminderContent: string, when: When): TreatmentRemind => ({
  ...repeating(ReminderKind.Schedule, when),
  reminderContent,
});
const habit = (content: string, reminderContent: string, when: When): TreatmentRemind => ({
  type: ReminderKind.Habit,
  isSelected: 2,
  content,
  reminderContent,
  ...when,
});
/**
 * targetName holds the project ids in the comma-separated form that physicalListByIds takes.
 */
const examination = (
  reminderContent: string,
  projectIds: string,
  time: string,
  daysAhead: number,
): TreatmentRemind => ({
  type: ReminderKind.Examination,
  isSelected: 2,
  reminderContent,
  targetName: projectIds,
  detailList: at(`${daysAgo(-daysAhead)} ${time}`),
});

/** Everybody is reminded at the usual times of what is taken once, twice or three times a day. */
const usualMedicinePlans = () => [medicine('08:00'), medicine('08:00', '18:00'), medicine('08:00', '11:30', '18:00')];

/** By user id, what people have written beside. */
const written: Record<number, () => TreatmentRemind[]> = {
  // Ids follow from the place in the whole list. The three usual plans of this user take 100101 to
  // 100103, so the first entry here gets 100104, and an entry put in between would shift all ids
  // after it.
  1001: () => [
    measure('GLU', weekly('07:00', 1, 4)),
    measure('SBP', daily('07:30')),
    measure('HBA1C', yearly('09:00', '01-10', '04-10', '07-10', '10-10')),
    schedule('到江州市第一人民医院内分泌科复诊，带上近三个月的血糖记录', once('09:00', 12)),
    schedule('检查血压计的电池和袖带', monthly('10:00', 1, 15)),
    habit('饭后快走', '晚饭后半小时出门，快走四十分钟，微微出汗即可', weekly('19:00', 1, 3, 5)),
    habit('多喝水', '小口慢饮，每天不少于1500毫升', daily('09:30', '15:30')),
    examination('年度体检', '101,201,203,301', '08:00', 30),
  ],
  2001: () => [
    measure('UA', monthly('07:30', 5)),
    schedule('准备周五的病例讨论', weekly('16:00', 4)),
    habit('久坐起身', '离开诊室走动五分钟，活动肩颈', daily('10:30', '15:00')),
    examination('职工体检', '101,102,302', '07:40', 45),
  ],
};

/**
 * Somebody with no entry in `written` gets the medicine plans alone, so that at first only the
 * medicine kind is switched on.
 */
export const remindersOf = (userId: number): TreatmentRemind[] => [
  ...usualMedicinePlans(),
  ...(written[userId]?.() ?? []),
];

/** Plans that the platform recommends, each with the id by which the app chooses its picture. */
export const recommendedPlans = [
  {
    id: 1,
    content: '高血压管理方案',
    // The place in this list gives the id in the detail list, here 100 to 104.
    reminders: () => [
      medicine('07:30'),
      measure('SBP', daily('07:00')),
      schedule('到心内科门诊复诊，带上血压记录', monthly('09:00', 10)),
      habit('低盐饮食', '全家每人每天用盐不超过5克，少吃腌制品', daily('11:00')),
      habit('规律运动', '快走或骑车三十分钟，量力而行', weekly('18:30', 1, 3, 5, 7)),
    ],
  },
  {
    id: 2,
    content: '2型糖尿病管理方案',
    reminders: () => [
      medicine('07:30', '18:30'),
      measure('GLU', weekly('06:30', 2, 5)),
      measure('HBA1C', yearly('08:00', '03-01', '06-01', '09-01', '12-01')),
      habit('检查双脚', '洗脚后看看脚底和脚趾有没有破损或水泡', daily('21:00')),
      examination('糖尿病并发症筛查', '201,203,402', '08:00', 60),
    ],
  },
  {
    id: 3,
    content: '肾移植术后随访方案',
    reminders: () => [
      medicine('08:00', '20:00'),
      measure('CREA', monthly('07:00', 1, 15)),
      measure('FK506', monthly('07:00', 1)),
      schedule('到移植门诊随访，抽血前不要服用当天早上的免疫抑制剂', monthly('07:30', 2)),
    ],
  },
  {
    id: 4,
    content: '健康生活方案',
    // Has no medicine plan, so taking it over leaves the user's own ones as they are.
    reminders: () => [
      habit('按时睡觉', '放下手机，关灯休息', daily('22:00')),
      habit('家人通话', '给父母或孩子打个电话', weekly('19:30', 6, 7)),
      examination('年度体检', '101,201,202,301,401', '08:00', 90),
    ],
  },
];
