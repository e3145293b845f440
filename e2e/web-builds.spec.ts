/*
 * Runs the app as a web page inside other apps, where the target in the address picks the
 * surroundings. The first test is made once for each address and logs in by hand, while the others
 * start already logged in through startAs. Together they check that the browser's own window, file
 * chooser and back button serve where no phone is at hand, and that what cannot work there is
 * refused with a reason.
 */
import { expect, logInByPhone, openPage, people, shownPage, test, watchRequests } from './app';
import { startAs } from './start-as';

const builds = [
  ['in WeChat', '/?target=0'],
  ['inside another app', '/?target=2'],
] as const;

for (const [where, address] of builds) {
  test(`a patient ${where} logs in, opens a page of another site, sends a picture and comes back with the browser`, async ({
    page,
  }) => {
    await page.goto(address);
    await logInByPhone(page, people.patient);
    // The wait for the new window starts before the click, since the event may fire during it. The
    // file chooser below is handled in the same way.
    const window = page.waitForEvent('popup');
    await page.getByText('院内导航').click();
    await expect(await window).toHaveURL(/hospital-navigation/);
    await page.getByRole('tab', { name: '智慧社区' }).click();
    await page.getByText('肾友之家').click();
    const ask = shownPage(page, 'group-viewer-page').getByRole('button', { name: '提问' });
    await ask.click();

    const question = shownPage(page, 'submit-question-page');
    const chooser = page.waitForEvent('filechooser');
    await question.locator('[appImagePicker]').click();
    await (await chooser).setFiles('src/assets/imgs/default-avatar.png');
    // An address with /api/ in it shows that the picture now comes from the platform and not from
    // the local file.
    await expect(question.locator('img[src*="/api/"]')).toBeVisible();

    // Going back from a question that has a picture asks first. Only after it is given up does the
    // group page show again, and the next step back reaches the tabs.
    await page.goBack();
    await page.getByRole('button', { name: '放弃' }).click();
    await expect(ask).toBeVisible();
    await page.goBack();
    await expect(page.getByRole('tab', { name: '智慧社区' })).toBeVisible();
  });
}

test('a doctor in WeChat has no phone to share with', async ({ page }) => {
  await startAs(page, 'doctor', '/?target=0');
  await openPage(page, 'group/group-invite-guest-mode', {
    role: { id: 3, roleName: '营养师' },
    circleInfo: { expertCircleId: 501, name: '肾友之家', userName: '林若溪' },
  });
  const ways = shownPage(page, 'group-invite-guest-mode-page');
  await ways.getByText('发送链接').click();
  await expect(page.getByText('分享已取消')).toBeVisible();
  // Checked after the link was tried, when the page is surely drawn; a count of zero on an empty
  // page would pass too early.
  await expect(ways.getByText('手机联系人')).toHaveCount(0);
});

test('a patient in WeChat who has no document at hand gets out of the question for it, and pays nothing where that cannot end well', async ({
  page,
}) => {
  const payments = watchRequests(page, 'j/payment/selectPaymentMethod');
  await startAs(page, 'patient', '/?target=0');
  await openPage(page, 'cross-platform-demo/demo-forms');
  await page.getByText('user-verification-component').click();
  const identity = page.locator('user-verification-component');
  await expect(identity).toBeVisible();
  // The browser's back button has to close the dialog, as the patient has no document to go on
  // with.
  await page.goBack();
  await expect(identity).toHaveCount(0);

  await openPage(page, 'cross-platform-demo/demo-alipay');
  await page.getByRole('button', { name: '通用支付页' }).click();
  await expect(page.getByText('这里不能用微信支付，请使用 Vandrel 手机应用')).toBeVisible();
  await expect(page.getByRole('button', { name: '确认支付' })).toHaveCount(0);
  await page.goBack();
  // The list is still empty after the message, so the payment page refused before it asked the
  // platform for a way to pay.
  expect(payments).toEqual([]);

  await openPage(page, 'internet-hospital/registration-payment', { patid: 'P1', hzxm: '周建国' });
  await expect(page.getByText('还没有挂上号。这里不能用支付宝支付，请使用 Vandrel 手机应用')).toBeVisible();
  await expect(page.getByRole('button', { name: '确定支付' })).toHaveCount(0);
});
