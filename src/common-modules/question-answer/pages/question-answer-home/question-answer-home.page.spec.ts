/*
 * Runs single steps of the self-diagnosis, each as a page with its own number and navigation
 * parameters. `openStep` enters the page with default replies that a test can override, and the
 * tests compare what was sent, opened and returned to. What one step hands to the next is checked
 * as parameters; the next page itself is not built.
 */
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { type Scene, setStage } from '@core/testing/stage';
import { QuestionAnswerHomePage } from './question-answer-home.page';

const SESSION = 'getSessionResultId';
const NEXT = 'queQuestion/nextQueQuestion';
const TIP = 'queQuestion/getTipSymptomDescAnon';

const text = { qid: 1, name: '哪里不舒服？', layout_type: '3', hide: '0' };
const choice = { qid: 2, name: '多久了？', layout_type: '1', hide: '0', options: [{ name: '一天' }, { name: '一周' }] };
/**
 * Must neither hold up the submission nor appear among the answers.
 */
const hidden = { ...choice, qid: 3, name: '不问的', hide: '1' };

async function openStep(pageSequence: number, scene: Scene) {
  vi.spyOn(console, 'warn').mockReturnValue();
  // The page reads its number once, from the snapshot, as a text like in a real route.
  const snapshot = { paramMap: convertToParamMap({ pageSequence: `${pageSequence}` }) };
  // The scene's replies come last, so they replace the defaults under the same key.
  const replies = { [SESSION]: { id: 's1' }, [NEXT]: { result: [text, choice, hidden] }, ...scene.replies };
  const providers = [{ provide: ActivatedRoute, useValue: { snapshot } }];
  const stage = setStage(QuestionAnswerHomePage, { ...scene, replies, providers });
  await stage.enter();
  return stage;
}

it('begins a dialogue, hands its answers to a page of their own, and opens that once', async () => {
  const closePage = 'pelkin-bot/pelkin-bot-home';
  // Without a `sessionResultId` in the parameters the page counts as the first and fetches one.
  // `content` fills the text question in advance.
  const stage = await openStep(0, { params: { closePage, content: '头晕' } });
  expect(stage.sent(NEXT)).toEqual([{ queList: [], sessionResultId: 's1', type: 0 }]);

  await stage.tap('提交');
  expect(stage.told).toEqual(['请完整输入内容']);
  // The text question is already answered by `content`, and the hidden one is not asked, which
  // leaves the choice as the one card that is marked.
  expect([...stage.element.querySelectorAll('.incomplete')].map((card) => card.textContent)).toEqual([
    expect.stringContaining('多久了？'),
  ]);

  await stage.tap('一周');
  // Not awaited, so that the tap below comes while the first push may still be under way.
  void stage.page.submit();
  await stage.tap('提交');
  const queList = [
    { answer: '头晕', qid: 1 },
    { answer: '一周', qid: 2 },
  ];
  const submitData = { queList, sessionResultId: 's1', type: 0 };
  // `firstPage` is true here for the next step, which shows the tip because of it.
  const next = { submitData, firstPage: true, backPage: undefined, closePage, sessionResultId: 's1' };
  expect(stage.opened).toEqual([['question-answer/question-answer-home/1', next]]);

  // The way back finds the answers, and nothing is asked again.
  await stage.enter();
  expect(stage.sent(NEXT)).toHaveLength(1);
  await stage.tap('关闭');
  expect(stage.returnedTo).toEqual([closePage]);
});

// The tip belongs to the step right after the first page; later steps get `firstPage: false` and
// do not ask for it.
it.each([
  [1, true, 1],
  [2, false, 0],
])('step %s shows what the server has understood: %s', async (sequence, firstPage, tips) => {
  const submitData = { queList: [{ answer: '头晕', qid: 1 }], sessionResultId: 's1', type: 0 };
  const params = { submitData, firstPage, sessionResultId: 's1', backPage: 'question-answer-welcome' };
  // The tip is text with markup: the coloured `font` has to survive the rendering, and the
  // `onerror` attribute must not reach the page.
  const result = '<font color="red">头晕</font><img src="x" onerror="alert(1)">';
  const stage = await openStep(sequence, { params, replies: { [TIP]: { result } } });
  // The id came with the parameters, so no second session is begun.
  expect(stage.sent(SESSION)).toEqual([]);
  expect(stage.sent(NEXT)).toEqual([submitData]);
  expect(stage.sent(TIP)).toEqual(Array(tips).fill({ sessionResultId: 's1', symptomDesc: '头晕' }));
  expect(stage.element.querySelectorAll('font[color=red]')).toHaveLength(tips);
  expect(stage.element.querySelector('[onerror]')).toBeNull();
  await stage.tap('关闭');
  expect(stage.returnedTo).toEqual(['question-answer/question-answer-welcome']);
});

it('ends with the diseases, and leads on from them and back here', async () => {
  // The scores cover the cases of `scoreText`: "12.345%" is cut to 12.3%, "7" gains a decimal, and
  // "1.45" becomes 14.5, then 15, and so 1.5%.
  const disease = (name: string, score: string, level: number) => ({ name, score, level, tavimo_disease_id: name });
  const result_list = [disease('失眠', '12.345%', 2), disease('高血压', '7', 4), disease('贫血', '1.45', 1)];
  const params = { submitData: { queList: [], sessionResultId: 's1', type: 0 }, sessionResultId: 's1' };
  // Codes come as numbers, too.
  const result = [{ qid: 9, layout_type: 4, hide: 0, result_list }];
  const stage = await openStep(3, { params, replies: { [NEXT]: { result } } });
  expect(stage.text).toMatch(/^我们推断.*12\.3%失眠7\.0%高血压1\.5%贫血/);
  expect(stage.text).not.toContain('提交');

  const highRisk = stage.element.querySelector('ion-checkbox')!;
  // Does by hand what the checkbox does when it is used: the property changes first, then the
  // event tells of it.
  Object.assign(highRisk, { checked: true }).dispatchEvent(new CustomEvent('ionChange'));
  expect(stage.text).not.toContain('失眠');
  await stage.tap('了解高血压');
  await stage.tap('治疗方案');
  await stage.tap('检查方案');
  const info = { show_id: '高血压', show_msg: '高血压', type: 'disease' };
  // All three diseases are handed on, though only the one with level 4 shows at that moment.
  const plan = { data: result_list, backPage: undefined, closePage: undefined };
  expect(stage.opened).toEqual([
    ['pelkin-bot/pelkin-detail/高血压', { info, backUrl: 'question-answer/question-answer-home/3' }],
    ['question-answer/question-answer-treatment', plan],
    ['question-answer/question-answer-inspection', plan],
  ]);
});

it('says why there are no questions', async () => {
  // The empty `params` matter: they make this a page that has begun, so it does ask.
  const refused = await openStep(0, { params: {}, replies: { [NEXT]: { result: [], msg: '题库维护中' } } });
  expect(refused.told).toEqual(['题库维护中']);
  await refused.tap('提交');
  // No list was kept, so `submit` stops at its first check. An empty list would have passed it and
  // opened the next step.
  expect(refused.opened).toEqual([]);
});

it('goes on where every question is hidden', async () => {
  // Here a list is there, but nothing in it is shown: no answer is missing, and the next step
  // opens with an empty `queList`.
  const stage = await openStep(0, { params: {}, replies: { [NEXT]: { result: [hidden] } } });
  await stage.tap('提交');
  expect(stage.opened).toMatchObject([['question-answer/question-answer-home/1', { submitData: { queList: [] } }]]);
});

it('asks nothing when nobody has begun', async () => {
  // No `params` at all, as when the address is opened directly: neither entering nor submitting
  // does anything.
  const stage = await openStep(0, {});
  await stage.tap('提交');
  expect([stage.requests, stage.opened]).toEqual([[], []]);
});
