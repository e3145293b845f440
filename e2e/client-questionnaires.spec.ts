/*
 * These tests fill in questionnaires that are given to residents, domestic workers and people who
 * fear an infection, and look up the certificates that follow. Most go through the real forms,
 * while one puts a registration straight into the server and the browser's storage to start
 * further on. Much of the checking concerns what the app remembers: drafts must outlast a restart
 * or a change of account, yet a finished person's data must not reach the next one. Requests are
 * collected from before the first submission, so that their number and content can be compared at
 * the end.
 */
import type { Locator, Page } from '@playwright/test';
import { identityNumber, people as samplePeople } from '../local-platform/people/people';
import {
  expect,
  expectOpened,
  logInByPhone,
  logOut,
  openPage,
  people,
  shownPage,
  test,
  topPage,
  watchRequests,
} from './app';

const kelmora = 'common-questionnaire/kelmora';
const household = 'common-questionnaire/household-management';
const filled = 'o/questionnaire/updateHmQuestionnaireHistory';

/**
 * A plain string matches any part of the label. With several matches the first on the page is
 * taken, so the order of the buttons matters.
 */
const tap = (page: Page, name: string | RegExp) => topPage(page).getByRole('button', { name }).first().click();
/**
 * Number fields have another role than text fields, and the label decides which one to look for.
 * 手机$ fits 联系手机 but not 手机号, which is a text field. A pattern is turned into text with its
 * slashes, so the $ can only fit names given as strings.
 */
const type = (page: Page, name: string | RegExp, text: string) =>
  topPage(page)
    .getByRole(/体温|身高|体重|手机$|小时/.test(String(name)) ? 'spinbutton' : 'textbox', { name })
    .fill(text);
/**
 * The answer must match exactly, or 有 would also find 没有. Unlike a click, check() leaves an option
 * alone that is already chosen.
 */
const choose = (page: Page, question: string | RegExp, answer: string) =>
  topPage(page).getByRole('group', { name: question }).last().getByLabel(answer, { exact: true }).check();

test('the staff of a town screen one resident after the other, and the app ends in the middle', async ({
  page,
  openAs,
}) => {
  await openAs('assistant');
  const sent = watchRequests(page, filled);
  const home = shownPage(page, 'kelmora-home-page');

  /** From the home to the questions, for this resident. */
  async function register(name: string, idCode: string) {
    const form = shownPage(page, 'user-info-home-page');
    // An empty name shows that nothing is left of the resident before.
    await expect(form.getByRole('textbox', { name: '姓名' })).toHaveValue('');
    await type(page, '姓名', name);
    await type(page, '身份证', idCode);
    await type(page, '手机号', '13900001111');
    // Nobody chooses the sex here. It follows from the identity number, whose next-to-last digit
    // is even for women: 2 in 330102194912310024.
    await expect(form.getByRole('radio', { name: '女' })).toBeChecked();
    await tap(page, '下一步');
    await shownPage(page, 'km-consent-page').getByRole('checkbox', { name: '我已知晓' }).click();
    await tap(page, '确认');
    await expect(topPage(page).getByRole('textbox', { name: '姓名' })).toHaveValue(name);
  }

  await openPage(page, `${kelmora}/kelmora-home`);
  await tap(page, '脑卒中风险筛查表');
  // The staff number is asked for once. After the reload and for the second resident, the same
  // button leads directly to the form.
  await page.getByPlaceholder('请输入您的工号').fill('1001');
  await page.getByRole('button', { name: '确定' }).click();
  await register('王桂兰', '330102194912310024');

  await tap(page, '请选择');
  await shownPage(page, 'km-questionnaire-select-page').getByRole('searchbox').fill('畲');
  await tap(page, '畲族');
  await expect(topPage(page).getByRole('button', { name: '畲族' })).toBeVisible();
  await type(page, '现住址', '河西村3组12号');

  // The reload drops whatever the app held in memory. What is found afterwards must have been
  // stored while it was being typed, as nothing has been submitted yet.
  await page.reload();
  await openPage(page, `${kelmora}/kelmora-home`);
  await expect(home.getByText('方敏')).toBeVisible();
  await tap(page, '脑卒中风险筛查表');
  // The unfinished resident is offered again, unlike after a submission, when register expects an
  // empty form.
  await expect(shownPage(page, 'user-info-home-page').getByRole('textbox', { name: '姓名' })).toHaveValue('王桂兰');
  await tap(page, '下一步');
  // The consent is asked for again, although the answers behind it were kept.
  await shownPage(page, 'km-consent-page').getByRole('checkbox', { name: '我已知晓' }).click();
  await tap(page, '确认');
  await expect(topPage(page).getByRole('textbox', { name: '现住址' })).toHaveValue('河西村3组12号');
  await expect(topPage(page).getByRole('button', { name: '畲族' })).toBeVisible();
  await type(page, /身高/, '158');
  await type(page, /体重/, '61');

  // The missing answers are in a section that is not on the screen.
  await tap(page, '提交');
  await expect(page.getByText('请完整填写')).toBeVisible();
  // It is not enough to mark the unanswered question. The page must also move to it.
  await expect(topPage(page).getByText('还没有回答').first()).toBeInViewport();
  await choose(page, /吸烟吗/, '现在吸');
  await topPage(page)
    .getByRole('spinbutton', { name: /多少支/ })
    .fill('10');
  // Both habits stay chosen and travel in one entry, their ids joined by a comma: '102301,102302'.
  await choose(page, /饮食习惯/, '口味偏咸');
  await choose(page, /饮食习惯/, '口味偏油');
  await choose(page, /运动几次/, '几乎不运动');
  await tap(page, '疾病史');
  await choose(page, /慢性病/, '有');
  await topPage(page)
    .getByRole('group', { name: /疾病名称/ })
    .getByRole('button', { name: '请选择' })
    .click();
  await tap(page, '原发性高血压');
  await tap(page, '家族史');
  await topPage(page)
    .getByRole('spinbutton', { name: /几位直系亲属/ })
    .fill('0');
  await tap(page, '提交');
  await expect(page.getByText('提交成功')).toBeVisible();
  // 提交 was tapped twice, but the incomplete attempt must not reach the server.
  expect(sent).toHaveLength(1);
  // The staff number was typed before the reload, so its arrival here shows that it was stored,
  // too. The id of the resident comes from the server, and any number will do.
  expect(sent[0]).toMatchObject({ templateId: 101, kelmoraStaffNo: '1001', authorInfoId: expect.any(Number) });
  // The answers travel as JSON text within the body. These four must be among them in any order,
  // and further ones are allowed. The typed '10' has become a number.
  expect(JSON.parse(String(sent[0]['content']))).toEqual(
    expect.arrayContaining([
      { questionId: 1022, textAnswer: 10 },
      { questionId: 1023, optionId: '102301,102302' },
      { questionId: 1031, optionId: '103102' },
      { questionId: 1032, groupNum: 1, textAnswer: '原发性高血压' },
    ]),
  );

  // A submission leads home by itself. The next resident must find no address, no chosen ethnic
  // group and no habits from the one before.
  await expect(home).toBeVisible();
  await tap(page, '脑卒中风险筛查表');
  await register('李秀珍', '330102195203040048');
  await expect(topPage(page).getByRole('textbox', { name: '现住址' })).toHaveValue('');
  await expect(topPage(page).getByRole('button', { name: '请选择' })).toBeVisible();
  await tap(page, '生活习惯');
  await expect(topPage(page).getByRole('radio', { checked: true })).toHaveCount(0);

  await openPage(page, `${kelmora}/km-questionnaire-history`);
  // The pattern wants the questionnaire and the resident within one button, so an entry for
  // somebody else does not fit.
  await tap(page, /脑卒中风险筛查表.*王桂兰/);
  await expect(shownPage(page, 'km-questionnaire-review-page').getByText('口味偏咸、口味偏油')).toBeVisible();
});

test('what was begun with a resident is there again after others were asked, and follows a corrected name and number', async ({
  page,
  openAs,
}) => {
  await openAs('assistant');
  const form = shownPage(page, 'user-info-home-page');
  // The locator is resolved at each use, so it finds the address on whichever page is on top by
  // then.
  const address = topPage(page).getByRole('textbox', { name: '现住址' });
  // This leaves a questionnaire unfinished, without submitting it. The address is handed over as
  // an argument because the function runs in the browser, where the constants of this file do not
  // exist.
  const toHome = () => page.evaluate((home) => window.appNavCtrl!.back(home), `${kelmora}/kelmora-home`);

  /** From the home to the questions. */
  async function begin(template: string, facts: Record<string, string> = {}) {
    await tap(page, template);
    // Only the fields given are overwritten. Without facts the form keeps the resident it shows,
    // and with a name alone the identity number stays as it was.
    for (const [name, text] of Object.entries(facts)) await form.getByRole('textbox', { name }).fill(text);
    await tap(page, '下一步');
  }
  async function agree() {
    await shownPage(page, 'km-consent-page').getByRole('checkbox', { name: '我已知晓' }).click();
    await tap(page, '确认');
  }
  const first = { 姓名: '王桂兰', 身份证: '330102194912310024', 手机号: '13900001111' };

  await openPage(page, `${kelmora}/kelmora-home`);
  await tap(page, '脑卒中风险筛查表');
  await page.getByPlaceholder('请输入您的工号').fill('1001');
  await page.getByRole('button', { name: '确定' }).click();
  await expect(form).toBeVisible();
  // Entering the staff number has already opened the form, while begin starts from the home.
  await toHome();
  await begin('脑卒中风险筛查表', first);
  await agree();
  await address.fill('河西村3组12号');
  await toHome();

  // No facts are given, so this second questionnaire belongs to 王桂兰 as well. Two drafts now hang
  // on one resident.
  await begin('高血压随访表');
  await agree();
  await type(page, '其他不适', '头晕');
  await toHome();

  // A colleague has the phone for a while.
  await logOut(page);
  await page.getByRole('button', { name: '其他方式登录' }).click();
  await logInByPhone(page, people.doctor);
  // Opening a page has to wait until the login is gone, or it would happen before the new account
  // is in.
  await expect(page.locator('app-login-root-page')).toHaveCount(0);
  await openPage(page, `${kelmora}/kelmora-home`);
  await tap(page, '脑卒中风险筛查表');
  // The other account is asked for a staff number of its own, although the phone already knows
  // 1001.
  await page.getByPlaceholder('请输入您的工号').fill('1002');
  await page.getByRole('button', { name: '确定' }).click();
  await expect(form).toBeVisible();
  await toHome();
  await expect(topPage(page)).toContainText('丁国平');
  // The same questionnaire is begun for another resident under the other account. This draft must
  // not replace the one with 河西村3组12号.
  await begin('脑卒中风险筛查表', { 姓名: '李秀珍', 身份证: '330102195203040048', 手机号: '13900002222' });
  await agree();
  await address.fill('东街5号');
  await toHome();
  await logOut(page);
  await page.getByRole('button', { name: '其他方式登录' }).click();
  await logInByPhone(page, people.assistant);
  await expect(page.locator('app-login-root-page')).toHaveCount(0);

  await openPage(page, `${kelmora}/kelmora-home`);
  // The first account gets its own staff member back without typing the number again.
  await expect(topPage(page)).toContainText('方敏');
  // The name changes while the identity number stays, so the app asks whether it is a correction.
  // After the yes, the draft kept for 王桂兰 must open under 王桂英.
  await begin('脑卒中风险筛查表', { 姓名: '王桂英' });
  await page.getByRole('button', { name: '是，改姓名' }).click();
  await agree();
  await expect(topPage(page).getByRole('textbox', { name: '姓名' })).toHaveValue('王桂英');
  await expect(address).toHaveValue('河西村3组12号');
  await toHome();

  // Now the number changes and the name stays. The other draft has not been opened since the name
  // was corrected, so it has to follow both changes to show 头晕 again.
  await begin('高血压随访表', { 身份证: '330102194912310044' });
  await page.getByRole('button', { name: '更正王桂英的信息' }).click();
  await agree();
  await expect(topPage(page).getByRole('textbox', { name: '其他不适' })).toHaveValue('头晕');
});

test('somebody who fears an infection checks it', async ({ page, openAs }) => {
  await openAs('patient');
  await openPage(page, 'common-questionnaire/novel-coronavirus/novel-coronavirus-home');
  await tap(page, '发热自诊');
  await type(page, /体温/, '38.2');
  await choose(page, /哪些症状/, '咳嗽');
  await choose(page, /哪些症状/, '以上都没有');
  // 以上都没有 excludes the symptoms, so choosing it removes 咳嗽 and a single tick is left.
  await expect(topPage(page).getByRole('checkbox', { checked: true })).toHaveCount(1);
  await choose(page, /病例报告/, '否');
  await choose(page, /确诊患者/, '是');
  await tap(page, '提交');
  // 是 for the contact also requires the time and place, which are still missing.
  await expect(page.getByText('请仔细并完整填写所有问卷')).toBeVisible();
  await type(page, /时间和地点/, '昨天，在家里');
  // This is 38.2 with the point forgotten. The form is complete now, so it is the value itself
  // that must be rejected.
  await type(page, /体温/, '382');
  await tap(page, '提交');
  await expect(page.getByText('请检查体温')).toBeVisible();
  await type(page, /体温/, '38.2');
  await tap(page, '提交');
  await expect(shownPage(page, 'novel-coronavirus-result-page').getByText(/发热门诊/)).toBeVisible();
  await tap(page, '回到首页');
  await expect(shownPage(page, 'novel-coronavirus-home-page')).toBeVisible();
});

/** Moves a finger over the pad, by parts of its width and height. */
async function sign(pad: Locator, points: [x: number, y: number][]) {
  // The box is measured in the visible part of the page, as are the coordinates of a touch.
  // Scrolling after the measurement would make the strokes miss the pad.
  await pad.scrollIntoViewIfNeeded();
  const { x, y, width, height } = (await pad.boundingBox())!;
  // The first point puts the finger down and the others move it. With a pad 300 wide, a point at
  // 0.4 lies 120 from its left edge.
  for (const [index, [right, down]] of points.entries()) {
    const touches = [{ identifier: 0, clientX: x + right * width, clientY: y + down * height }];
    await pad.dispatchEvent(index ? 'touchmove' : 'touchstart', {
      touches,
      changedTouches: touches,
      targetTouches: touches,
    });
  }
}

test('a domestic worker registers, signs two documents and fills in what the level asks', async ({ page, openAs }) => {
  await openAs('patient');
  const documents = watchRequests(page, 'e/upload/uploadFile');
  const declared = watchRequests(page, 'o/questionnaire/updateHealthDeclarationContent');
  const register = shownPage(page, 'register-page');

  await openPage(page, `${household}/household-management-home`);
  await tap(page, '心理健康状况评估');
  await type(page, '姓名', '李芳');
  await type(page, '身份证号', '330102198203040048');
  await type(page, '手机号', '13900002222');
  await tap(page, '点击获取验证码');
  await expect(register.getByText('后重新发送')).toBeVisible();
  await type(page, '验证码', '246810');
  await tap(page, '医院');
  await tap(page, '临川市中心医院');
  await tap(page, '健康资质体检');
  await page.getByRole('button', { name: '二级健康资质体检养老照护' }).click();
  await tap(page, '继续');

  const epidemic = shownPage(page, 'epidemic-history-page');
  // The phone number and the kind of document come from the registration and are not asked for
  // again.
  await expect(epidemic.getByRole('spinbutton', { name: '联系手机' })).toHaveValue('13900002222');
  await expect(epidemic.getByRole('radio', { name: '居民身份证' })).toBeChecked();
  await choose(page, /离开过本市/, '否');
  await choose(page, /哪些情况/, '以上都没有');
  await tap(page, '提交');

  await tap(page, '进入知情同意书');
  const consent = shownPage(page, 'health-announcement-create-page');
  await consent.getByRole('checkbox', { name: /正处于妊娠期/ }).click();
  await consent.getByRole('checkbox', { name: /未处于妊娠期/ }).click();
  // The two statements contradict each other, so the second tick has to remove the first.
  await expect(consent.getByRole('checkbox', { checked: true })).toHaveCount(1);
  await sign(consent.locator('canvas'), [
    [0.1, 0.5],
    [0.4, 0.2],
    [0.6, 0.8],
    [0.9, 0.4],
  ]);
  // The text must be read before the submission leaves the page. It is compared with the uploaded
  // document later.
  const read = await consent.locator('article').innerText();
  await tap(page, '提交');

  await tap(page, '进入健康申明书');
  const declaration = shownPage(page, 'step-three-create-page');
  const since = declaration.locator('.disease', { hasText: '糖尿病' }).getByRole('textbox');
  await since.fill('2018-01');
  // Entering a date ticks the disease by itself, so this click removes the tick and the date goes
  // with it. The next date ticks it again, which is why entry 25 is declared below without another
  // click.
  await declaration.getByRole('checkbox', { name: '糖尿病' }).click();
  await expect(since).toHaveValue('');
  await since.fill('2019年5月12日');
  await declaration.getByRole('checkbox', { name: '高血压' }).click();
  await declaration.getByRole('checkbox', { name: '疾病名称' }).click();
  const disease = declaration.getByRole('textbox', { name: /疾病名称/ });
  await disease.fill('慢性阻塞性肺疾病伴急性加重，甲状腺结节（左叶，三级）');
  // The signed picture shows as much of them as the fields do.
  expect(await disease.evaluate((field) => field.scrollHeight - field.clientHeight)).toBe(0);
  expect(await since.evaluate((field) => field.scrollWidth - field.clientWidth)).toBe(0);
  await sign(declaration.locator('canvas'), [
    [0.2, 0.2],
    [0.8, 0.8],
  ]);
  await tap(page, '提交');

  const list = shownPage(page, 'household-management-list-page');
  await expect(list).toBeVisible();
  // The uploads arrive in the order of signing, the consent first and the declaration second. Each
  // is an image in SVG, percent-encoded into text.
  const [agreed, stated] = documents.map(({ data }) => decodeURIComponent(String(data)));
  // The document is parsed in the browser because Node has no DOMParser. Spaces are dropped, since
  // the layout of the page and the markup break lines differently.
  const text = await page.evaluate(
    (svg) => new DOMParser().parseFromString(svg, 'image/svg+xml').documentElement.textContent!.replace(/\s/g, ''),
    agreed,
  );
  // 重签 belongs to the signature pad on the page and is not part of the document, so it is taken
  // out before comparing.
  expect(text).toBe(read.replace(/重签|\s/g, ''));
  // A drawing on a canvas is not part of the markup, so the signature has to be embedded as a
  // picture. The same goes for typed text: the date must be written into the value attribute, and
  // the long disease name into an element of its own.
  expect(agreed).toContain('src="data:image/png;base64,');
  expect(stated).toContain('value="2019年5月12日"');
  expect(stated).toContain('甲状腺结节（左叶，三级）</div>');
  expect(declared[0]['healthDeclarationContent']).toEqual([
    { historyId: 21, checkResult: '', diagnosisDate: '' },
    { historyId: 25, checkResult: '', diagnosisDate: '2019年5月12日' },
    { historyId: 51, checkResult: '', diagnosisDate: '' },
  ]);

  await tap(page, '睡眠情况问卷');
  await type(page, /几个小时/, '7');
  await choose(page, /入睡困难/, '从不');
  await tap(page, '提交');
  await expect(list.getByText(/您已全部完成/)).toBeVisible();
  await tap(page, '退出');
  // Leaving has to clear the registration, as the next worker may use the same phone.
  await expect(register.getByRole('textbox', { name: '姓名' })).toHaveValue('');
});

test('a domestic worker of a lower level is sent on to the hospital', async ({ page, openAs, platform }) => {
  await openAs('patient');
  const applicant = {
    name: '李芳',
    idCode: '330102198203040048',
    phoneNo: 13900002222,
    hospitalName: '临川市中心医院',
  };
  // Registering through the server skips the forms. Its answer holds the id that the app needs in
  // its storage to go on as this worker.
  const { data } = await platform('POST', 'o/questionnaire/updateUserInfo', applicant);
  await page.evaluate(
    (stored) => {
      for (const [name, value] of Object.entries(stored)) {
        // Storage takes only strings, so each value is wrapped in an object and turned into JSON
        // under a prefixed key.
        localStorage.setItem(`zelkorin_client-${name}`, JSON.stringify({ value }));
      }
    },
    {
      authorInfoId: (data as { authorInfoId: number }).authorInfoId,
      hmRegisterData: { ...applicant, healthQualificationLevel: 3 },
    },
  );
  // The registration is opened first so that it lies beneath the next page. The stored level 3
  // makes the difference to the test above, where the second level went on to the list of
  // questionnaires.
  await openPage(page, `${household}/register`);
  await openPage(page, `${household}/step-three-home`);
  await tap(page, '进入健康申明书');
  await tap(page, '提交');
  const notice = page.getByText('请在 临川市中心医院 继续线下体检');
  await expect(notice).toBeVisible();
  await expect(shownPage(page, 'step-three-home-page')).toBeVisible();
  // A tap outside must not dismiss the notice. Its button has to be there still for the next step.
  await page.mouse.click(10, 10);
  await page.getByRole('button', { name: '确定' }).click();
  await expect(shownPage(page, 'register-page').getByRole('textbox', { name: '姓名' })).toHaveValue('');
});

test('a worker and a household look up a certificate', async ({ page, openAs }) => {
  await openAs('patient');
  const worker = samplePeople.find(({ name }) => name === '吴秀兰')!;
  await openPage(page, 'common-questionnaire/inquire-questionnaire/inquire-questionnaire-home');
  await tap(page, '雇主家庭');
  await type(page, '姓名', worker.name);
  // The name is right and the number is not, so the search must find nothing.
  await type(page, '身份证号', '330102196110080000');
  await tap(page, '查询报告');
  await expect(page.getByText('未查询到健康资质证书，请检查后重试')).toBeVisible();
  await type(page, '身份证号', identityNumber(worker));
  await tap(page, '查询报告');
  const document = shownPage(page, 'pdf-page');
  await expect(document.locator('iframe')).toHaveAttribute('src', /health-certificate\.pdf$/);
  await tap(page, '下载');
  await page.getByPlaceholder('请输入邮箱地址').fill('wu@example.com');
  await page.getByRole('button', { name: '提交' }).click();
  await expect(page.getByText(/30分钟内即可收到邮件/)).toBeVisible();
  await page.getByRole('button', { name: '确定' }).click();
  // The first step back leaves the document and the second one the search form.
  await tap(page, '返回');
  await tap(page, '返回');

  await tap(page, '从业人员');
  await type(page, '姓名', worker.name);
  await type(page, '身份证号', identityNumber(worker));
  // A worker has to confirm a phone number by a code, which the household above was not asked for.
  await type(page, '手机号', '13900003333');
  await tap(page, '点击获取验证码');
  await expect(page.getByText('发送成功')).toBeVisible();
  await type(page, '验证码', '246810');
  await tap(page, '查询报告');
  await tap(page, /健康体检报告.*江州市第一人民医院/);
  await expect(shownPage(page, 'report-detail-page').getByText('血红蛋白')).toBeVisible();
  await tap(page, '返回');
  await tap(page, '健康资质证书');
  await expectOpened(page, 'common-questionnaire/inquire-questionnaire/pdf', { reportId: 9001 });
});

test('who needs large text on a small phone sees the whole code that is typed', async ({ page, openAs }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await openAs('patient');
  await openPage(page, `${household}/register`);
  // Enlarging the root font enlarges the sizes that are given in rem, as a user's setting for
  // large text would.
  await page.evaluate(() => document.documentElement.style.setProperty('font-size', '130%'));
  await type(page, '手机号', '13800001001');
  await tap(page, '点击获取验证码');
  await expect(topPage(page).getByText(/后重新发送/)).toBeVisible();
  await type(page, '验证码', '246810');
  const field = topPage(page).getByRole('textbox', { name: '验证码' });
  // A positive difference would mean that part of the code is cut off within the field.
  expect(await field.evaluate((input) => input.scrollWidth - input.clientWidth)).toBeLessThanOrEqual(0);
});
