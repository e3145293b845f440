/*
 * Follows one questionnaire through two browsers at once, the doctor's and the patient's, both on
 * the same platform. The doctor writes it with tags and two questions and sends it from a
 * conversation; the patient is notified, answers and sends it back; the doctor is notified in turn
 * and reads it. Each half waits for what the other has caused, so the steps depend on their order.
 */
import { expect, openPage, shownPage, test, watchRequests } from './app';

test('a doctor writes a questionnaire and sends it, the patient fills it in, and the doctor reads it', async ({
  page: doctor,
  openAs,
  openBeside,
}) => {
  await openAs('doctor');
  const patient = await openBeside('patient');
  // Opened first so that it lies beneath the library, and going back from there leads to the
  // conversation the questionnaire is sent in.
  await openPage(doctor, 'group/question-detail', { conversationId: 31, viewerRole: 'doctor' });
  await openPage(doctor, 'group/question-b');
  const library = shownPage(doctor, 'question-b-page');
  const editor = shownPage(doctor, 'question-b-create-page');

  await library.getByRole('button', { name: '新建' }).click();
  await editor.getByRole('textbox', { name: '标题' }).fill('睡眠情况');
  await editor.getByRole('button', { name: '标签' }).click();
  const tags = shownPage(doctor, 'select-question-tag-page');
  await tags.getByRole('button', { name: '复查' }).click();
  await tags.getByRole('textbox').fill('夜间');
  // While a new tag is being typed there are two buttons of this name, and the last one keeps the
  // tag. Once the tag is listed only the page's own is left, so the next click needs no last().
  await tags.getByRole('button', { name: '保存' }).last().click();
  await expect(tags.getByRole('button', { name: '删除夜间' })).toBeVisible();
  await tags.getByRole('button', { name: '保存' }).click();

  await editor.getByRole('textbox', { name: '第1题' }).fill('昨晚睡了几个小时？');
  await editor.getByRole('button', { name: '添加问题' }).click();
  await editor.getByRole('textbox', { name: '第2题' }).fill('有没有起夜？');
  // Each question has its own set of types; last() means the second question, and the first is
  // left without a type on purpose.
  await editor.getByRole('radio', { name: '单选' }).last().click();
  await editor.getByRole('button', { name: '新增选项' }).click();
  await editor.getByRole('textbox', { name: '选项1' }).fill('没有');
  await editor.getByRole('textbox', { name: '选项2' }).fill('两次以上');
  // Refused because of the first question's missing type. What was entered must survive, as it is
  // saved below without being typed again.
  await editor.getByRole('button', { name: '保存' }).last().click();
  await expect(doctor.getByText('请填写或选择第1题的的内容和题目的类型')).toBeVisible();
  await editor.getByRole('radio', { name: '填空' }).first().click();
  // Puts the question about the night first, which is the order the doctor finds when reading the
  // answers.
  await editor.getByRole('button', { name: '上移第2题' }).click();
  await editor.getByRole('button', { name: '保存' }).last().click();
  await expect(library.getByRole('button', { name: '睡眠情况 复查 夜间' })).toBeVisible();
  await library.getByRole('button', { name: '返回' }).click();

  const conversation = shownPage(doctor, 'question-detail-page');
  await conversation.getByRole('button', { name: '更多功能' }).click();
  await doctor.getByRole('button', { name: '随访问卷' }).click();
  const choices = shownPage(doctor, 'question-b-send-page');
  await choices.getByRole('searchbox').fill('睡眠');
  await expect(choices.getByRole('listitem')).toHaveCount(1);
  await choices.getByRole('button', { name: '发送睡眠情况' }).click();
  await expect(conversation.getByText('已发送【睡眠情况】问卷')).toBeInViewport();

  // Watched from before the empty attempt, so the single request counted at the end proves that
  // the attempt sent nothing.
  const answers = watchRequests(patient, 'g/fuQuestionnaire/updateQuestionnaireHistory');
  // The notice appears on the page the patient already has open, without a reload.
  await patient.getByRole('button', { name: '林若溪医生给您发送了问卷' }).click();
  await shownPage(patient, 'question-detail-page').getByText('请填写【睡眠情况】问卷').click();
  const questionnaire = shownPage(patient, 'questionnaire-detail-page');
  await questionnaire.getByRole('button', { name: '发送' }).last().click();
  await expect(patient.getByText('请填写问卷', { exact: true })).toBeVisible();
  await questionnaire.getByRole('radio', { name: '两次以上' }).click();
  await questionnaire.getByRole('textbox', { name: '昨晚睡了几个小时？' }).fill('五个小时');
  await questionnaire.getByRole('button', { name: '发送' }).last().click();
  await expect(shownPage(patient, 'question-detail-page').getByText('我已更新了【睡眠情况】问卷')).toBeInViewport();
  expect(answers).toHaveLength(1);

  await doctor.getByRole('button', { name: '周建国填写了问卷' }).click();
  await conversation.getByText('我已更新了【睡眠情况】问卷').click();
  const read = shownPage(doctor, 'questionnaire-detail-page');
  // One expression checks the order of the questions and which answer stands under which.
  await expect(read.locator('ion-content')).toHaveText(/有没有起夜？\s*两次以上\s*昨晚睡了几个小时？\s*五个小时/);
  // For the doctor the same page is for reading only.
  await expect(read.getByRole('button', { name: '发送' })).toHaveCount(0);
});
