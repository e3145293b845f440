/*
 * Puts the list, detail and editor pages of treatments and immunization programs on a test stage
 * with canned server replies, and checks what they show, send, ask and close with. The fixtures
 * nest: one item sits in a plan and, with a variation, in the stage of a program, and the replies
 * hand these out by request path. A test enters the page, taps a control or calls the page, and
 * then reads what the stage recorded. The calendar mock is shared and reset before each test, so
 * its call counts belong to one test.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import type { Type } from '@angular/core';
import { CalendarUtils } from '@core/calendar/calendar-utils';
import { RequestFailure } from '@core/http/server-reply';
import { AlertUtils } from '@core/overlays/alert-utils';
import { setStage } from '@core/testing/stage';
import type { AlertOptions } from '@ionic/angular';
import { ownRecordState } from '@shared/health-record/health-record-page-state';
import type { TreatmentItem } from '@shared/health-record/server/treatment.server';
import { NEVER, type Observable, Subject, throwError } from 'rxjs';
import { ImmunizationProgramDetailPage } from './pages/immunization-program-detail/immunization-program-detail.page';
import { ImmunizationProgramListPage } from './pages/immunization-program-list/immunization-program-list.page';
import { ImmunizationProgramUpdatePage } from './pages/immunization-program-update/immunization-program-update.page';
import { TreatmentDetailPage } from './pages/treatment-detail/treatment-detail.page';
import { TreatmentListPage } from './pages/treatment-list/treatment-list.page';
import { TreatmentUpdatePage } from './pages/treatment-update/treatment-update.page';

/**
 * The total of 5 mg is the sum of the two rows, 3 and 2, and the empty end means that the
 * treatment goes on. The field batch is there to come back unchanged when an editor saves the
 * item.
 */
const item = {
  type: 2,
  drugId: 711,
  drugName: '他克莫司胶囊',
  content: '他克莫司胶囊治疗',
  frequencyType: '每天两次bid',
  dose: 5,
  doseUnit: 'mg',
  detailTreatmentArray: [
    { dose: 3, doseUnit: 'mg', useTime: '08:00' },
    { dose: 2, doseUnit: 'mg', useTime: '20:00' },
  ],
  startTimeStr: '2026-03-01',
  endTimeStr: '',
  batch: 'as the server sent it',
};
const plan = { id: 9, name: '术后', recTreatmentList: [item] };
/**
 * The variation appears in the program list as “↓ 1mg” behind the daily dose.
 */
const stage = { id: 1, startTimeStr: '2026-03-01', valueList: [{ ...item, variationType: 3, variation: '1mg' }] };
const program = { treatmentMainId: 9, isUnderway: 1, treatmentStage: '术后', treatmentList: [stage] };
/**
 * The detail reply is cloned for each request because tests change the editor's items in place.
 * With one shared object such a change could reach the next test.
 */
const replies = {
  'recTreatment/read/list': [plan],
  'recTreatment/read/detail': () => structuredClone(plan),
  'healthRecords/getRecTreatmentList': [program],
};

/**
 * The server answered here and said no, so nothing was stored. With the status 0 of the next
 * constant no answer arrived at all, and a plan that was sent may be stored or not.
 */
const refusal = throwError(() => new RequestFailure({ httpCode: 500, msg: '服务器繁忙' }));
const silence = throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));

/**
 * The number 1001 comes back as newPatientUserId in the saved plan.
 */
const healthRecordPageState = ownRecordState(1001);
const initMedicineReminderCalendar = vi.fn();
const providers = [{ provide: CalendarUtils, useValue: { initMedicineReminderCalendar } }];

// Without void the hook would return the mock, and Vitest calls a function returned from
// beforeEach as a cleanup.
beforeEach(() => void initMedicineReminderCalendar.mockReset());

describe('the pages of treatments', () => {
  // Each row has the text that must show in both runs, and the labels of the controls that only
  // the first run may show.
  it.each<[string, Type<unknown>, string, string[]]>([
    [
      'list',
      TreatmentListPage,
      '当前方案( 起始于2026-03-01 )类型: 药物治疗他克莫司胶囊5mg /天每天两次bid',
      ['新增', '删除'],
    ],
    ['program list', ImmunizationProgramListPage, '他克莫司胶囊5mg /天每天两次bid↓ 1mg', ['新增', '编辑', '删除']],
    [
      'detail',
      TreatmentDetailPage,
      '每天总剂量：5mg每次剂量：3mg 用药时间：08:00每次剂量：2mg 用药时间：20:00',
      ['编辑'],
    ],
    ['program detail', ImmunizationProgramDetailPage, '每天总剂量：5mg每次剂量：3mg 用药时间：08:00', ['编辑']],
    ['editor', TreatmentUpdatePage, '他克莫司胶囊', ['保存', '添加治疗']],
    ['program editor', ImmunizationProgramUpdatePage, '他克莫司胶囊', ['保存', '添加药物']],
  ])('the %s shows a reader the doses and no way to change them', async (_name, page, shown, controls) => {
    // Reads the variable stage when it is called, so the same function serves the second stage,
    // too. Controls without text are dropped.
    const actions = () =>
      [...stage.element.querySelectorAll('ion-toolbar ion-button, ion-item-option')]
        .map((control) => control.textContent!.trim())
        .filter(Boolean);
    let stage = setStage(page, { params: { healthRecordPageState, id: 9 }, replies, providers });
    await stage.enter();
    expect(stage.text).toContain(shown);
    // Compared as sets, because a label may occur more than once on a page.
    expect(new Set(actions())).toEqual(new Set(controls));

    // TestBed takes no new providers once it has been used, so the second stage needs a fresh
    // testing module.
    TestBed.resetTestingModule();
    // The same record, now with a permission to read only: the text stays, and the controls must
    // be gone.
    const asReader = { ...healthRecordPageState, permissionReportIndex: 1 };
    stage = setStage(page, { params: { healthRecordPageState: asReader, id: 9 }, replies, providers });
    await stage.enter();
    expect(stage.text).toContain(shown);
    expect(actions()).toEqual([]);
  });
});

it('deletes a program while another one is still being deleted', () => {
  // NEVER leaves each deletion without an answer, so the first is still pending when the second
  // starts.
  const stage = setStage(ImmunizationProgramListPage, {
    params: { healthRecordPageState },
    replies: { ...replies, 'recTreatment/delete': NEVER },
  });
  // Not awaited, as a deletion without an answer would hold up the test for good.
  for (const id of [8, 9]) void stage.page.delete(id);
  expect(stage.sent('recTreatment/delete')).toMatchObject([{ id: 8 }, { id: 9 }]);
});

describe('the editor of a treatment plan', () => {
  it.each([
    ['a plan', TreatmentUpdatePage, false],
    ['a program', ImmunizationProgramUpdatePage, true],
  ])('sends %s as it is on file, and rebuilds the calendar', async (_name, type, immunizationProgram) => {
    const stage = setStage(type, { params: { healthRecordPageState, id: 9 }, replies, providers });
    await stage.enter();
    await stage.tap('保存');
    // The items must equal the fixture in full, unknown fields included. The dates of the plan
    // come from its single item, and only immunizationProgram differs between the two editors.
    expect(stage.sent('recTreatment')).toEqual([
      {
        id: 9,
        newPatientUserId: 1001,
        name: '术后',
        immunizationProgram,
        startTimeStr: '2026-03-01',
        endTimeStr: '',
        recTreatmentList: [item],
      },
    ]);
    expect(initMedicineReminderCalendar).toHaveBeenCalledOnce();
    expect(stage.closedWith).toHaveLength(1);
  });

  // The last value is how often the calendar is rebuilt: not at all after a refusal, since nothing
  // changed, but once after silence, since the plan may have been stored. In both cases the page
  // stays open for another try.
  it.each([
    ['keeps the calendar, too, when the server refuses', refusal, 0],
    ['has the calendar look when no answer comes', silence, 1],
  ])('stays open, and %s', async (_title, recTreatment, rebuilt) => {
    const stage = setStage(TreatmentUpdatePage, {
      params: { healthRecordPageState, id: 9 },
      replies: { ...replies, recTreatment },
      providers,
    });
    await stage.enter();
    await stage.tap('保存');
    expect(stage.sent('recTreatment')).toHaveLength(1);
    expect(initMedicineReminderCalendar).toHaveBeenCalledTimes(rebuilt);
    expect(stage.closedWith).toEqual([]);
  });

  // The first save is stored although its answer is lost. What is on file then differs in form
  // from the page's own items, and the second save must still go through.
  it('saves a correction after a lost answer, also where a dose has moved past another one, and none has an end', async () => {
    let onFile: object = structuredClone({ ...plan, recTreatmentList: [{ ...item, endTimeStr: undefined }] });
    const answers = [silence, {}];
    // Stores what was sent before it answers, so that a later read finds it. The answers are used
    // up in order: silence first, then success.
    const save = (sent: object) => {
      onFile = structuredClone(sent);
      return answers.shift();
    };
    const stage = setStage(TreatmentUpdatePage, {
      params: { healthRecordPageState, id: 9 },
      replies: { ...replies, 'recTreatment/read/detail': () => onFile, recTreatment: save },
      providers,
      confirms: false,
    });
    await stage.enter();
    const { recTreatmentList } = stage.page;
    // The first row moves from 08:00 to 22:00, behind the one at 20:00. The page keeps its rows as
    // they are, while datedPlan sends them in the order of the day and writes the missing end as
    // an empty string.
    recTreatmentList[0].detailTreatmentArray![0].useTime = '22:00';
    await stage.tap('保存');
    recTreatmentList[0].remark = '饭后';
    await stage.tap('保存');
    // The empty object matches whatever the first request held; only the second must carry the
    // remark.
    expect(stage.sent('recTreatment')).toMatchObject([{}, { recTreatmentList: [{ remark: '饭后' }] }]);
    expect(stage.closedWith).toHaveLength(1);
  });

  it('has nothing to save until the stored plan has come', async () => {
    // The closure below reads this variable at each request, so assigning the plan later makes the
    // retry succeed.
    let reply: unknown = refusal;
    const late = { 'recTreatment/read/detail': () => reply };
    const stage = setStage(TreatmentUpdatePage, { params: { healthRecordPageState, id: 9 }, replies: late, providers });
    await stage.enter();
    expect(stage.text).not.toContain('保存');
    // Called directly, as there is no button to tap: the method itself must also refuse to send a
    // plan that never loaded.
    await stage.page.saveForm();
    expect(stage.sent('recTreatment')).toEqual([]);
    reply = plan;
    await stage.tap('点击重试');
    await stage.tap('保存');
    expect(stage.sent('recTreatment')).toMatchObject([{ name: '术后', recTreatmentList: [item] }]);
  });

  // Both an answer and a failure must end the waiting, otherwise a failed request for reminders
  // would keep the plan hidden.
  it.each<[string, (reminders: Subject<object>) => void]>([
    ['are known', (reminders) => reminders.next({ remindSwitch: 2 })],
    ['do not come', (reminders) => reminders.error(new RequestFailure())],
  ])(
    'waits until the reminders %s: what is said of them would push “删除” under the finger',
    async (_title, answer) => {
      const reminders = new Subject<object>();
      const late = { ...replies, 'treatmentRemind/read/list': reminders };
      const stage = setStage(TreatmentUpdatePage, {
        params: { healthRecordPageState, id: 9 },
        replies: late,
        providers,
      });
      await stage.enter();
      // The plan itself has been answered by now; only the open Subject holds its display back.
      expect(stage.text).not.toContain('他克莫司胶囊');
      answer(reminders);
      await stage.settle();
      expect(stage.text).toContain('他克莫司胶囊');
    },
  );

  const canRead = { ...healthRecordPageState, permissionReportIndex: 1 };
  // The last value tells whether leaving asks about saving. Only a new plan with something filled
  // in does: the stored plan and the reader's plan close without a question in spite of their
  // changes.
  it.each([
    ['an untouched plan', { healthRecordPageState }, {}, false],
    ['a new plan', { healthRecordPageState }, { startTimeStr: '2026-03-01' }, true],
    ['a stored plan', { healthRecordPageState, id: 9 }, { startTimeStr: '2026-03-02' }, false],
    ['a reader’s plan', { healthRecordPageState: canRead }, { startTimeStr: '2026-03-01' }, false],
  ])('leaves %s', async (_name, params, changes, asks) => {
    const stage = setStage(TreatmentUpdatePage, { params, replies, providers });
    await stage.enter();
    Object.assign(stage.page.recTreatmentList[0], changes);
    await stage.page.pageBack();
    expect(stage.told).toEqual(asks ? ['是否保存填写的治疗方案?'] : []);
    // Where the question was put the page is still open; elsewhere it closes once, without an
    // answer.
    expect(stage.closedWith).toEqual(asks ? [] : [undefined]);
  });

  it('forgets the medicine of an item that becomes another treatment, and keeps what else was written', async () => {
    const stage = setStage(TreatmentUpdatePage, { params: { healthRecordPageState, id: 9 }, replies, providers });
    await stage.enter();
    await stage.tap('切换至非药物治疗');
    // Takes the five medicine fields out of the expected item. The rest, with content, dates and
    // dose rows, must survive the switch.
    const { dose, doseUnit, drugId, drugName, frequencyType, ...rest } = { ...item, type: 1 };
    expect(stage.page.recTreatmentList).toEqual([rest]);
    await stage.tap('切换至药物治疗');
    // Switching back does not restore the medicine; only an empty unit is added.
    expect(stage.page.recTreatmentList).toEqual([{ ...rest, type: 2, doseUnit: '' }]);
    // Makes sure that the fixture had all five fields, since otherwise there would have been
    // nothing to forget.
    expect([dose, doseUnit, drugId, drugName, frequencyType]).not.toContain(undefined);
  });
});

it('asks once before a plan has a medicine taken in two doses at once', async () => {
  // Declines every time, so a save that needs the consent sends nothing.
  const confirm = vi.fn(async () => false);
  const stage = setStage(TreatmentUpdatePage, {
    params: { healthRecordPageState, id: 9 },
    replies,
    providers: [...providers, { provide: AlertUtils, useValue: { confirm } }],
  });
  await stage.enter();
  // The same medicine from the same day, once with 5 mg and once with 4 mg a day.
  stage.page.recTreatmentList.push({ ...item, dose: 4 } as TreatmentItem);
  await stage.page.saveForm();
  expect([confirm.mock.calls.length, stage.sent('recTreatment').length]).toEqual([1, 0]);
  stage.page.recTreatmentList.pop();
  await stage.page.saveForm();
  // With the second item gone the save goes through and the count of questions stays at 1.
  expect([confirm.mock.calls.length, stage.sent('recTreatment').length]).toEqual([1, 1]);
});

describe('a new dose of a medicine that another plan goes on with', () => {
  // What the request that ends the old program must contain. The new dose starts on 2026-04-01, so
  // the old one ends the day before, on 2026-03-31.
  const ended = { id: 9, immunizationProgram: true, name: '术后', endTimeStr: '2026-03-31' };
  const warning = '新方案已保存，但原来的剂量可能没有停用。请查看原来的方案，以免重复用药。';
  const question = '其他方案中还在服用他克莫司胶囊 5mg /天。新剂量开始后，原来的剂量是否停用？';

  const doubt = warning.replace('已保存', '可能已保存');

  // A row names the button tapped, the request that fails (begun for the new plan, former for the
  // old one), the plans sent in order, and the warnings after the question. When it is unknown
  // whether the new plan was saved, the old one is not ended.
  it.each<[string, string, { begun?: Observable<never>; former?: Observable<never> }, object[], string[]]>([
    ['ends the old one once the new plan is saved', '停用原剂量', {}, [{ id: undefined }, ended], []],
    ['says so when the old one goes on', '停用原剂量', { former: refusal }, [{ id: undefined }, ended], [warning]],
    ['says so, too, when it may be saved itself', '停用原剂量', { begun: silence }, [{ id: undefined }], [doubt]],
    ['is taken beside it', '两种剂量都服用', {}, [{ id: undefined }], []],
    ['is not saved yet', '返回修改', {}, [], []],
  ])('%s', async (_title, choice, failures, plans, warnings) => {
    const told: (string | undefined)[] = [];
    // Records each message and taps the button with the chosen label. Alerts without that button,
    // such as the warnings, are only recorded.
    const showAlert = async ({ message, buttons = [] }: AlertOptions) => {
      told.push(message as string);
      const tapped = buttons.find((button) => typeof button === 'object' && button.text === choice);
      if (typeof tapped === 'object') void tapped.handler?.(undefined);
    };
    const stage = setStage(TreatmentUpdatePage, {
      params: { healthRecordPageState },
      replies: {
        ...replies,
        'recTreatment/read/list': [],
        // A plan with an id is the old one being ended, and one without is the new one. Without a
        // planned failure the reply is an empty success.
        recTreatment: ({ id }: { id?: number }) => (id ? failures.former : failures.begun) ?? {},
      },
      providers: [...providers, { provide: AlertUtils, useValue: { showAlert } }],
    });
    await stage.enter();
    Object.assign(stage.page.recTreatmentList[0], structuredClone(item), { startTimeStr: '2026-04-01' });
    await stage.tap('保存');
    await stage.settle();
    expect(stage.sent('recTreatment')).toMatchObject(plans);
    expect(told).toEqual([question, ...warnings]);
    // The page closes once the new plan is known to be saved, even if ending the old one failed.
    // It stays open after “返回修改” and after a lost answer.
    expect(stage.closedWith).toHaveLength(plans.length && !failures.begun ? 1 : 0);
  });

  // Without the other plans there is nothing to compare the dose with, and that must not keep the
  // user from saving.
  it('is saved without the question where the other plans do not come', async () => {
    const stage = setStage(TreatmentUpdatePage, {
      params: { healthRecordPageState },
      replies: { ...replies, 'recTreatment/read/list': refusal },
      providers,
    });
    await stage.enter();
    Object.assign(stage.page.recTreatmentList[0], structuredClone(item));
    await stage.tap('保存');
    expect([stage.sent('recTreatment').length, stage.closedWith.length]).toEqual([1, 1]);
  });
});
