/*
 * Plays whole triage dialogues against the page with a scripted server. `begin` builds the stage,
 * queues the entries that the step request is to give one by one, and enters the page, which sends
 * the first request. The tests then type or tap, and compare the recorded requests, toasts and
 * opened pages. Since each request takes the next entry from the queue, the entries have to stand
 * in the order in which the page asks.
 */
import { RequestFailure } from '@core/http/server-reply';
import { type Scene, setStage } from '@core/testing/stage';
import { OrgId, orgInfoState } from '@core/state/org-info';
import { StateService } from '@core/state/state.service';
import { TestBed } from '@angular/core/testing';
import { NewestAtBottomDirective } from '@shared/lists/newest-at-bottom.directive';
import { Subject, throwError } from 'rxjs';
import type { TriageItem } from '../../question-answer-three.server';
import { QuestionAnswerThreeHomePage } from './question-answer-three-home.page';

const SESSION = 'getSessionResultId';
const STEP = 'queQuestion/previewGuidance';

const options = (...names: string[]) => names.map((name) => ({ name }));
const text = (qid: number): TriageItem => ({ layout_type: '3', qid });
const single: TriageItem = { layout_type: '1', qid: 2, name: '持续多久了？', options: options('一天', '一周') };
const multiple: TriageItem = {
  layout_type: '2',
  qid: 3,
  name: '还有什么？',
  options: options('咳嗽', '发热', '都没有'),
};

/** The server's entries follow one another as given. */
async function begin(entries: unknown[], replies: Scene['replies'] = { [SESSION]: { id: 's1' } }) {
  // Silences `console.warn` for the run; nothing here checks what it is called with.
  vi.spyOn(console, 'warn').mockReturnValue();
  const next = () => {
    const entry = entries.shift();
    // A Subject goes out as it is, so a test decides when the reply comes or fails. Other entries
    // are cloned, because the constants above serve several tests and a tick on a shared option
    // would carry over.
    return entry instanceof Subject ? entry : { result: structuredClone(entry) };
  };
  // Replies that already hold a step keep it. The default object is made anew for each call, so
  // this assignment does not leak into the next test.
  replies[STEP] ??= next;
  // It follows the heights on the screen, of which there are none here.
  TestBed.overrideComponent(QuestionAnswerThreeHomePage, { remove: { imports: [NewestAtBottomDirective] } });
  const stage = setStage(QuestionAnswerThreeHomePage, { replies });
  await stage.enter();
  const write = async (words: string) => {
    // Sets the field's value directly; only the sending goes through the button.
    stage.page.content = words;
    await stage.tap('发送');
  };
  return { stage, write };
}

it('sends every answer with its question, and texts with the kind of the choice before them', async () => {
  // Six entries for six requests: the opening one, which has no answer, and one after each of the
  // five answers.
  const { stage, write } = await begin([text(1), text(7), single, text(8), multiple, { layout_type: '4' }]);
  await write('头晕');
  await write('三天了');
  await stage.tap('一周');
  await write('走路时');
  await stage.tap('发热');
  await stage.tap('咳嗽');
  await stage.tap('确定');
  const sessionResultId = 's1';
  // The text for question 8 still goes out as type "1": `take` resets the type only after a text
  // answer, and the answer before it was a choice. The options of question 3 arrive in the order
  // of the list, "咳嗽,发热", though 发热 was tapped first.
  expect(stage.sent(STEP)).toEqual([
    { type: 0, sessionResultId },
    { type: 0, sessionResultId, qid: 1, answer: '头晕' },
    { type: 0, sessionResultId, qid: 7, answer: '三天了' },
    { type: '1', sessionResultId, qid: 2, answer: '一周' },
    { type: '1', sessionResultId, qid: 8, answer: '走路时' },
    { type: '2', sessionResultId, qid: 3, answer: '咳嗽,发热' },
  ]);
  expect(stage.text).not.toContain('确定');
  // The field was locked when the answer to question 8 was taken, and neither a choice nor a
  // result unlocks it.
  expect(stage.page.disabled).toBe(true);
});

it('excludes "都没有" and the other options from each other', async () => {
  const { stage } = await begin([multiple]);
  const ticked = () => [...stage.element.querySelectorAll('[aria-pressed=true]')].map((tag) => tag.textContent!.trim());
  // With nothing ticked, the button gives a hint and sends nothing.
  await stage.tap('确定');
  expect(stage.told).toEqual(['请选择选项']);
  // The rows build on each other: each tap starts from the ticks that the row before has left.
  for (const [option, expected] of [
    ['咳嗽', ['咳嗽']],
    ['发热', ['咳嗽', '发热']],
    ['都没有', ['都没有']],
    ['咳嗽', ['咳嗽']],
    ['咳嗽', []],
  ] as const) {
    await stage.tap(option);
    expect(ticked()).toEqual(expected);
  }
  // The one request is the opening one; ticking alone sends nothing.
  expect(stage.sent(STEP)).toHaveLength(1);
});

it('takes one answer to a question, and sends it again when nothing has come back', async () => {
  const reply = new Subject<object>();
  // The opening request gets the text question, the answer gets the open Subject, and the retry
  // gets the choice.
  const { stage, write } = await begin([text(1), reply, multiple]);
  await write(' ');
  expect(stage.told).toEqual(['请输入上述问题的内容']);
  await write('头晕');
  await write('头晕');
  // The opening request and one answer. The second tap finds `nextItem` still loading and is
  // dropped.
  expect(stage.sent(STEP)).toHaveLength(2);
  reply.error(new RequestFailure());
  await stage.settle();
  await stage.tap('点击重试');
  // The retry repeats the same body, because the answer is cleared from `submitData` only once a
  // reply is taken.
  expect(stage.sent(STEP)[2]).toEqual(stage.sent(STEP)[1]);
  // The bubble is added by `send`, which the retry does not pass through.
  expect(stage.element.querySelectorAll('.mine')).toHaveLength(1);
  expect(stage.text).toContain('还有什么？');
});

it('keeps what is typed while an answer is on its way, for the next question', async () => {
  const reply = new Subject<object>();
  const { stage, write } = await begin([text(1), reply, { layout_type: '4' }]);
  await write('头痛');
  // Not sent, as the first answer is still under way, but the words stay in the field.
  await write('还发烧');
  // Taking question 7 replaces the `qid` and leaves `content` alone, so the waiting words go out
  // as its answer.
  reply.next({ result: text(7) });
  await stage.settle();
  await stage.tap('发送');
  expect(stage.sent(STEP).slice(1)).toMatchObject([
    { qid: 1, answer: '头痛' },
    { qid: 7, answer: '还发烧' },
  ]);
});

it.each<[string, string, unknown, string]>([
  ['a session that was refused', SESSION, { msg: '系统繁忙' }, '系统繁忙'],
  ['a step without an entry', STEP, {}, '数据获取失败'],
  ['no answer', STEP, throwError(() => new RequestFailure()), '数据获取失败'],
])('tells of %s, and begins at the next try', async (_title, path, reply, told) => {
  // The step is given here, so `begin` does not fall back on its queue, which is empty.
  const replies: Record<string, unknown> = { [SESSION]: { id: 's1' }, [STEP]: { result: text(1) } };
  const stands = replies[path];
  replies[path] = reply;
  const { stage } = await begin([], replies);
  expect(stage.told).toEqual([told]);
  // Put back into the same object that the stage was given, for the retry to find.
  replies[path] = stands;
  await stage.tap('点击重试');
  expect(stage.text).toContain('请在下方输入栏输入您的症状');
});

// The last row stands for the organisations that `resultSelected` does not name: they get the
// toast.
it.each([
  [OrgId.Civoran, [['internet-hospital/registration-home']], []],
  [OrgId.Oxbrel, [], []],
  [OrgId.Corlith, [], ['敬请期待']],
])('leads from a department to what organisation %s has', async (orgId, opened, told) => {
  // Codes come as numbers, too.
  const result = { layout_type: 4, display_msg: '请就诊', result_list: [{ departmentName: '神经内科' }] };
  const { stage } = await begin([result]);
  // Set after the page has been entered, which is early enough: `resultSelected` reads the state
  // at the tap.
  TestBed.inject(StateService).updateState(orgInfoState.stateName, { orgId });
  await stage.tap('神经内科');
  // Compared together, so that a row also fails if a page opens where a toast is due, or the other
  // way round.
  expect([stage.opened, stage.told]).toEqual([opened, told]);
});
