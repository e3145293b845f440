import type { Page } from '@playwright/test';
import { expect, openPage, shownPage, test, watchRequests } from './app';

const saving = 'k/treatmentRemind';

/** The reminders of a medicine in the phone's calendar, as times of day. */
const ringing = (page: Page, drugName: string) =>
  page.evaluate(
    (title) =>
      window
        .phoneStandIn!.calendarEvents()
        .filter((event) => event.title === title)
        .map(({ startDate }) => startDate.toTimeString().slice(0, 5)),
    `${drugName}用药时间`,
  );

const onThreeDays = (...times: string[]) => Array(3).fill(times).flat();

/** Turns the open wheels, one after the other, and confirms. */
async function turn(page: Page, ...choices: string[]) {
  const wheels = page.locator('column-picker-dialog');
  for (const [column, choice] of choices.entries()) {
    await wheels.locator('ion-picker-column').nth(column).getByText(choice, { exact: true }).click();
  }
  await wheels.getByText('确定').click();
  await expect(wheels).toHaveCount(0);
}

test('a medicine plan is changed, added, switched off and deleted, and the phone rings by it', async ({
  page,
  openAs,
}) => {
  const saved = watchRequests(page, saving);
  await openAs('patient');
  await openPage(page, 'health-assistant');
  await shownPage(page, 'health-assistant-home-page').getByText('用药提醒').click();
  const list = shownPage(page, 'remind-medicine-list-page');
  const metformin = list.locator('.card', { hasText: '二甲双胍片' });
  await expect(metformin).toContainText(/每天1g · 每天2次.*第1次提醒时间\s*08:00\s*第2次提醒时间\s*18:00/s);

  await metformin.getByText('编辑').click();
  const editor = shownPage(page, 'remind-medicine-info-page');
  await editor.getByText('第1次用药时间').click();
  await turn(page, '06时', '30分');
  await editor.getByText('保存').click();
  await expect(metformin).toContainText(/06:30.*18:00/s);
  await expect.poll(() => ringing(page, '二甲双胍片')).toEqual(onThreeDays('06:30', '18:00'));

  await list.getByText('新增').click();
  const plans = shownPage(page, 'remind-medicine-project-page');
  const onceADay = plans.locator('entry-row', { hasText: '1天1次' });
  await onceADay.locator('ion-item-sliding').evaluate((item: HTMLIonItemSlidingElement) => item.open('end'));
  await onceADay.getByText('删除').click();
  await expect(onceADay).toHaveCount(0);
  await expect.poll(() => ringing(page, '氨氯地平片')).toEqual([]);
  await plans.getByLabel('返回').click();
  const amlodipine = list.locator('.card', { hasText: '氨氯地平片' });
  await expect(amlodipine).toContainText(/每次5mg · 每天1次.*暂无对应提醒方案，请维护提醒方案/s);

  await list.getByText('新增').click();
  await plans.getByText('添加更多').click();
  await editor.getByText('保存').click();
  await expect(page.getByText('请选择提醒方案')).toBeVisible();
  await editor.getByText('选择方案').click();
  await turn(page, '1', '天', '2');
  await expect(page.getByText('该方案已存在, 请重新选择')).toBeVisible();
  await editor.getByText('选择方案').click();
  await turn(page, '1', '周', '2');
  await editor.getByText('第2次用药时间').click();
  await turn(page, '周日');
  await editor.getByText('保存').click();
  await expect(page.getByText('请选择第1次提醒星期')).toBeVisible();
  await editor.getByText('更改').click();
  await turn(page, '1', '天', '1');
  await editor.getByText('第1次用药时间').click();
  await turn(page, '21时', '15分');
  await editor.getByText('保存').click();
  await expect(onceADay).toBeVisible();
  await expect.poll(() => ringing(page, '氨氯地平片')).toEqual(onThreeDays('21:15'));
  expect(saved[1]).toMatchObject({
    content: '1天1次',
    frequencyUnit: '天',
    frequency: 1,
    isSelected: 2,
    detailList: [{ remindTime: '21:15' }],
  });
  expect(saved[1]).not.toHaveProperty('id');

  await plans.getByText('开启用药提醒').click();
  await expect(onceADay).toHaveCount(0);
  await expect.poll(() => ringing(page, '二甲双胍片')).toEqual([]);
  await plans.getByLabel('返回').click();
  await expect(amlodipine).toHaveCount(0);
  await list.getByText('去打开').click();
  await plans.getByText('开启用药提醒').click();
  await expect.poll(() => ringing(page, '二甲双胍片')).toEqual(onThreeDays('06:30', '18:00'));

  // The same plan can be opened twice.
  for (const time of ['21:15', '07:45']) {
    await onceADay.click();
    await expect(editor.locator('ion-item', { hasText: '第1次用药时间' })).toContainText(time);
    await editor.getByText('第1次用药时间').click();
    await turn(page, '07时', '45分');
    await editor.getByText('保存').click();
  }
  await expect.poll(() => ringing(page, '氨氯地平片')).toEqual(onThreeDays('07:45'));
});
