/*
 * Runs the medicine, indicator and recommendation pages against staged replies, and checks what
 * the user reads and is told, what is sent and which pages open or close. `setStage` takes the
 * page with its parameters and its replies by server path, where a function stands for a reply
 * that fails or changes. A test enters the page first, then taps or calls a method, and then looks
 * at what the stage has recorded. Replies are built anew in each test, so none depends on another.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { ColumnPicker } from '@shared/forms/column-picker';
import { of, throwError } from 'rxjs';
import { ApplicationRecommendationDetailPage } from './application-recommendation/application-recommendation-detail.page';
import { IndicatorDetectionListPage } from './indicator-detection/indicator-detection.pages';
import { RemindMedicineInfoPage } from './medicine/remind-medicine-info.page';
import { RemindMedicineListPage } from './medicine/remind-medicine-list.page';
import { RemindMedicineProjectPage } from './medicine/remind-medicine-project.page';
import type { TreatmentRemind } from './reminder';

/**
 * Prefix of the paths that read. Saving goes to `treatmentRemind` itself, so a read and a save can
 * be answered differently.
 */
const reading = 'treatmentRemind/read/';

describe('the medicines and their reminders', () => {
  // The dose is 8 mg in each row, so the wording depends on the frequency alone: four times a day
  // it is a daily total, "每天8mg", and once a week it is "每次8mg".
  const medicine = { id: 1, drugId: 7, drugName: '他克莫司', dose: 8, doseUnit: 'mg' };

  it.each<[string, object, string]>([
    [
      'four doses a day are told by their sum',
      { frequencyType: '每天四次qid', frequencyUnit: '天', frequency: 4, remindList: [] },
      '每天8mg · 每天4次添加提醒暂无对应提醒方案，请维护提醒方案',
    ],
    [
      'what is taken each time stands at its time, whatever the order of the plan',
      {
        frequencyType: '每天两次bid',
        frequencyUnit: '天',
        frequency: 2,
        remindList: [{ remindTime: '20:00' }, { remindTime: '08:00' }],
        detailTreatmentArray: [
          { dose: 5, doseUnit: 'mg', useTime: '08:00' },
          { dose: 3, doseUnit: 'mg', useTime: '20:00' },
        ],
      },
      '每天8mg每天2次编辑第1次提醒时间08:00 · 5mg第2次提醒时间20:00 · 3mg',
    ],
    [
      'a weekly one names its day',
      {
        frequencyType: '每周一次qw',
        frequencyUnit: '周',
        frequency: 1,
        remindList: [{ weekDay: 7, remindTime: '08:00' }],
      },
      '每次8mg每周1次编辑第1次提醒时间每周日 08:00',
    ],
    [
      'what is taken when it is needed asks for no plan',
      { frequencyType: '必要时prn', remindList: [] },
      '每次8mg · 必要时prn',
    ],
  ])('%s', async (_title, dosing, text) => {
    const treatmentList = [{ ...medicine, ...dosing }];
    // The switch is the text "1" here and the number 1 in the next table; both have to count as
    // on.
    const replies = { [`${reading}treatmentRemindDetail`]: { remindSwitch: '1', treatmentList } };
    const stage = setStage(RemindMedicineListPage, { replies });
    await stage.enter();
    // Cuts off everything up to the drug's name, so that a row states only the dosing and the
    // reminders.
    expect(stage.text.replace(/.*他克莫司 /, '')).toBe(text);
  });

  // Three cases that must not be mixed up: an empty list gets the page's own words and not the
  // server's "操作成功", a missing list gets the server's reason, and a closed switch gets the message
  // with the way to open it.
  it.each<[string, object, string]>([
    [
      'there are none, whatever is said beside them',
      { remindSwitch: 1, treatmentList: [], msg: '操作成功' },
      '没有数据哦',
    ],
    ['the platform says why they are missing', { remindSwitch: 1, msg: '请先登记用药' }, '请先登记用药'],
    ['they are switched off', { remindSwitch: 2, msg: '用药提醒已关闭' }, '用药提醒已关闭, 去打开'],
  ])('%s', async (_title, reply, text) => {
    const stage = setStage(RemindMedicineListPage, { replies: { [`${reading}treatmentRemindDetail`]: reply } });
    await stage.enter();
    expect(stage.text).toBe(`用药提醒新增${text}`);
  });
});

// Both treatments share drug 7 and plan 3, so only `treatmentId` tells them apart. The wrong one
// stands first: a search by drug alone would show 5mg at 10:00 instead of 2mg at 08:00.
it('edits the doses that were tapped on, of a medicine that is taken by two treatments', async () => {
  const plan = { id: 3, content: '1天1次', frequencyUnit: '天', frequency: 1 };
  const treatment = (id: number, dose: number, remindTime: string) => ({
    ...{ id, drugId: 7, drugName: '他克莫司', frequencyUnit: '天', frequency: 1 },
    remindList: [{ remindMainId: 3, remindTime }],
    detailTreatmentArray: [{ dose, doseUnit: 'mg', useTime: remindTime }],
  });
  const treatmentList = [treatment(1, 5, '10:00'), treatment(2, 2, '08:00')];
  const stage = setStage(RemindMedicineInfoPage, {
    params: { remindId: 3, drugId: 7, treatmentId: 2 },
    replies: { [`${reading}detail`]: plan, [`${reading}treatmentRemindDetail`]: { remindSwitch: 1, treatmentList } },
  });
  await stage.enter();
  expect(stage.text).toMatch(/第1次用药时间 · 2mg ?08:00/);
});

// With a plan in the list, the editor closes and its own plan stays unchanged. With an empty list,
// the picker's answer of three times a day becomes a new plan without an id or times.
it.each<[string, object[], string]>([
  ['the list, as long as there is any', [{ id: 3, content: '1天1次' }], '08:00'],
  ['the wheels, without times, where there is none', [], '1天3次 更改第1次用药时间选择时间'],
])('takes another plan from %s', async (_title, list, shown) => {
  const plan = { id: 3, content: '1天1次', frequencyUnit: '天', frequency: 1, detailList: [{ remindTime: '08:00' }] };
  // Stands in for what the user picks on the wheels. The values are texts, as in "3".
  const chosen = { code: { value: '1' }, frequencyUnit: { value: '天' }, frequency: { value: '3' } };
  const stage = setStage(RemindMedicineInfoPage, {
    params: { remindId: 3, isAdd: true },
    replies: {
      [`${reading}detail`]: plan,
      [`${reading}list`]: { remindSwitch: 1, list },
      [`${reading}checkRemindFrequency`]: { checked: true },
    },
    providers: [{ provide: ColumnPicker, useValue: { pick: async () => chosen } }],
  });
  await stage.enter();
  await stage.page.change();
  await stage.settle();
  // The list's length doubles as the expected number of closings: one where there is a plan, none
  // where the wheels were used.
  expect(stage.closedWith).toHaveLength(list.length);
  expect(stage.text).toContain(shown);
  // The plan that was open stays as it is.
  if (!list.length) expect(stage.page.form.id).toBeUndefined();
});

// The first save reaches the server but its answer does not come back, so the plan on file already
// has the new times at the second tap. That must not be taken for somebody else's plan that needs
// a question.
it('saves a plan once more, without a question, where the answer was lost', async () => {
  const times = ['08:00', '20:00'].map((remindTime) => ({ remindMainId: 3, weekDay: '', monthDay: '', remindTime }));
  // Replaced by each save, and read through a function below, so a later read gets what was saved
  // last. The frequency is the text "2" here but is expected to be sent as a number.
  let onFile: object = {
    id: 3,
    content: '1天2次',
    frequencyUnit: '天',
    frequency: '2',
    isSelected: 2,
    detailList: times,
  };
  // Taken in order, one for each save: first a failure with status 0, which means no response
  // arrived, then a success.
  const answers = [throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 }))), of({})];
  const save = (plan: object) => {
    onFile = plan;
    return answers.shift();
  };
  const replies = { [`${reading}detail`]: () => onFile, treatmentRemind: save };
  // With `confirms` false a question would not be agreed to, so the second request can only be
  // sent if none stands in its way.
  const stage = setStage(RemindMedicineInfoPage, { params: { remindId: 3 }, replies, confirms: false });
  await stage.enter();
  // The first dose becomes the last one.
  stage.page.form.detailList[0].remindTime = '22:00';
  for (let tap = 0; tap < 2; tap++) await stage.tap('保存');
  // The times keep their places in the form: 22:00 stays first although it is now the later one.
  const changed = { frequency: 2, detailList: [{ remindTime: '22:00' }, { remindTime: '20:00' }] };
  expect(stage.sent('treatmentRemind')).toMatchObject([changed, changed]);
  // Only the save that was answered closes the page; the lost one leaves it open for another try.
  expect(stage.closedWith).toHaveLength(1);
});

// The medicines are read just to name them in the question. When that read fails, the general word
// takes their place and the deletion still goes out, with the id alone.
it('deletes a plan also where nobody says what it is for', async () => {
  const replies = {
    [`${reading}list`]: { remindSwitch: 1, list: [{ id: 3, content: '1天1次' }] },
    [`${reading}treatmentRemindDetail`]: () => throwError(() => new RequestFailure({ httpCode: 500, msg: '系统繁忙' })),
  };
  const stage = setStage(RemindMedicineProjectPage, { replies });
  await stage.enter();
  await stage.page.delete({ id: 3 });
  expect(stage.sent('treatmentRemind/delete')).toEqual([{ id: 3 }]);
});

// The plan itself arrives and holds 08:00, but the page was opened for drug 7, whose own times
// failed to load. Showing the plan's time would pass it off as that drug's, so the failure is
// shown instead.
it('shows no other times for a medicine whose own have not come', async () => {
  const detailList = [{ remindMainId: 3, remindTime: '08:00' }];
  const replies = {
    [`${reading}detail`]: { id: 3, content: '1天1次', frequencyUnit: '天', frequency: 1, detailList },
    [`${reading}treatmentRemindDetail`]: () => throwError(() => new RequestFailure({ httpCode: 500, msg: '系统繁忙' })),
  };
  const stage = setStage(RemindMedicineInfoPage, { params: { remindId: 3, drugId: 7 }, replies });
  await stage.enter();
  expect(stage.text).not.toContain('08:00');
  expect(stage.text).toContain('系统繁忙');
});

// The frequency promises three doses while only one time is stored, so two places have to be
// offered empty.
describe('a medicine plan without all its times', () => {
  const plan = { id: 3, type: 1, content: '1天3次', frequencyUnit: '天', frequency: 3 };
  const detailList = [{ remindTime: '20:00' }];

  // The same plan comes in two ways: read from the server by its id, or handed over whole in the
  // parameters.
  it.each([
    ['on file', { remindId: 3 }],
    ['that is recommended', { remindData: { ...plan, detailList } }],
  ])('%s can be given them', async (_title, params) => {
    const replies = { [`${reading}detail`]: { ...plan, detailList } };
    const stage = setStage(RemindMedicineInfoPage, { params, replies });
    await stage.enter();
    expect(stage.text).toMatch(/第1次用药时间 ?20:00.*第2次用药时间 ?选择时间.*第3次用药时间 ?选择时间/);
    await stage.tap('保存');
    // The first empty place is named, and nothing has been saved up to here.
    expect(stage.told).toEqual(['请选择第2次提醒时间']);
    // Fills the second and third places with 06:00 and 07:00, earlier than the stored 20:00, to
    // show that the result is sorted.
    stage.page.form.detailList.slice(1).forEach((dose, place) => (dose.remindTime = `0${place + 6}:00`));
    await stage.tap('保存');
    // A plan on file is sent to the server, while a recommended one is handed back to the page
    // that opened the editor. Whichever of the two exists is checked.
    const { detailList: times } = (stage.sent('treatmentRemind')[0] ?? stage.closedWith[0]) as TreatmentRemind;
    expect(times!.map(({ remindTime }) => remindTime)).toEqual(['06:00', '07:00', '20:00']);
  });

  // One incomplete medicine plan holds back the whole request, so not even the habit is sent with
  // it. Its card opens the editor with the plan in the parameters, and without its group the habit
  // goes through.
  it('is not applied over one that rings; the other kinds still are', async () => {
    const habit = { id: 4, type: 4, content: '散步', frequencyUnit: '天', detailList };
    const replies = { [`${reading}remindReportDetailList`]: [{ ...plan, detailList: null }, habit] };
    const stage = setStage(ApplicationRecommendationDetailPage, { params: { id: 1 }, replies });
    await stage.enter();
    await stage.page.apply(stage.page.groups.value!);
    expect(stage.told).toEqual(['请选择第1次提醒时间']);
    expect(stage.sent('treatmentRemind/updateByReport')).toEqual([]);
    await stage.tap('1天3次');
    expect(stage.opened).toMatchObject([['health-assistant/remind-medicine-info', { remindData: { id: 3 } }]]);
    // The medicine plan is in the first group, so dropping that one leaves just the habit.
    await stage.page.apply(stage.page.groups.value!.slice(1));
    expect(stage.sent('treatmentRemind/updateByReport')).toMatchObject([{ remindList: [{ content: '散步' }] }]);
  });
});

// The switch comes before the list: an off reply hides the reminder it still carries. An empty
// list means there are none, whereas null lets the server's message explain why.
describe('the reminders of one kind', () => {
  it.each<[string, object, string]>([
    [
      'off',
      { remindSwitch: 2, remindList: [{ id: 1, targetName: '肌酐' }], msg: '您还没有开启' },
      '您还没有开启, 去打开',
    ],
    ['on without any', { remindSwitch: 1, remindList: [], msg: '操作成功' }, '暂无指标监测'],
    ['on, and why they are missing', { remindSwitch: 1, remindList: null, msg: '请先登记' }, '请先登记'],
  ])('%s', async (_title, answer, text) => {
    const stage = setStage(IndicatorDetectionListPage, { replies: { [`${reading}indexRemindDetail`]: answer } });
    await stage.enter();
    expect(stage.text).toContain(text);
    expect(stage.text).not.toContain('肌酐');
  });

  // The record has to go back whole, with the ids of its times, and only `reminderSwitch` moves
  // from 1 to 2. A trip through the editor's form would rebuild `detailList` and lose the id 8.
  it('sends a reminder that is switched off as it has come', async () => {
    const reminder = {
      id: 5,
      type: 2,
      targetName: '肌酐',
      frequencyUnit: '年',
      reminderSwitch: 1,
      detailList: [{ id: 8, remindTime: '03-01 08:00' }],
    };
    const replies = { [`${reading}indexRemindDetail`]: { remindSwitch: 1, remindList: [reminder] } };
    const stage = setStage(IndicatorDetectionListPage, { replies });
    await stage.enter();
    await stage.tap('置为无效');
    // An exact comparison, so a field that was added or lost on the way fails the test.
    expect(stage.sent('treatmentRemind')).toEqual([{ ...reminder, reminderSwitch: 2 }]);
    expect(stage.told).toEqual(['操作成功']);
    // The button sits on a card, and tapping it must not open a page as well.
    expect(stage.opened).toEqual([]);
  });

  // The old state has to come back from what the page already holds, since neither the save nor
  // another read of the list succeeds.
  it('leaves a reminder as it is when it cannot be switched off', async () => {
    const remindList = [{ id: 5, targetName: '肌酐', reminderSwitch: 1 }];
    const refused = () => throwError(() => new RequestFailure({ httpCode: 500, msg: '系统繁忙' }));
    // Kept in a variable so that the read can be made to fail after the page has entered.
    const replies: Record<string, unknown> = {
      [`${reading}indexRemindDetail`]: { remindSwitch: 1, remindList },
      treatmentRemind: refused,
    };
    const stage = setStage(IndicatorDetectionListPage, { replies });
    await stage.enter();
    // Nor does the list come again.
    replies[`${reading}indexRemindDetail`] = refused;
    await stage.tap('置为无效');
    // The button still offers to switch the reminder off, which shows that it counts as on again.
    expect(stage.text).toContain('肌酐删除方案 置为无效');
  });
});
