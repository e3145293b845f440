/*
 * Plays text-and-picture inquiries between patients and doctors, with separate browser pages where
 * several people take part. The first flow goes through a paid question, the answer, a
 * questionnaire and a free follow-up; the second compares what the patient and another user may
 * see; the third asks on behalf of a relative. What the screens send is checked too, through
 * arrays that watchRequests fills while the pages work. Steps within a flow build on the data of
 * the earlier ones, so their order matters.
 */
import type { Page } from '@playwright/test';
import { readFileSync } from 'node:fs';
import { chooseIn, expect, openPage, setPhone, shownPage, test, watchRequests } from './app';
import { answer, conversation } from './conversation';
import { ask } from './start-as';

const form = (page: Page) => shownPage(page, 'text-image-inquiry-create-page');
const inquiry = (page: Page) => shownPage(page, 'text-image-inquiry-detail-page');

/** Opens the user's latest inquiry that is answered. */
async function openInquiry(page: Page): Promise<number> {
  // Relies on the list coming newest first and takes its first entry. Called before an answer
  // exists, it fails at the destructuring of an empty list.
  const { data } = await ask(page, 'POST', 'h/consultation/list', { pageNum: 1, pageSize: 10, state: 1 });
  const [{ conversationId }] = (data as { list: { conversationId: number }[] }).list;
  await openPage(page, 'text-image-inquiry/text-image-inquiry-detail/1', { conversationId });
  return conversationId;
}

test('a patient asks a doctor for a fee, reads the answer, and asks again for free', async ({
  page,
  openAs,
  openBeside,
}) => {
  // Watching starts before anything is sent; the array keeps growing, and later steps read it
  // again.
  const orders = watchRequests(page, 'h/orderMain/createQuestionOrderMain');
  await openAs('patient');
  const doctor = await openBeside('doctor');
  await page.getByRole('button', { name: '在线问诊' }).click();
  await page.getByRole('button', { name: '向林若溪图文问诊' }).click();
  await shownPage(page, 'doctor-home-page').getByRole('button', { name: '立即问诊' }).click();

  await test.step('what was written outlives a cancelled payment', async () => {
    const send = form(page).getByRole('button', { name: '￥30 向TA问诊' });
    // Blanks alone do not count as an entry, so the tap below is refused before an order goes out.
    await form(page).getByLabel('主要症状').fill('  ');
    await send.click();
    await expect(page.getByText('请至少填写一个基本信息')).toBeVisible();
    await form(page).getByLabel('主要症状').fill(' 小便有泡沫 ');
    await form(page).getByLabel('问诊目的').fill('要不要去医院？');
    const picture = readFileSync('src/assets/imgs/default-diagram.png').toString('base64');
    await setPhone(page, { picture: `data:image/png;base64,${picture}` });
    await form(page).getByRole('button', { name: '添加图片' }).click();
    await page.getByRole('button', { name: '拍照' }).click();
    // Also on a small phone, a tap on the picture must not meet the mark that removes it.
    await page.setViewportSize({ width: 320, height: 568 });
    // A trial click checks visibility and what would receive the pointer, but does not press. It
    // fails if the remove mark covers the middle of the picture.
    await form(page).getByRole('button', { name: '查看图片' }).click({ trial: true });

    const payment = page.locator('payment-select-page');
    await send.click();
    await payment.getByRole('button', { name: '取消' }).click();
    await expect(page.getByText('支付失败')).toBeVisible();
    // Nothing is filled in again here: the second order can equal the first only if the form kept
    // its text and picture.
    await send.click();
    await payment.getByRole('button', { name: '确认支付' }).click();
    await expect(page.getByText('问题提交成功')).toBeVisible();
    await expect(shownPage(page, 'text-image-inquiry-home-page')).toBeVisible();
    const questionImages = expect.stringContaining('uploads');
    // The three fields are trimmed and joined with *#*. The untouched middle one leaves two
    // separators in a row: symptom, nothing, purpose. Matching an array also checks its length, so
    // the blank attempt sent no order and the two later taps sent one each.
    const order = { money: 30, questionContent: '小便有泡沫*#**#*要不要去医院？', questionImages };
    expect(orders).toMatchObject([order, order]);
  });

  await test.step('the doctor answers, and sends a questionnaire', async () => {
    await doctor.getByRole('button', { name: '周建国在“林若溪医生的图文问诊室”向您提问' }).click();
    // The pattern has the purpose right after the symptom, so the field left empty must not show
    // up as a bare heading.
    await expect(conversation(doctor)).toContainText(/主要症状\s*小便有泡沫\s*会诊目的\s*要不要去医院？/);
    await expect(conversation(doctor).getByRole('button', { name: '查看图片' })).toBeVisible();
    await answer(doctor, '先查尿蛋白。');
    await conversation(doctor).getByRole('button', { name: '更多功能' }).click();
    await doctor.getByRole('button', { name: '随访问卷' }).click();
    await shownPage(doctor, 'question-b-send-page').getByRole('button', { name: '发送门诊前的准备' }).click();
    await expect(conversation(doctor).getByText('已发送【门诊前的准备】问卷')).toBeVisible();
  });

  await test.step('the patient reads the answer, fills in the questionnaire, and asks again', async () => {
    await openInquiry(page);
    await expect(inquiry(page)).toContainText('先查尿蛋白。');
    await expect(inquiry(page)).not.toContainText('设置');
    await inquiry(page).getByText('请填写【门诊前的准备】问卷').click();
    const questionnaire = shownPage(page, 'questionnaire-detail-page');
    await questionnaire.getByRole('radio', { name: '带齐了' }).click();
    await questionnaire.getByRole('button', { name: '发送' }).last().click();
    await expect(inquiry(page).getByText('我已更新了【门诊前的准备】问卷')).toBeInViewport();

    await inquiry(page).getByRole('button', { name: '追问 剩余追问次数(2)次' }).click();
    await form(page).getByLabel('发病经过').fill('尿蛋白 2+');
    await form(page).getByRole('button', { name: '追问' }).click();
    // The form has to be gone before the last order is read, or the array might still end with the
    // paid one.
    await expect(form(page)).toHaveCount(0);
    expect(orders.at(-1)).toMatchObject({ money: 0, questionContent: '*#*尿蛋白 2+*#*' });
    // Without pictures the property is left out of the order altogether, not sent empty.
    expect(orders.at(-1)).not.toHaveProperty('questionImages');
    await expect(conversation(doctor)).toBeVisible();
    // Both questions carry the same label by now, so one has to be picked; the check below shows
    // that the first is the new one.
    await doctor.getByRole('button', { name: '周建国在“林若溪医生的图文问诊室”向您提问' }).first().click();
    // For a moment, both conversations are on the screen.
    await expect(conversation(doctor).last()).toContainText('尿蛋白 2+');
  });
});

test('others read an inquiry without its pictures, and ask at their own price', async ({
  page,
  openAs,
  openBeside,
}) => {
  await openAs('patient');
  const order = {
    expertCircleId: 521,
    money: 0,
    questionContent: '胸闷*#*两天*#*',
    questionImages: 'a.png',
    orderFrom: 'app',
  };
  await ask(page, 'PUT', 'h/orderMain/createQuestionOrderMain', order);
  const doctor = await openBeside('cardiologist');
  await openPage(doctor, 'group/question-list', { viewerRole: 'doctor' });
  // The stored text is 胸闷*#*两天*#*; the list joins the filled parts with a comma and drops the
  // empty third.
  await shownPage(doctor, 'question-list-page').getByText('胸闷，两天').click();
  await answer(doctor, '做个心电图。');
  // Has to follow the answer, because openInquiry asks for answered inquiries.
  const conversationId = await openInquiry(page);
  await expect(inquiry(page).getByRole('button', { name: '查看图片' })).toBeVisible();
  // Exact, since the follow-up button can also carry the number of free questions left, as in the
  // test above, and here it must not.
  await expect(inquiry(page).getByRole('button', { name: '追问', exact: true })).toBeVisible();

  const other = await openBeside('assistant');
  await openPage(other, 'text-image-inquiry/text-image-inquiry-detail/1', { conversationId, hideBackBtn: true });
  await expect(inquiry(other)).toContainText('做个心电图。');
  await expect(inquiry(other)).toContainText('由于涉及患者隐私，患者提问图片屏蔽');
  await expect(inquiry(other)).not.toContainText('周建国');
  await expect(inquiry(other).getByText('设置隐私')).toBeVisible();
  await inquiry(other).getByRole('button', { name: '返回首页' }).click();
  await expect(shownPage(other, 'text-image-inquiry-home-page')).toBeVisible();
});

test('a patient adds somebody, and asks for that person', async ({ page, openAs }) => {
  const list = shownPage(page, 'relation-account-list-page');
  const person = shownPage(page, 'relation-account-create-page');
  const added = watchRequests(page, 'g/consultation/addRelationAccount');
  await openAs('patient');
  await openPage(page, 'text-image-inquiry/relation-account-list', { circleId: 521 });
  await list.getByText('新增').click();
  await person.getByLabel('姓名').fill('周小雨');
  await person.getByLabel('身份证号码').fill('330102201506010023');
  await person.getByLabel('手机号码').fill('13800000000');
  await chooseIn(person, '性别', '女');
  await person.getByRole('button', { name: '保存' }).click();
  await expect(page.getByText('请完整填写所有数据')).toBeVisible();
  await chooseIn(person, '与患者关系', '子女');
  await person.getByRole('button', { name: '保存' }).click();
  await list.getByRole('button', { name: '周小雨' }).click();
  // The age is matched as a number of any length because it grows with the day of the run.
  await expect(form(page).getByLabel('主要症状')).toHaveValue(/^患者：亲友，女，\d+岁。$/);
  await form(page).getByRole('button', { name: '提交问诊' }).click();
  // The line filled in for the person does not count as a symptom: the form is refused although
  // the field is not empty.
  await expect(page.getByText('请至少填写一个基本信息')).toBeVisible();
  // One request in all, so the save without a relation sent nothing. 女 goes out as gender 2.
  expect(added).toMatchObject([{ name: '周小雨', gender: '2', relationValue: '子女' }]);
});
