import { readFileSync } from 'node:fs';
import { expect, logOut, openApp, openPage, ringing, setPhone, shownPage, test, watchRequests } from './app';

test('a picture travels up and back; one that does not arrive leaves the earlier one in place', async ({
  page,
  openAs,
}) => {
  const picture = readFileSync('src/assets/imgs/default-diagram.png').toString('base64');
  const uploads = watchRequests(page, 'e/upload/uploadImageBase64');
  await openAs('patient');
  await openPage(page, 'cross-platform-demo/demo-pic-upload');
  const demo = shownPage(page, 'demo-pic-upload');
  // The phone's answer is set before the tap that asks for it. A null stands for a user who comes
  // back without having chosen a picture.
  const pick = async (source: string, file: string | null) => {
    await setPhone(page, { picture: file });
    await demo.getByRole('button', { name: '开始上传' }).click();
    await page.getByRole('button', { name: source }).click();
  };

  await pick('拍照', `data:image/png;base64,${picture}`);
  const uploaded = demo.getByAltText('上传的图片');
  // The width is known once the browser has decoded the image, so 200 shows that a real picture
  // came back and not just an address.
  await expect(uploaded).toHaveJSProperty('naturalWidth', 200);
  await expect(uploaded).toHaveAttribute('src', /uploads/);
  // The upload carries the bare base64 text, without the data prefix that the phone delivers in
  // front of it.
  expect(uploads).toMatchObject([{ base64ImageData: picture }]);

  await pick('从手机相册选择', null);
  await expect(page.getByText('未选择图片')).toBeVisible();
  await pick('从手机相册选择', 'data:image/tiff;base64,SUkq');
  await expect(page.getByText('图片格式不支持')).toBeVisible();
  await expect(page.getByText('传输错误')).toBeVisible();
  // Neither the missing choice nor the refused format has touched the picture shown before them.
  await expect(uploaded).toHaveJSProperty('naturalWidth', 200);
});

test('a voice message travels up and is heard', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'cross-platform-demo/demo-audio');
  const demo = shownPage(page, 'demo-audio-page');
  await setPhone(page, { microphone: 'refused' });
  await demo.getByRole('button', { name: '开始录音' }).click();
  await expect(page.getByText('录音失败')).toBeVisible();

  await setPhone(page, { microphone: 'tone' });
  await demo.getByRole('button', { name: '开始录音' }).click();
  // Long enough to be seen playing.
  await page.waitForTimeout(1000);
  await demo.getByRole('button', { name: '结束录音' }).click();
  // Below the one that is there from the beginning.
  const message = demo.locator('audio-player-component').nth(1);
  // A length other than zero shows that the recording holds sound; the second spent waiting above
  // provides for it.
  await expect(message).toHaveText(/[1-9]"/);
  await message.getByLabel('播放语音').click();
  await expect(message.getByLabel('暂停')).toBeVisible();
  // The label counts down while the message plays, and the play button returns when it is through.
  await expect(message).toHaveText('0"');
  await expect(message.getByLabel('播放语音')).toBeVisible();
});

test('a web page is shared with a friend once the user agrees', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'cross-platform-demo/demo-phone');
  const share = shownPage(page, 'demo-phone-page').getByRole('button', { name: '分享给朋友' });
  const wechat = page.getByRole('dialog', { name: '发送给朋友' });
  const shared = () => page.evaluate(() => window.phoneStandIn!.shared);

  await share.click();
  await expect(wechat).toContainText('临床路径');
  await wechat.getByRole('button', { name: '取消' }).click();
  await expect(page.getByText('分享失败')).toBeVisible();
  // Cancelling must leave nothing in the list, so the single message expected after the second
  // attempt comes from that attempt.
  expect(await shared()).toEqual([]);

  await share.click();
  await wechat.getByRole('button', { name: '发送' }).click();
  await expect(page.getByText('分享成功')).toBeVisible();
  expect(await shared()).toMatchObject([
    { title: '临床路径', scene: 'session', webpageUrl: expect.stringMatching(/^http/) },
  ]);
});

test('the phone’s calendar holds the reminders of whoever is in, each once', async ({ page }) => {
  await openApp(page, { wechatAuth: 'accept', wechatCode: 'known' });
  const login = page.getByRole('button', { name: '使用微信快捷登录' });
  await expect(login).toBeVisible();
  const titles = () => page.evaluate(() => window.phoneStandIn!.calendarEvents().map(({ title }) => title));
  // Leaves a reminder of somebody else in the calendar before the login. Its medicine is not among
  // the four below, so the comparison of titles fails unless the login clears it away.
  await page.evaluate(() => {
    const ofAnotherUser = {
      title: '阿司匹林用药时间',
      location: '',
      notes: '',
      startDate: new Date(),
      endDate: new Date(),
    };
    const options = { calendarName: 'Vandrel', calendarId: 1, firstReminderMinutes: 0 };
    return window.phoneBridge!.calendar.createEventWithOptions(ofAnotherUser, options);
  });

  const medicines = ['氨氯地平片', '缬沙坦胶囊', '二甲双胍片', '阿托伐他汀钙片'];
  await login.click();
  const tomorrows = () => Promise.all(medicines.map((name) => ringing(page, name)));
  // The times per medicine, in the order of the names above. The third is taken twice a day; a
  // reminder written double would show as a repeated time.
  const once = [['08:00'], ['08:00'], ['08:00', '18:00'], ['08:00']];
  await expect.poll(tomorrows).toEqual(once);
  // Sets drop repetitions, so this compares which medicines occur, while the times above take care
  // of how often.
  expect(new Set(await titles())).toEqual(new Set(medicines.map((name) => `${name}用药时间`)));

  await openPage(page, 'cross-platform-demo/demo-phone');
  const demo = shownPage(page, 'demo-phone-page');
  // Registered before the tap and awaited after it, so the calendar is opened once the reminders
  // have been asked for again.
  const list = page.waitForResponse(/findMessageRemindByRecMainId/);
  await demo.getByRole('button', { name: '写入手机日历' }).click();
  await list;
  await demo.getByRole('button', { name: '查看手机日历' }).click();
  const calendar = page.getByRole('dialog', { name: '日历' });
  await expect(calendar.getByText(/08:00\s*氨氯地平片用药时间/).first()).toBeVisible();
  await calendar.getByRole('button', { name: '关闭' }).click();

  await logOut(page);
  // Logging out empties the calendar, the next user of the phone being possibly someone else. The
  // second login then has to fill it again without doubling anything.
  await expect.poll(titles).toEqual([]);
  await login.click();
  await expect.poll(tomorrows).toEqual(once);
});

test('the platform takes no web pages for recordings', async ({ openAs, platform }) => {
  await openAs('patient');
  // The kind of file stands in the data prefix, here a web page. Calling the platform directly
  // shows that it refuses by itself, whatever the app would let through.
  const webPage = { base64Data: `data:text/html;base64,${Buffer.from('<script></script>').toString('base64')}` };
  expect((await platform('POST', 'e/upload/uploadFileBase64', webPage)).httpCode).toBe(500);
});
