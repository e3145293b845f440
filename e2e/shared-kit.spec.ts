/*
 * Runs the demo pages for forms, lists and records, and checks how their blocks behave under
 * awkward input. Each test opens one demo page with openPage and works inside the locator from
 * shownPage. Pickers, dialogs and toasts are looked up on the whole page instead, because they
 * show outside the demo page.
 */
import { expect, openPage, shownPage, test } from './app';

/** The blocks that forms and lists are made of, as the demo module shows them. */

test('a form asks for dates, choices and a relation, and for what is missing', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'cross-platform-demo/demo-forms');
  const form = shownPage(page, 'demo-forms-page');
  const row = (name: string) => form.locator('ion-item', { hasText: name });
  const wheels = page.locator('column-picker-dialog');
  // Waits until the wheels are gone, since the next row could not be tapped while they cover it.
  const confirm = async () => {
    await wheels.getByText('确定').click();
    await expect(wheels).toBeHidden();
  };

  // A second tap comes before the wheels do.
  await row('会诊时间').dblclick();
  await wheels.getByText('02月').click();
  // The year is 2021, no leap year, so the wheel of days must end at 28 once February is chosen.
  await expect(wheels.getByText('28日')).toBeAttached();
  await expect(wheels.getByText('29日')).toHaveCount(0);
  // A tap that misses the wheels throws nothing away.
  await page.mouse.click(100, 100);
  await confirm();
  await expect(row('会诊时间')).toContainText('2021-02-01 08:00');

  // A wheel may report what stood in its middle when the user has tapped something else already.
  await row('用药时间').click();
  const hours = wheels.locator('ion-picker-column').first();
  await hours.getByText('09时').click();
  // Sets the wheel to 8 after the tap on 9. The result must be 09:30, so the tap wins over the
  // later report. The cast is needed because the element's type in evaluate has no setValue.
  await hours.evaluate((wheel) => (wheel as unknown as { setValue(hour: number): Promise<void> }).setValue(8));
  await confirm();
  await expect(row('用药时间')).toContainText('09:30');

  await row('用药方案').click();
  await wheels.locator('ion-picker-column').first().getByText('2').click();
  await confirm();
  await expect(row('用药方案')).toContainText('2天1次');

  // The relation takes two choices, first the generation and then the person, and only the second
  // ends up in the field.
  await form.locator('family-relation-picker-component').click();
  await page.getByText('祖辈').click();
  await page.getByText('外婆').click();
  await expect(form.locator('family-relation-picker-component input')).toHaveValue('外婆');

  await form.getByText('保存', { exact: true }).click();
  await expect(page.getByText('手机号未填写')).toBeVisible();
  await form.getByLabel('手机号').fill('13800001001');
  await form.getByText('获取验证码').click();
  // The countdown is already running when it is read, so any value from 50 to 59 will do.
  await expect(form.getByText(/获取验证码\(5\d\)/)).toBeVisible();

  await form.getByText('dialog-card').click();
  await page.locator('dialog-card textarea').fill('出诊');
  await page.locator('dialog-card').getByText('确定').click();
  await expect(page.locator('ion-toast').getByText('出诊')).toBeVisible();
});

test('a list loads further pages, survives a fault, and says when it is empty', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'cross-platform-demo/demo-lists');
  const list = shownPage(page, 'demo-lists-page');
  const search = list.getByRole('searchbox');
  // Bringing the tenth hospital into view loads the next page, which reaches to the twentieth.
  // That one need only exist, not be visible.
  await list.getByText('第10人民医院').scrollIntoViewIfNeeded();
  await expect(list.getByText('第20人民医院')).toBeAttached();

  await search.fill('错');
  await expect(list.getByText('点击重试')).toBeVisible();
  // Rows of the former search must not stay beside the fault, where they would pass for results of
  // the new one.
  await expect(list.locator('ion-item')).toHaveCount(0);
  // A new search gets out of the fault without a tap on retry.
  await search.fill('无');
  await expect(list.getByText('没有找到医院')).toBeVisible();
  await search.fill('市');
  await expect(list.getByText('市第1人民医院')).toBeVisible();

  await list.getByText('letter-list').click();
  // Without exact, W would match any button with that letter in its name, in either case.
  await list.getByRole('button', { name: 'W', exact: true }).click();
  await expect(list.getByText('王小明')).toBeInViewport();
  await expect(list.getByText('艾力江')).not.toBeInViewport();
});

test('a link in a text opens above the app, and a record only where the patient lets doctors read it', async ({
  page,
  openAs,
}) => {
  await openAs('doctor');
  await openPage(page, 'cross-platform-demo/demo-record-kit');
  const demo = shownPage(page, 'demo-record-kit-page');
  // The route belongs to the context because the link opens a page of its own, which a route on
  // the first page would not cover. The empty answer keeps the test off the network.
  await page.context().route('https://example.com/**', (route) => route.fulfill({ body: '' }));
  const guide = page.waitForEvent('popup');
  await demo.getByText('查看指南').click();
  await expect(await guide).toHaveURL('https://example.com/guide');

  // The closed record comes first: it brings up a notice, and only after that is dismissed can the
  // open one be tapped.
  await demo.getByText('档案未公开').click();
  await expect(page.getByText('由于患者授权设置')).toBeVisible();
  await page.getByRole('button', { name: '知道了' }).click();
  await demo.getByText('档案已公开').click();
  await expect(shownPage(page, 'health-record-overview-page')).toContainText('周建国');
});
