/*
 * Hands one phone from user to user and checks what the next one finds there: open dialogs,
 * banners, pending notifications, message sockets, upload overlays and typed form data. A test
 * ends the current login in one of two ways. `logOut` is a deliberate exit, while `endSession`
 * lets the server forget the session, so that the login dialog comes up over whatever is open.
 * `logIn` then enters as the same or another person, and the assertions after it tell what had to
 * survive from what had to go.
 */
import { readFileSync } from 'node:fs';
import type { Page, WebSocket } from '@playwright/test';
import {
  expect,
  expectOpened,
  logInByPhone,
  logOut,
  openPage,
  people,
  type Person,
  setPhone,
  test,
  topPage,
} from './app';
import { ask } from './start-as';

const HOME = 'tabs-civoran/tabs/civoran-app-home/civoran-app-home';

const banner = (page: Page, text: string) => page.getByRole('button', { name: text });
const loginDialog = (page: Page) => page.locator('app-login-root-page');

/** From the lock screen, say, where it waited. */
const tapNotification = (page: Page, extras: Record<string, string>) =>
  page.evaluate((sent) => window.phoneStandIn!.openNotification({ extras: sent, aps: {} }), extras);

/**
 * Expects the login dialog to be open already. It returns once the dialog has left the page, so
 * later steps can't hit it by accident.
 */
async function logIn(page: Page, person: Person) {
  await page.getByRole('button', { name: '其他方式登录' }).click();
  await logInByPhone(page, people[person]);
  await expect(loginDialog(page)).toHaveCount(0);
}

/** The server has forgotten who is logged in, and refuses to renew it. */
async function endSession(page: Page) {
  // The renewal is blocked before the logout is sent; the other way round, the app could renew its
  // session in between. The refusal is an `httpCode` of 400 inside a normal JSON reply, and the
  // route stays in force for the rest of the page's life.
  await page.route('**/e/appFastLogin', (route) => route.fulfill({ json: { httpCode: 400, msg: '请重新登录' } }));
  await ask(page, 'POST', 'h/logout');
}

test('an invitation that waits for a doctor waits for nobody else', async ({ openAs, openBeside, platform }) => {
  await openAs('doctor');
  const phone = await openBeside('cardiologist');
  const consultation = { patientInfoId: 902 };
  // The cardiologist first turns consultation 902 down, and the invitation that follows names user
  // 2002 for the same consultation.
  await ask(phone, 'POST', 'g/mdtPatientDoctor/joinPatientGroupOrNot', {
    ...consultation,
    type: 2,
    refuseReason: '出差',
  });
  await platform('POST', 'g/mdtPatientDoctor/inviteDoctorWhenCreatePatient', {
    ...consultation,
    doctorList: [{ userId: 2002 }],
  });
  await banner(phone, '邀请您参加').click();
  const invitation = phone.locator('join-task-room-information-component');
  // A page below may ask the server first, and the login dialog be there.
  const agree = () => invitation.getByRole('button', { name: '同意会诊' }).dispatchEvent('click');
  await endSession(phone);
  await agree();

  await logIn(phone, 'cardiologist');
  await expect(invitation).toBeVisible();
  // The second round differs in one thing, who logs in. The cardiologist got the invitation back;
  // the patient must not see it, and the name on the health record shows whose data is loaded.
  await endSession(phone);
  await agree();
  await logIn(phone, 'patient');
  await expect(invitation).toHaveCount(0);
  await phone.getByRole('button', { name: '健康档案', exact: true }).click();
  await expect(topPage(phone)).toContainText('周建国');
});

test('notifications reach whoever is in, and open nothing for the next user', async ({
  openAs,
  openBeside,
  platform,
}) => {
  await openAs('doctor');
  const phone = await openBeside('cardiologist');
  const joined = (community: string) => banner(phone, `成为智慧社区“${community}”的嘉宾医生`);
  await platform('POST', 'g/circle/joinAssistant', { circleId: '503' });
  await expect(joined('心脏健康管理')).toBeVisible();
  await logOut(phone);
  // By itself it goes after eight seconds.
  await expect(joined('心脏健康管理')).toHaveCount(0, { timeout: 4000 });

  // Both arrive between two logins: a tapped notification for consultation 902 and news of
  // community 504. The first must not open for the patient, the second must wait for the
  // cardiologist.
  await tapNotification(phone, { jpushType: '7', patientInfoId: '902' });
  await platform('POST', 'g/circle/joinAssistant', { circleId: '504' });
  await logIn(phone, 'patient');
  // A check for absence passes at once on an idle page, so the test first waits until push is
  // registered under the patient's id, 1001.
  await expect.poll(() => phone.evaluate(() => window.phoneStandIn!.push.alias)).toBe('doctor1001');
  await expectOpened(phone, HOME);
  await expect(joined('高血压之友')).toHaveCount(0);

  await logOut(phone);
  await logIn(phone, 'cardiologist');
  await joined('高血压之友').click();
  await expectOpened(phone, 'group/group-viewer/504/patient');
});

test('a doctor who logs in again goes on talking; for the next user the phone hears nothing', async ({
  openAs,
  openBeside,
}) => {
  await openAs('cardiologist');
  const phone = await openBeside('doctor');
  const calls: WebSocket[] = [];
  // The listener has to be there before the page opens, or the first socket would be missed.
  phone.on('websocket', (line) => line.url().endsWith('messaging') && calls.push(line));
  await openPage(phone, 'multi-disciplinary-team/mdt-room-task-detail', { patientInfoId: 902 });
  const tap = (name: string) => topPage(phone).getByRole('button', { name, exact: true }).click();
  await tap('下一步');
  await tap('讨论组');
  const messages = topPage(phone).locator('.message');
  await expect(messages).toHaveCount(2);

  await endSession(phone);
  await tap('健康档案');
  await logIn(phone, 'doctor');
  await topPage(phone).getByRole('button', { name: '返回' }).first().click();
  await topPage(phone).getByRole('textbox', { name: '消息' }).fill('明天再看一次血压。');
  await tap('发送');
  // The list fixes number and order: the two earlier messages, then the one sent after the new
  // login.
  await expect(messages).toHaveText([/二甲双胍还在吃吗/, /我倾向于停掉/, /明天再看一次血压。$/]);

  await logOut(phone);
  await logIn(phone, 'patient');
  // Exactly two sockets in the whole test, both closed. A third one opened for the patient would
  // fail here, as would one left open.
  expect(calls.map((line) => line.isClosed())).toEqual([true, true]);
});

test('an upload covers its own page only, and arrives there', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'cross-platform-demo/demo-pic-upload');
  const demo = topPage(page);
  const picture = readFileSync('src/assets/imgs/default-diagram.png').toString('base64');
  await setPhone(page, { picture: `data:image/png;base64,${picture}` });
  let goOn = () => {};
  // Holds the upload until the test calls `goOn`. The promise runs its callback at once, so the
  // empty function is already replaced when the route is set.
  const held = new Promise<void>((resolve) => (goOn = resolve));
  await page.route('**/upload/uploadImageBase64', (route) => held.then(() => route.continue()));
  await demo.getByRole('button', { name: '开始上传' }).click();
  await page.getByRole('button', { name: '拍照' }).click();
  const overlay = page.getByText('图片上传中');
  await expect(overlay).toBeVisible();

  await tapNotification(page, { jpushType: '4', socialCircleId: '61' });
  await expectOpened(page, 'social/social-info/0');
  await expect(overlay).toHaveCount(0);
  await page.evaluate(() => window.phoneStandIn!.pressBackKey());
  await expectOpened(page, 'cross-platform-demo/demo-pic-upload');
  await expect(overlay).toBeVisible();
  goOn();
  // The width shows that the picture was really decoded; a broken image would have 0.
  await expect(demo.getByAltText('上传的图片')).toHaveJSProperty('naturalWidth', 200);
  await expect(overlay).toHaveCount(0);
});

test("a resident's identity number waits in the form for whoever has typed it, and shows to nobody else", async ({
  page,
  openAs,
}) => {
  const openForm = () => openPage(page, 'common-questionnaire/user-info-home', { id: 101, name: '脑卒中风险筛查表' });
  const field = (name: string) => topPage(page).getByRole('textbox', { name });
  await openAs('assistant');
  await openForm();
  await field('姓名').fill('王桂兰');
  await field('身份证').fill('330102194912310024');
  await field('手机号').fill('13900001111');
  // The assistant leaves the form by going on to the consent page, so the typed values have been
  // through a step before the logout.
  await topPage(page).getByRole('main').getByRole('button', { name: '下一步' }).click();
  await expect(page.locator('km-consent-page')).toBeVisible();

  await logOut(page);
  await logIn(page, 'doctor');
  await openForm();
  // Same form, same id 101, another user: the fields must be empty. They fill again when the
  // assistant returns.
  await expect(field('姓名')).toHaveValue('');
  await expect(field('身份证')).toHaveValue('');

  await logOut(page);
  await logIn(page, 'assistant');
  await openForm();
  await expect(field('身份证')).toHaveValue('330102194912310024');
});
