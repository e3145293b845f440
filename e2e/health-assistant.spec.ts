/*
 * Drives the app in a browser through its health reminders and checks that pages, health record
 * and phone calendar agree. Tests change data either by tapping through an editor or by calling
 * `platform`, which changes the record behind the app's back. They then compare three results: the
 * text on the cards, the requests collected by `watchRequests`, and the times that `ringing`
 * reports for a medicine. The time wheels are worked by `turn`, mostly through `pick`. Four kinds
 * of reminder share one course, which is described as data in `journeys`. Collecting has to begin
 * before the action whose request is to be examined.
 */
import type { Locator, Page } from '@playwright/test';
import { daysAgo } from '../local-platform/framework/days';
import type { TreatmentPlan } from '../src/shared/health-record/server/treatment.server';
import { closePage, expect, openPage, ringing, setPhone, shownPage, swipeOpen, test, watchRequests } from './app';

const saving = 'k/treatmentRemind';

/** Turns the open wheels, one after the other, and confirms. */
async function turn(page: Page, ...choices: string[]) {
  // Choices go to the columns from left to right, and columns without a choice keep their value.
  // `turn(page, '22时')` on 09:00 therefore gives 22:00, because the minutes stay at 00.
  const wheels = page.locator('column-picker-dialog');
  for (const [place, choice] of choices.entries()) {
    const wheel = wheels.locator('ion-picker-column').nth(place);
    // No finger is fast enough for one that has only just come, and still turns to its value.
    await expect.poll(() => wheel.evaluate(standsAtItsValue)).toBe(true);
    await wheel.getByText(choice, { exact: true }).click();
  }
  await wheels.getByText('确定').click();
  // Waiting until the dialog is gone keeps a following `turn` from finding the columns of the one
  // that is just closing.
  await expect(wheels).toHaveCount(0);
}

/**
 * This is handed to `evaluate` and runs in the browser, so it can use nothing from the surrounding
 * module. A column is at rest when the middle of its active option lies less than 3 pixels from
 * its own middle: an option at top 100 with height 40 has its middle at 120, which passes for a
 * column middle of 122 but not of 123. Without an active option the answer is false, and the poll
 * goes on.
 */
function standsAtItsValue(wheel: Element): boolean {
  const middleOf = (element: Element) => {
    const { top, height } = element.getBoundingClientRect();
    return top + height / 2;
  };
  const chosen = wheel.querySelector('.option-active');
  return !!chosen && Math.abs(middleOf(chosen) - middleOf(wheel)) < 3;
}

test('a medicine plan is changed, added, switched off and deleted, and the phone rings by it', async ({
  page,
  openAs,
  platform,
}) => {
  // The collecting starts before the first page is opened, and the same array keeps growing
  // through the test. Later checks read its end with `at(-1)`.
  const saved = watchRequests(page, saving);
  await openAs('patient');
  await openPage(page, 'health-assistant');
  await shownPage(page, 'health-assistant-home-page').getByText('用药提醒').click();
  const list = shownPage(page, 'remind-medicine-list-page');
  // A locator is looked up anew at each use, so this one still finds the card after the list has
  // been left, redrawn or opened again. The same holds for `editor`, `plans` and `onceADay` below.
  const metformin = list.locator('.card', { hasText: '二甲双胍片' });
  await expect(metformin).toContainText(
    /每天1g\s*每天2次.*第1次提醒时间\s*08:00 · 0.5g\s*第2次提醒时间\s*18:00 · 0.5g/s,
  );

  await metformin.getByText('编辑').click();
  const editor = shownPage(page, 'remind-medicine-info-page');
  await editor.getByText('第1次用药时间').click();
  await turn(page, '06时', '30分');
  await editor.getByText('保存').click();
  await expect(metformin).toContainText(/06:30.*18:00/s);
  // The card can show the new time before the phone has it, so the ringing is polled instead of
  // being read once.
  await expect.poll(() => ringing(page, '二甲双胍片')).toEqual(['06:30', '18:00']);

  // The treatment in the health record says the same, and what the doctor changes there holds here.
  const { data } = await platform('PUT', 'k/recTreatment/read/list', { healthRecordUserId: 1001 });
  const treatment = (data as TreatmentPlan[]).find(({ name }) => name === '降糖治疗')!;
  const doses = treatment.recTreatmentList![0].detailTreatmentArray!;
  expect(doses.map(({ useTime }) => useTime)).toEqual(['06:30', '18:00']);
  // `doses` is the array inside `treatment`, not a copy. Writing 19:20 here changes what the next
  // line sends as part of `...treatment`.
  doses[1].useTime = '19:20';
  await platform('POST', 'k/recTreatment', { ...treatment, newPatientUserId: 1001 });
  await metformin.getByText('编辑').click();
  await expect(editor.locator('ion-item', { hasText: '第2次用药时间' })).toContainText('19:20');
  // The first dose is at 06:30, so moving the second there makes both equal and brings up the
  // question. Answering with 取消 leaves the editor open, and the next `pick` carries on in it.
  await pick('第2次用药时间', '06时', '30分')(editor, page);
  await editor.getByText('保存').click();
  await expect(page.locator('ion-alert')).toContainText('第1次和第2次用药时间相同，仍要保存吗？');
  await page.locator('ion-alert').getByRole('button', { name: '取消' }).click();
  await pick('第2次用药时间', '18时', '00分')(editor, page);
  await editor.getByText('保存').click();
  await expect(metformin).toContainText(/06:30.*18:00/s);

  await list.getByText('新增').click();
  const plans = shownPage(page, 'remind-medicine-project-page');
  const onceADay = plans.locator('entry-row', { hasText: '1天1次' });
  await swipeOpen(onceADay);
  await onceADay.getByLabel('删除').click();
  await expect(page.locator('ion-alert')).toContainText('手机不再提醒氨氯地平片、缬沙坦胶囊、阿托伐他汀钙片');
  await page.locator('ion-alert').getByRole('button', { name: '删除' }).click();
  await expect(onceADay).toHaveCount(0);
  // An empty list means that the phone does not ring for this medicine. Deleting the plan takes
  // away the ringing but not the medicine, whose card is expected below with a hint that it has no
  // plan.
  await expect.poll(() => ringing(page, '氨氯地平片')).toEqual([]);
  await plans.getByLabel('返回').click();
  const amlodipine = list.locator('.card', { hasText: '氨氯地平片' });
  await expect(amlodipine).toContainText(/每次5mg · 每天1次.*暂无对应提醒方案，请维护提醒方案/s);

  await list.getByText('新增').click();
  await plans.getByText('添加更多').click();
  await editor.getByText('保存').click();
  await expect(page.getByText('请选择提醒方案')).toBeVisible();
  await editor.getByText('选择方案').click();
  // The three wheels are read together: 1, 天, 2 is twice a day, a frequency that already has a
  // plan and is refused. The same wheels set to 1, 周, 2 are accepted.
  await turn(page, '1', '天', '2');
  await expect(page.getByText('该方案已存在, 请重新选择')).toBeVisible();
  await editor.getByText('选择方案').click();
  await turn(page, '1', '周', '2');
  await editor.getByText('第2次用药时间').click();
  // A weekly plan has a weekday for each of its times. Only the second gets one here, so saving
  // must ask for the first.
  await turn(page, '周日');
  await editor.getByText('保存').click();
  await expect(page.getByText('请选择第1次提醒星期')).toBeVisible();
  // Another one is chosen from the list, as long as there is any.
  await editor.getByText('更改').click();
  await plans.getByText('添加更多').click();
  await editor.getByText('选择方案').click();
  await turn(page, '1', '天', '1');
  await editor.getByText('第1次用药时间').click();
  // 23:59 is about as late as a day allows, so the time still lies ahead when the ringing for day
  // 0, today, is read below.
  await turn(page, '23时', '59分');
  await editor.getByText('保存').click();
  await expect(onceADay).toBeVisible();
  await expect.poll(() => ringing(page, '氨氯地平片')).toEqual(['23:59']);
  expect(await ringing(page, '氨氯地平片', 0)).toEqual(['23:59']);
  expect(saved.at(-1)).toMatchObject({
    content: '1天1次',
    frequencyUnit: '天',
    frequency: 1,
    isSelected: 2,
    detailList: [{ remindTime: '23:59' }],
  });
  // The earlier plan of the same frequency was deleted, so this request has to create a plan and
  // must not carry the `id` of an existing one.
  expect(saved.at(-1)).not.toHaveProperty('id');

  // The same label switches the reminders off here and on again below. While they are off the
  // plans and the medicine cards are gone and nothing rings; afterwards 06:30 and 18:00 are back
  // without being entered again.
  await plans.getByText('开启用药提醒').click();
  await expect(onceADay).toHaveCount(0);
  await expect.poll(() => ringing(page, '二甲双胍片')).toEqual([]);
  await plans.getByLabel('返回').click();
  await expect(amlodipine).toHaveCount(0);
  await list.getByText('去打开').click();
  await plans.getByText('开启用药提醒').click();
  await expect.poll(() => ringing(page, '二甲双胍片')).toEqual(['06:30', '18:00']);

  // The same plan can be opened twice.
  for (const time of ['23:59', '07:45']) {
    // The first round finds 23:59 and sets 07:45. The second has to find 07:45, which shows that a
    // plan opened again is not drawn from its former state, and then saves the same time once
    // more.
    await onceADay.click();
    await expect(editor.locator('ion-item', { hasText: '第1次用药时间' })).toContainText(time);
    await editor.getByText('第1次用药时间').click();
    await turn(page, '07时', '45分');
    await editor.getByText('保存').click();
  }
  await expect.poll(() => ringing(page, '氨氯地平片')).toEqual(['07:45']);
});

test('medicines of one frequency share a plan, which says so, and keep their own times until it is saved', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  const { data } = await platform('PUT', 'k/recTreatment/read/list', { healthRecordUserId: 1001 });
  const [metformin] = (data as TreatmentPlan[]).find(({ name }) => name === '降糖治疗')!.recTreatmentList!;
  const doseAt = (dose: number, useTime: string) => ({ dose, doseUnit: 'mg', useTime });
  // Whatever is not named here is taken over from metformin, including its twice-daily frequency,
  // which is what makes the two share a plan. The steroid is built on this one in turn and differs
  // by its frequency of every second day.
  const tacrolimus = { ...metformin, drugId: 1, drugName: '他克莫司胶囊', dose: 3, doseUnit: 'mg' };
  const steroid = { ...tacrolimus, drugId: 2, drugName: '甲泼尼龙片', frequencyType: '隔天一次qod' };
  // Without `id` this writes a new treatment. The later call passes the `id` found in the record,
  // so that the existing treatment is changed while the editor is open.
  const prescribe = (second: string, id?: unknown) =>
    platform('POST', 'k/recTreatment', {
      id,
      name: '抗排异',
      newPatientUserId: 1001,
      recTreatmentList: [
        // Whoever has written it down began with the evening.
        { ...tacrolimus, detailTreatmentArray: [doseAt(1, second), doseAt(2, '09:00')] },
        { ...steroid, detailTreatmentArray: null },
      ],
    });
  await prescribe('21:00');

  await openPage(page, 'health-assistant/remind-medicine-list');
  const list = shownPage(page, 'remind-medicine-list-page');
  const card = (drugName: string) => list.locator('.card', { hasText: drugName });
  const editor = shownPage(page, 'remind-medicine-info-page');
  // The record holds 1mg at 21:00 before 2mg at 09:00. The card must sort by time and keep each
  // amount with its own time, hence 2mg first.
  await expect(card('他克莫司胶囊')).toContainText(/每天3mg.*09:00 · 2mg.*21:00 · 1mg/s);
  // Not only after the app has been away.
  await expect.poll(() => ringing(page, '他克莫司胶囊')).toEqual(['09:00', '21:00']);
  // A plan that is only looked at moves nothing.
  await list.getByText('新增').click();
  await shownPage(page, 'remind-medicine-project-page').getByText('1天2次').click();
  // The shared plan shows 08:00 and 18:00 while tacrolimus has 09:00 and 21:00. Saving it
  // untouched must not force the plan's times on that medicine.
  await expect(editor).toContainText(/08:00.*18:00/s);
  await editor.getByText('保存').click();
  await shownPage(page, 'remind-medicine-project-page').getByLabel('返回').click();
  await expect(card('他克莫司胶囊')).toContainText(/09:00 · 2mg.*21:00 · 1mg/s);
  await card('他克莫司胶囊').getByText('编辑').click();
  await expect(editor).toContainText(/09:00.*21:00/s);
  await editor.getByText('保存').click();
  await card('二甲双胍片').getByText('编辑').click();
  // Each of the two medicines is opened in turn. The editor shows the times of the one it was
  // opened for and names the other with the times that one has now.
  await expect(editor).toContainText(/他克莫司胶囊（现为09:00、21:00）.*08:00.*18:00/s);
  await editor.getByLabel('返回').click();
  await card('他克莫司胶囊').getByText('编辑').click();
  await expect(editor).toContainText(/二甲双胍片（现为08:00、18:00）.*次用药时间 · 2mg\s*09:00.*1mg\s*21:00/s);

  // What the doctor changes meanwhile is not overwritten.
  const { data: present } = await platform('PUT', 'k/recTreatment/read/list', { healthRecordUserId: 1001 });
  await prescribe('20:30', (present as TreatmentPlan[]).find(({ name }) => name === '抗排异')!.id);
  await editor.getByText('保存').click();
  // The record was changed after the editor had read it, so saving stops at a choice instead of
  // writing. This button loads the present state, in which the second dose is at 20:30 and no
  // longer at 21:00.
  await page.getByRole('button', { name: '查看最新内容' }).click();
  await expect(editor.locator('ion-item', { hasText: '第2次用药时间' })).toContainText('20:30');
  // Moved past the other one, a dose is still as much, also at the next change.
  await pick('第1次用药时间', '22时')(editor, page);
  await editor.getByText('保存').click();
  // The 2mg dose moved from 09:00 to 22:00 and now comes after the 1mg at 20:30. The rows change
  // places, but the amounts stay with the doses they belong to.
  await expect(card('他克莫司胶囊')).toContainText(/20:30 · 1mg.*22:00 · 2mg/s);
  // The others follow the changed time alone.
  await expect.poll(() => ringing(page, '二甲双胍片')).toEqual(['18:00', '22:00']);
  await card('他克莫司胶囊').getByText('编辑').click();
  // After the last change the second row is the 2mg dose at 22:00. Moved to 00:00 it becomes the
  // first row, so the next edit of the second row concerns the 1mg dose.
  await pick('第2次用药时间', '00时')(editor, page);
  await editor.getByText('保存').click();
  await expect(card('他克莫司胶囊')).toContainText(/00:00 · 2mg.*20:30 · 1mg/s);
  // Also to a time at which the others ring already.
  await card('他克莫司胶囊').getByText('编辑').click();
  await pick('第2次用药时间', '18时', '00分')(editor, page);
  await editor.getByText('保存').click();
  await expect(card('他克莫司胶囊')).toContainText(/00:00 · 2mg.*18:00 · 1mg/s);

  await card('甲泼尼龙片').getByText('添加提醒').click();
  await expect(editor).toContainText(/2天1次\s*用于甲泼尼龙片/);
  await pick('第1次用药时间', '23时', '59分')(editor, page);
  await editor.getByText('保存').click();
  await expect(card('甲泼尼龙片')).toContainText(/每次3mg\s*每2天1次.*23:59/s);
  const days = () => Promise.all([0, 1, 2, 3].map((ahead) => ringing(page, '甲泼尼龙片', ahead)));
  // Any four days in a row hold exactly two days of a rhythm of every second day, whether it
  // begins today or tomorrow. The late hour 23:59 keeps today from dropping out of the count.
  await expect.poll(async () => (await days()).flat()).toEqual(['23:59', '23:59']);
});

/** The doses of a day as the record has them, as everybody reads them, and as they are once the later one is moved to 07:00. */
const medicines: { name: string; frequency: string; record: string[]; shown: string[]; moved?: string[] }[] = [
  {
    name: '他克莫司胶囊',
    frequency: '每天两次bid',
    record: ['08:00 2mg', '20:00 1mg'],
    shown: ['08:00 2mg', '20:00 1mg'],
    moved: ['07:00 1mg', '08:00 2mg'],
  },
  {
    name: '吗替麦考酚酯胶囊',
    frequency: '每天两次bid',
    record: ['21:00 0.5g', '09:00 1g'],
    shown: ['09:00 1g', '21:00 0.5g'],
    moved: ['07:00 0.5g', '09:00 1g'],
  },
  {
    name: '缬更昔洛韦片',
    frequency: '每天三次tid',
    record: ['18:00 3mg', '00:00 1mg', '11:30 2mg'],
    shown: ['00:00 1mg', '11:30 2mg', '18:00 3mg'],
  },
  {
    name: '碳酸氢钠片',
    frequency: '每天四次qid',
    record: ['24:00 2g', '06:00 1g', '12:30 1g', '18:00 1g'],
    shown: ['06:00 1g', '12:30 1g', '18:00 1g', '24:00 2g'],
  },
];

test('a dose, its time and their order are the same in the treatment, on the reminder’s card and in the calendar', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  const treatments = async () => {
    const { data } = await platform('PUT', 'k/recTreatment/read/list', { healthRecordUserId: 1001 });
    return data as TreatmentPlan[];
  };
  // Turns the short texts into rows of the record. The expression splits '08:00 2mg' into '08:00',
  // '2' and 'mg', and `slice(1)` drops the whole match that comes before the groups.
  const items = medicines.map(({ name, frequency, record }, place) => {
    const rows = record.map((text) => /(\S+) ([\d.]+)(\w+)/.exec(text)!.slice(1));
    const detailTreatmentArray = rows.map(([useTime, dose, doseUnit]) => ({ useTime, dose: Number(dose), doseUnit }));
    const drug = { type: 2, drugId: place + 1, drugName: name, content: `${name}治疗`, frequencyType: frequency };
    return { ...drug, dose: 3, doseUnit: rows[0][2], detailTreatmentArray, startTimeStr: daysAgo(1), endTimeStr: '' };
  });
  // The first one is taken in steps, at the same times.
  const half = items[0].detailTreatmentArray.map((row) => ({ ...row, dose: row.dose / 2 }));
  // A negative number of days lies ahead. The first step ends in two days and the second, with
  // half the doses, begins in three, so the two neither overlap nor leave a day out.
  const steps = [
    { ...items[0], endTimeStr: daysAgo(-2) },
    { ...items[0], startTimeStr: daysAgo(-3), detailTreatmentArray: half },
  ];
  // These times differ on purpose from the doses of the medicine taken four times a day: 12:00
  // against 12:30, and 23:00 against 24:00. The doses are expected to win over the plan
  // everywhere.
  const times = ['06:00', '12:00', '18:00', '23:00'].map((remindTime) => ({ remindTime }));
  const fourTimes = { content: '1天4次', frequency: 4, frequencyUnit: '天', isSelected: 2, detailList: times };
  await platform('POST', 'k/treatmentRemind', fourTimes);
  // The two steps take the place of the first item, so the record holds five entries for four
  // medicines.
  const recTreatmentList = [...steps, ...items.slice(1)];
  await platform('POST', 'k/recTreatment', { name: '术后', newPatientUserId: 1001, recTreatmentList });
  const { id } = (await treatments()).find(({ name }) => name === '术后')!;

  const list = shownPage(page, 'remind-medicine-list-page');
  const editor = shownPage(page, 'treatment-update-page');
  // Expects the treatment editor to be open. It reads that first, then opens the reminder list on
  // top of it and closes it again, so that the editor is there for the next medicine.
  const expectEverywhere = async (name: string, doses: string[]) => {
    // The medicine taken in steps has two entries with the same name. The first is the present
    // step, whose amounts are the ones in `shown` and `moved`.
    const written = editor.locator('treatment-item-update-component', { hasText: name }).first();
    const inEditor = () =>
      written.evaluate((card) => {
        const amounts = [...card.querySelectorAll<HTMLIonInputElement>('ion-input[label=每次剂量]')];
        const units = [...card.querySelectorAll('.unit')];
        // Rows for other dates are left out, so that the n-th time belongs to the n-th amount and
        // the n-th unit. The amounts are read from `value`, since what stands in an input is not
        // part of the card's text.
        return [...card.querySelectorAll('date-row')]
          .filter(({ textContent }) => textContent!.includes('用药时间'))
          .map((row, place) => {
            const time = /\d\d:\d\d/.exec(row.textContent!)![0];
            return `${time} ${amounts[place].value}${units[place].textContent}`;
          });
      });
    await expect.poll(inEditor, name).toEqual(doses);
    const onCard = async () => {
      const text = await list.locator('.card', { hasText: name }).innerText();
      return [...text.matchAll(/(\d\d:\d\d) · (\S+)/g)].map(([, time, amount]) => `${time} ${amount}`);
    };
    await openPage(page, 'health-assistant/remind-medicine-list');
    await expect.poll(onCard, name).toEqual(doses);
    // `slice(0, 5)` takes the time from '24:00 2g'. The calendar has midnight as 00:00, which
    // moves it from the end of the day to its beginning, so both sides are sorted before they are
    // compared.
    const calls = doses.map((dose) => dose.slice(0, 5).replace('24:00', '00:00')).sort();
    // Five days ahead the first medicine is already in its second step. Its times must be the same
    // there, as only the amounts were halved.
    await expect.poll(async () => (await ringing(page, name, 5)).sort(), name).toEqual(calls);
    await closePage(page);
  };

  const healthRecordPageState = { healthRecordUserId: 1001, viewerRoleType: 'patient', permissionReportIndex: 2 };
  const openEditor = () => openPage(page, 'health-record/treatment/treatment-update', { healthRecordPageState, id });
  await openEditor();
  for (const { name, shown } of medicines) await expectEverywhere(name, shown);
  await closePage(page);

  await openPage(page, 'health-assistant/remind-medicine-list');
  await list.locator('.card', { hasText: '他克莫司胶囊' }).getByText('编辑').click();
  // Only the hour is turned, so 20:00 becomes 07:00. The second medicine taken twice a day is not
  // opened at all, yet its later dose must follow from 21:00 to 07:00.
  await pick('第2次用药时间', '07时')(shownPage(page, 'remind-medicine-info-page'), page);
  await shownPage(page, 'remind-medicine-info-page').getByText('保存').click();
  // The page is closed only after the new time is on the list, so the editor opened next does not
  // read the record before the change has arrived.
  await expect(list).toContainText('07:00');
  await closePage(page);
  await openEditor();
  // The medicines taken three and four times a day have no `moved`, because the changed plan is
  // not theirs. They are passed over.
  for (const { name, moved } of medicines) if (moved) await expectEverywhere(name, moved);
});

test('on the day on which a dose changes, the phone rings for the new one alone', async ({
  page,
  openAs,
  platform,
}) => {
  await openAs('patient');
  const { data } = await platform('PUT', 'k/recTreatment/read/list', { healthRecordUserId: 1001 });
  const treatment = (data as TreatmentPlan[]).find(({ name }) => name === '降糖治疗')!;
  const [former] = treatment.recTreatmentList!;
  const tomorrow = daysAgo(-1);
  const doses = former.detailTreatmentArray!.map((dose, place) => ({ ...dose, useTime: ['10:00', '22:00'][place] }));
  // Both entries include tomorrow: the former one ends on it and the new one begins on it. Ringing
  // for both would give four times, but 10:00 and 22:00 alone are expected.
  const recTreatmentList = [
    { ...former, endTimeStr: tomorrow },
    { ...former, startTimeStr: tomorrow, detailTreatmentArray: doses },
  ];
  await platform('POST', 'k/recTreatment', { ...treatment, recTreatmentList, newPatientUserId: 1001 });
  await page.waitForFunction(() => window.phoneStandIn);
  // The record was changed through `platform`, not by the app. Coming back to the foreground makes
  // the app read it and set the ringing anew; the line before waits until there is a phone to
  // resume.
  await page.evaluate(() => window.phoneStandIn!.resume());
  await expect.poll(() => ringing(page, former.drugName!)).toEqual(['10:00', '22:00']);
});

test('a phone that does not ring says so beside the times, and what can be done', async ({ page, openAs }) => {
  // An init script runs before the scripts of the page, so the permission is already missing when
  // the app first looks. It has to be added before `openAs`.
  await page.addInitScript(() => (window.phoneStandInSettings = { calendarAllowed: false }));
  await openAs('patient');
  await openPage(page, 'health-assistant/remind-medicine-list');
  const list = shownPage(page, 'remind-medicine-list-page');
  await expect(list).toContainText('手机不会响铃：应用还不能使用日历');
  await setPhone(page, { calendarAllowed: true });
  await list.getByText('允许使用日历').click();
  await expect(list).toContainText(/手机响铃到\d+月\d+日/);
  expect(await ringing(page, '二甲双胍片')).toEqual(['08:00', '18:00']);

  const calls = '**/api/k/treatmentRemind/read/findMessageRemindByRecMainId*';
  // From here on the request that fetches what should ring fails, and resuming sets it off. The
  // page has to say that the earlier ringing still stands.
  await page.route(calls, (route) => route.abort());
  await page.evaluate(() => window.phoneStandIn!.resume());
  await expect(list).toContainText('手机的提醒没有更新成功，原有的响铃到');
  // The route has to go before 重试 is tapped, or the second attempt would fail in the same way.
  await page.unroute(calls);
  await list.getByText('重试').click();
  await expect(list).toContainText('之前请打开一次应用');
});

/**
 * One kind of reminder as data for the common test below: `kind` is the entry tapped on the home
 * page, and `pages` is the beginning of the tag names of its list, editor and detail pages.
 * `created` and `changed` are matched against the card after the first and the second saving.
 */
interface Journey {
  kind: string;
  pages: string;
  /** What the editor asks for, one thing after the other, each answered before the next "保存". */
  asked: [missing: string, answer: (editor: Locator, page: Page) => Promise<void>][];
  created: RegExp;
  change: (editor: Locator, page: Page) => Promise<void>;
  changed: RegExp;
  /** The last word of the editor to the platform. */
  sent: object;
}

/**
 * Returns a function instead of acting at once, so that a choice can stand in `journeys` as an
 * answer or a change. The row is found by a part of its text: 提醒时间 also fits 第1次提醒时间, and
 * `first()` settles which one is tapped. The `editor` may also be a dialog, as for the times of a
 * habit.
 */
const pick =
  (row: string, ...choices: string[]) =>
  async (editor: Locator, page: Page) => {
    await editor.locator('ion-item', { hasText: row }).first().click();
    await turn(page, ...choices);
  };
const write = (field: string, text: string) => (editor: Locator) => editor.getByLabel(field).fill(text);
/**
 * The names are matched exactly, otherwise '1' would also fit the button '15'. The days are tapped
 * out of order in the journeys, while the cards are expected to list them in order.
 */
const tick =
  (...days: string[]) =>
  async (editor: Locator) => {
    for (const day of days) await editor.getByRole('button', { name: day, exact: true }).click();
  };

const journeys: Journey[] = [
  {
    kind: '指标监测',
    pages: 'indicator-detection',
    asked: [
      [
        '请选择监测指标',
        async (editor, page) => {
          await editor.getByText('监测指标', { exact: true }).click();
          const tree = shownPage(page, 'indicator-detection-index-tree-page');
          await tree.getByText('肾功能').click();
          await tree.getByText('尿酸').click();
        },
      ],
      ['请选择提醒时间', pick('提醒时间', '07时', '30分')],
      ['请选择提醒周期', pick('提醒周期', '每周')],
      ['填写提醒日期', tick('日', '三')],
    ],
    created: /尿酸.*上次检测：.*μmol\/L.*每周\s*日\s*三\s*07:30/s,
    // Going from weekly to yearly needs a number of times and a date for each. The time 07:30
    // chosen before is kept and goes into both dates, giving '02-29 07:30' and '09-01 07:30'.
    change: async (editor, page) => {
      await pick('提醒周期', '每年')(editor, page);
      await editor.getByText('保存').click();
      await expect(page.getByText('请选择提醒次数')).toBeVisible();
      await pick('提醒次数', '2')(editor, page);
      await pick('第1次提醒时间', '02月', '29日')(editor, page);
      await pick('第2次提醒时间', '09月', '01日')(editor, page);
      // Fewer and more again: nothing that was chosen is lost.
      await pick('提醒次数', '1')(editor, page);
      await pick('提醒次数', '2')(editor, page);
    },
    changed: /尿酸.*每年\s*02-29\s*07:30\s*每年\s*09-01\s*07:30/s,
    sent: {
      type: 2,
      targetName: '尿酸',
      reminderType: 1,
      frequencyUnit: '年',
      frequency: 2,
      detailList: [{ remindTime: '02-29 07:30' }, { remindTime: '09-01 07:30' }],
    },
  },
  {
    kind: '日程提醒',
    pages: 'schedule',
    asked: [
      ['请填写内容', write('日程内容', '给药盒装药')],
      ['请选择提醒时间', pick('提醒时间', '20时', '00分')],
      ['请选择提醒周期', pick('提醒周期', '每月')],
      ['填写提醒日期', tick('15', '1')],
    ],
    created: /给药盒装药.*每月\s*1日\s*15日\s*20:00/s,
    // The monthly days give way to a single date, while the time of 20:00 stays. Together they are
    // sent as one value, '2028-12-31 20:00'.
    change: async (editor, page) => {
      await pick('提醒周期', '不重复')(editor, page);
      await pick('提醒日期', '2028年', '12月', '31日')(editor, page);
    },
    changed: /给药盒装药.*提醒时间\s*2028-12-31\s*20:00/s,
    sent: { type: 3, reminderContent: '给药盒装药', reminderType: 2, detailList: [{ remindTime: '2028-12-31 20:00' }] },
  },
  {
    kind: '健康习惯',
    pages: 'health-habit',
    asked: [
      ['请填写主题', write('主题', '量体重')],
      ['请填写内容', write('内容', '早饭前，穿同样的衣服')],
      ['请选择提醒周期', pick('提醒周期', '每周')],
      [
        '请添加提醒',
        async (editor, page) => {
          await editor.getByLabel('添加提醒').click();
          const dialog = page.locator('new-habit-time-component');
          await pick('提醒时间', '07时', '00分')(dialog, page);
          await dialog.getByText('保存').click();
          // The dialog checks its own fields before it hands anything back: a time without a
          // weekday is refused, and the dialog stays open for the days.
          await expect(page.getByText('请选择重复日期')).toBeVisible();
          await tick('一', '日')(dialog);
          await dialog.getByText('保存').click();
        },
      ],
    ],
    created: /量体重.*每周\s*日\s*一\s*07:00/s,
    change: async (editor, page) => {
      // What was chosen for the week is there again after a look at the other cycle.
      await pick('提醒周期', '每天')(editor, page);
      await pick('提醒周期', '每周')(editor, page);
      await editor.getByText('07:00').click();
      // Both weekdays share this time, so one turn changes two entries. Sunday, sent as 7, comes
      // before Monday, sent as 1.
      await turn(page, '06时', '45分');
    },
    changed: /量体重.*每周\s*日\s*一\s*06:45/s,
    sent: {
      type: 4,
      content: '量体重',
      frequencyUnit: '周',
      detailList: [
        { weekDay: 7, remindTime: '06:45' },
        { weekDay: 1, remindTime: '06:45' },
      ],
    },
  },
  {
    kind: '体检方案',
    pages: 'examination-plan',
    asked: [
      ['请填写主题', write('主题', '甲状腺复查')],
      ['请选择提醒时间', pick('提醒时间', '08时', '30分')],
      ['请选择提醒日期', pick('提醒日期', '2028年', '03月', '01日')],
      [
        '请选择体检项目',
        async (editor, page) => {
          await editor.getByText('新增项目').click();
          const tree = shownPage(page, 'examination-plan-index-tree-page');
          await tree.getByText('影像检查').click();
          await tree.getByText('甲状腺彩超').click();
          await tree.getByText('血液检验').click();
          await tree.getByText('甲状腺功能五项').click();
          // Several examinations can be marked here, so the choice has to be confirmed. The table
          // then has the blood test before the imaging, although they were tapped the other way
          // round.
          await tree.getByText('保存').last().click();
          await expect(editor.locator('table')).toContainText(/血液检验\s*甲状腺功能五项\s*影像检查\s*甲状腺彩超/);
        },
      ],
    ],
    created: /甲状腺复查.*2028-03-01\s*08:30/s,
    change: pick('提醒时间', '09时', '15分'),
    changed: /甲状腺复查.*2028-03-01\s*09:15/s,
    sent: {
      type: 5,
      reminderContent: '甲状腺复查',
      targetName: '204,303',
      detailList: [{ remindTime: '2028-03-01 09:15' }],
    },
  },
];

for (const { kind, pages, asked, created, change, changed, sent } of journeys) {
  test(`${kind}: a reminder is written, changed, switched off and deleted`, async ({ page, openAs }) => {
    const saved = watchRequests(page, saving);
    const calendar = watchRequests(page, 'k/treatmentRemind/read/findMessageRemindByRecMainId');
    await openAs('patient');
    await openPage(page, 'health-assistant');
    await shownPage(page, 'health-assistant-home-page').getByText(kind).click();
    const list = shownPage(page, `${pages}-list-page`);
    const card = list.locator('.card').last();
    await list.getByText('新增').click();

    const editor = shownPage(page, `${pages}-update-page`);
    const save = editor.locator('ion-header').getByText('保存');
    // Saving comes before each answer, so every message is seen while its own field is still
    // missing. `last()` picks the newest message, as an earlier one may still be on the screen.
    for (const [missing, answer] of asked) {
      await save.click();
      await expect(page.getByText(missing).last()).toBeVisible();
      await answer(editor, page);
    }
    // Not one of the refused attempts may have reached the platform. This also makes `saved[0]`
    // the creation and `saved[1]` the change.
    expect(saved).toEqual([]);
    // The count is taken right before saving, since opening the pages may have caused such
    // requests already. Any growth after that shows that the ringing is being fetched anew.
    const rebuilt = calendar.length;
    await save.click();
    await expect(card).toContainText(created);
    await expect.poll(() => calendar.length).toBeGreaterThan(rebuilt);
    expect(saved[0]).not.toHaveProperty('id');

    await card.click({ position: { x: 30, y: 30 } });
    await shownPage(page, `${pages}-detail-page`).getByText('编辑', { exact: true }).click();
    await change(editor, page);
    await save.click();
    await expect(card).toContainText(changed);
    expect(saved[1]).toMatchObject({ ...sent, id: expect.anything(), isSelected: 2 });

    // Off and on again, it is still the same reminder.
    await card.getByText('置为无效').click();
    await card.getByText('置为有效').click();
    // The label returns once the card is active again, and the array is compared after that.
    // `slice(2)` has to hold exactly two requests, because the length counts in the comparison
    // too.
    await expect(card.getByText('置为无效')).toBeVisible();
    expect(saved.slice(2)).toMatchObject([
      { ...sent, reminderSwitch: 2 },
      { ...sent, reminderSwitch: 1 },
    ]);

    await card.getByRole('button', { name: '删除' }).click();
    await page.locator('ion-alert').getByRole('button', { name: '取消' }).click();
    // The first alert has to be gone before deleting is tried again, or the next button could be
    // looked up in the alert that is closing.
    await expect(page.locator('ion-alert')).toHaveCount(0);
    await card.getByRole('button', { name: '删除' }).click();
    await page.locator('ion-alert').getByRole('button', { name: '确定' }).click();
    await expect(page.getByText('删除成功')).toBeVisible();
    // The whole list is checked, because `card` means the last card and would now point to a
    // different reminder.
    await expect(list).not.toContainText(changed);
  });
}

test('a recommended plan is changed and applied, and the phone rings by it', async ({ page, openAs }) => {
  const applied = watchRequests(page, 'k/treatmentRemind/updateByReport');
  const saved = watchRequests(page, saving);
  await openAs('patient');
  await openPage(page, 'health-assistant');
  await shownPage(page, 'health-assistant-home-page').getByText('应用推荐方案').click();
  const plans = shownPage(page, 'application-recommendation-list-page');
  await plans.locator('.card', { hasText: '2型糖尿病管理方案' }).getByText('健康习惯').click();
  const plan = shownPage(page, 'application-recommendation-detail-page');
  await expect(plan.locator('.section-title')).toHaveText([/用药提醒/, /指标检测/, /健康习惯/, /体检/]);

  const medicine = plan.locator('.card', { hasText: '1天2次' });
  await expect(medicine).toContainText('用于二甲双胍片（现为08:00、18:00）');
  await medicine.click();
  const medicineEditor = shownPage(page, 'remind-medicine-info-page');
  await pick('第1次用药时间', '06时', '15分')(medicineEditor, page);
  await medicineEditor.getByText('保存').click();
  await expect(medicine).toContainText(/检测周期： 06:15\s*检测周期： 18:30/);

  const measurement = plan.locator('.card', { hasText: '空腹血糖' });
  const indexEditor = shownPage(page, 'indicator-detection-update-page');
  await measurement.click();
  await pick('提醒周期', '每天')(indexEditor, page);
  // Leaving by the back button drops the change to 每天, so the card still shows Tuesday and Friday.
  // The second visit saves, and its change stays.
  await indexEditor.getByLabel('返回').click();
  await expect(measurement).toContainText(/每周 二 06:30\s*每周 五 06:30/);
  await measurement.click();
  await pick('提醒周期', '不重复')(indexEditor, page);
  await pick('提醒日期', '2028年', '05月', '20日')(indexEditor, page);
  await indexEditor.getByText('保存').click();
  await expect(measurement).toContainText('单次 2028-05-20 06:30');

  // What is written into the texts of a habit stays in the plan, also without "保存".
  const habit = plan.locator('.card', { hasText: '检查双脚' });
  await habit.click();
  const theme = '检查双脚，看不清楚的时候请家里人帮忙看，或者用一面小镜子';
  await shownPage(page, 'health-habit-update-page').getByLabel('主题').fill(theme);
  await shownPage(page, 'health-habit-update-page').getByLabel('返回').click();
  await expect(plan).toContainText(theme);
  // Saving inside the editors has changed the plan on the screen alone. Nothing is sent until the
  // whole plan is applied.
  expect(saved).toEqual([]);

  await plan.locator('ion-footer').getByText('应用此方案').click();
  await expect(page.getByText('保存成功')).toBeVisible();
  await expect(plans).toBeVisible();
  await expect.poll(() => ringing(page, '二甲双胍片')).toEqual(['06:15', '18:30']);
  const reminders = applied[0]['remindList'] as { id?: number; detailList: object[] }[];
  expect(reminders).toHaveLength(5);
  // Reminders and their times are checked alike. Applying a plan has to create new entries, so
  // neither level may bring along an `id` from the recommendation.
  for (const item of reminders.flatMap((reminder) => [reminder, ...reminder.detailList])) {
    expect(item).not.toHaveProperty('id');
  }
  expect(reminders[1]).toMatchObject({ reminderType: 2, detailList: [{ remindTime: '2028-05-20 06:30' }] });
  // The measurement was weekly before it became a single date. No cycle may be left over beside
  // `reminderType` 2.
  expect(reminders[1]).not.toHaveProperty('frequencyUnit');
  expect(reminders).toContainEqual(expect.objectContaining({ type: 4, content: theme }));

  await openPage(page, 'health-assistant/indicator-detection-list');
  await expect(shownPage(page, 'indicator-detection-list-page')).toContainText(/空腹血糖.*2028-05-20\s*06:30/s);
});
