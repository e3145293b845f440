/*
 * Opens the editor page with given parameters and server replies, saves, and looks at the requests
 * sent and the messages shown. Together the cases cover a template that was not loaded, a second
 * try after a failure halfway, and the check of the questions before sending.
 */
import { RequestFailure } from '@core/http/server-reply';
import { type Scene, setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import type { QuestionnaireQuestion } from '../../questionnaire';
import { QuestionBCreatePage } from './question-b-create.page';

const path = (operation: string) => `fuQuestionnaire/${operation}`;
const template = { id: 83, name: '门诊前的准备', templateType: 2 };
const question = { questionContent: '睡得好吗？', type: '3' };

async function editor(params: object | undefined, replies: Scene['replies']) {
  vi.spyOn(console, 'warn').mockReturnValue();
  const stage = setStage(QuestionBCreatePage, { params, replies });
  await stage.enter();
  const save = async () => {
    // Has to come before `save`, whose wait of 2000 ms would otherwise be started on the real
    // clock.
    vi.useFakeTimers();
    // Not awaited: the promise cannot settle until the clock is moved on in the next step.
    void stage.page.save();
    await vi.advanceTimersByTimeAsync(2000);
    vi.useRealTimers();
    await stage.settle();
  };
  return { stage, save };
}

it('never saves a template whose questions have not come', async () => {
  const { stage, save } = await editor({ params: template }, {});
  await save();
  // No reply is set for the questions, so the page has no content to save and stops with the
  // message.
  expect([stage.sent(path('updateQuestionnaire')), stage.told]).toEqual([[], ['未获取到对应的问卷']]);
});

it('makes no second template when the cloud has refused the first', async () => {
  const { stage, save } = await editor(undefined, {
    [path('updateQuestionnaire')]: { templateId: 901 },
    [path('updateQuestionnaireByPersonal')]: throwError(() => new RequestFailure({ httpCode: 500 })),
  });
  // A new template starts with one blank question. It needs a text and a type here, or the check
  // would stop the save before any request.
  Object.assign(stage.page.content.value!.items[0]!, question);
  stage.page.saveToYunku = true;
  await save();
  await save();
  // The first try has no id yet. The second carries the 901 that the first reply brought, although
  // the step after it failed.
  expect(stage.sent(path('updateQuestionnaire'))).toMatchObject([{ templateId: undefined }, { templateId: 901 }]);
  expect(stage.closedWith).toEqual([]);
});

it.each<[string, QuestionnaireQuestion, string?]>([
  ['no text', { questionContent: '', type: '3' }, '请填写或选择第2题的的内容和题目的类型'],
  ['no type', { questionContent: '睡得好吗？' }, '请填写或选择第2题的的内容和题目的类型'],
  ['no options', { questionContent: '睡得好吗？', type: 1 }, '请完整输入第2题的选项内容'],
  [
    'an empty option',
    { ...question, type: '2', options: [{ optionContent: '好' }, { optionContent: '' }] },
    '请完整输入第2题的选项内容',
  ],
  ['one option', { ...question, type: '1', options: [{ optionContent: '好' }] }],
  ['a free text', question],
])('tells what is missing in a question with %s', async (_title, second, missing) => {
  // The first question is complete and the second varies, so a message has to name number 2.
  const { stage, save } = await editor(
    { params: template },
    {
      [path('findQuestionnaireByTemplateId')]: { questionnaireList: [{ ...question }, second] },
      [path('updateQuestionnaire')]: { templateId: 83 },
    },
  );
  await save();
  expect(stage.told).toEqual([missing ?? '保存成功']);
  // Anything missing must stop the request itself, not merely show a message.
  expect(stage.sent(path('updateQuestionnaire'))).toHaveLength(missing ? 0 : 1);
});
