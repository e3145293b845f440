/*
 * Checks that a stored reminder survives the way into the editor's form and back, and that what
 * the form keeps for other cycles does not reach the saved record. `edit` makes the form, the
 * kind's `sent` makes the record again, and `timeGroups` gives the words shown for it. No page or
 * server takes part.
 */
import { ReminderType, type TreatmentRemind } from './reminder';
import { type Cycle, formOf, newReminder, setFrequency } from './reminder-form';
import { type KindOfReminder, examinationPlan, healthHabit, schedule } from './reminder-kinds';
import { timeGroups } from './health-time-helper';

/**
 * Both day fields are empty texts unless `day` sets one, the same shape that the form code writes,
 * so records can be compared directly.
 */
const at = (remindTime: string, day: object = {}) => ({
  weekDay: '' as const,
  monthDay: '' as const,
  ...day,
  remindTime,
});
/**
 * The stored fields are laid over a blank form, so their order matters: the other way round, the
 * blanks would wipe out the record.
 */
const edit = (record: TreatmentRemind, { cycles }: KindOfReminder = schedule) => ({
  ...newReminder(cycles),
  ...(formOf(record) as object),
});

describe('a stored reminder', () => {
  it.each<[string, TreatmentRemind, string, KindOfReminder?]>([
    ['every day', { frequencyUnit: '天', detailList: [at('08:00')] }, '每天 08:00'],
    [
      'every week',
      { frequencyUnit: '周', detailList: [at('08:00', { weekDay: 7 }), at('08:00', { weekDay: 1 })] },
      '每周 日 一 08:00',
    ],
    [
      'every month',
      { frequencyUnit: '月', detailList: [at('08:00', { monthDay: 1 }), at('08:00', { monthDay: 31 })] },
      '每月 1日 31日 08:00',
    ],
    [
      'every year, also on a day that this year may lack',
      { frequencyUnit: '年', frequency: 2, detailList: [at('02-29 07:30'), at('09-01 07:30')] },
      '每年 02-29 07:30, 每年 09-01 07:30',
    ],
    ['once', { reminderType: ReminderType.Single, detailList: [at('2027-05-01 09:30')] }, '2027-05-01 09:30'],
    [
      'several times on some days of the week',
      {
        frequencyUnit: '周',
        detailList: [at('20:00', { weekDay: 2 }), at('08:00', { weekDay: 3 }), at('08:00', { weekDay: 2 })],
      },
      '每周 二 20:00, 每周 三 二 08:00',
      healthHabit,
    ],
    [
      'for an examination',
      { targetName: '3,7', detailList: [at('2027-05-01 08:00')] },
      '2027-05-01 08:00',
      examinationPlan,
    ],
  ])('rings %s, and is saved as it was', (_title, record, shown, kind = schedule) => {
    // A partial match, because `sent` may add fields that a row leaves out, such as
    // `reminderType`. The details must still agree in number and order, which is why Sunday (7)
    // stands before Monday (1).
    expect(kind.sent(edit(record, kind))).toMatchObject(record);
    const groups = timeGroups(record).map(({ period, days, remindTime }) => [period, ...days, remindTime]);
    expect(groups.map((words) => words.filter(Boolean).join(' ')).join(', ')).toBe(shown);
  });

  it('that changes its cycle keeps nothing of the former one', () => {
    const yearly = edit({ frequencyUnit: '年', frequency: 1, detailList: [at('03-01 07:30')] });
    // The time 07:30 is carried over and only the day is new. The yearly dates are still in the
    // form, but the single cycle does not read them.
    const once = schedule.sent({ ...yearly, frequencyUnit: '单次' as Cycle, remindDay: '2027-05-01' });
    expect(once).toMatchObject({ reminderType: ReminderType.Single, detailList: [at('2027-05-01 07:30')] });
    expect([once.frequencyUnit, once.frequency]).toEqual([undefined, undefined]);
    expect(schedule.sent({ ...yearly, frequencyUnit: '天' }).detailList).toEqual([at('07:30')]);
  });

  it('has its dates again when there are fewer and then more of them', () => {
    const form = edit({ frequencyUnit: '年', frequency: 2, detailList: [at('03-01 08:00'), at('09-01 08:00')] });
    // At 1 both dates stay in the form, though only one would be sent; at 4 two more are added
    // with today's date; at 2 the first two count again, which are the stored ones.
    for (const frequency of [1, 4, 2]) setFrequency(form, frequency);
    expect(schedule.sent(form).detailList).toEqual([at('03-01 08:00'), at('09-01 08:00')]);
  });
});
