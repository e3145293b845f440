/*
 * Plays conversations on the chat page with staged server replies and compares the texts on the
 * screen, the requests sent and the pages opened. Each test starts with openChat, puts a question
 * with ask or a tap, and then awaits said, which lets time pass before it reads the conversation.
 * Time has to be moved by hand because setTimeout is faked for every test.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { RequestFailure } from '@core/http/server-reply';
import { type Scene, readText, setStage } from '@core/testing/stage';
import { NewestAtBottomDirective } from '@shared/lists/newest-at-bottom.directive';
import { Subject, throwError } from 'rxjs';
import { PelkinBotHomePage } from './pelkin-bot-home.page';

const ANSWER = 'pelkin/getAnswer';
const DETAIL = 'pelkin/read/detail';
/**
 * Repeats the wording of a constant that the page does not export, so both must change together.
 */
const sorry = '很抱歉，Pelkin机器人还不知道怎么回答这个问题';

/**
 * Opens the page for one scene. Without a pelkinType the query is empty and the bot for everybody
 * greets; with 'qa' it is the transplant bot.
 */
function openChat({ pelkinType, ...scene }: Scene & { pelkinType?: string } = {}) {
  // The page warns on the console about each question that fails, which several scenes here
  // provoke.
  vi.spyOn(console, 'warn').mockReturnValue();
  // The page reads its query from the route's snapshot alone, so this much of a route is enough.
  const snapshot = { queryParamMap: convertToParamMap(pelkinType ? { pelkinType } : {}) };
  const providers = [{ provide: ActivatedRoute, useValue: { snapshot } }];
  // It follows the heights on the screen, of which there are none here.
  TestBed.overrideComponent(PelkinBotHomePage, { remove: { imports: [NewestAtBottomDirective] } });
  const stage = setStage(PelkinBotHomePage, { ...scene, providers });
  return {
    stage,
    ask(question: string) {
      stage.page.content = question;
      stage.page.recieveInput();
    },
    /** The conversation, a text for each question or answer after the greeting. */
    async said(): Promise<string[]> {
      // A failed question gets its card only after 800 ms; a shorter wait would still find the
      // loading card. The async form also lets pending promises settle.
      await vi.advanceTimersByTimeAsync(800);
      stage.fixture.detectChanges();
      const entries = stage.element.querySelectorAll('.message, matched-card');
      // The greeting accounts for the first two matches.
      return [...entries].map(readText).slice(2);
    },
  };
}

// Faking setTimeout alone leaves promises and Date as they are.
beforeEach(() => vi.useFakeTimers({ toFake: ['setTimeout'] }));
afterEach(() => vi.useRealTimers());

/**
 * Status 0 is how Angular reports a request that got no response. The page then asks to try again,
 * whereas a refusal such as httpCode 500 gets the sorry card.
 */
const lost = new RequestFailure({}, new HttpErrorResponse({ status: 0 }));
const msg = (show_msg: string) => ({ type: 'msg', show_msg });
const drug = { type: 'drug', show_id: 7, show_msg: '他克莫司胶囊', show_field_id: '71,72' };
/**
 * The content of such a section may be JSON with a list of labelled texts or plain words. Below,
 * section 2 is unpacked to 升高 and 留意, and section 3 is shown as it stands.
 */
const labelled = (id: number, content: string) => ({ id, fieldEngName: 'anomalyDescription', content });

// Each row holds a title, the reply to the question, the reply with the sections, and then the
// texts expected after the question itself.
describe('an answer', () => {
  it.each<[string, unknown, unknown, ...string[]]>([
    ['in words', { map: '', list: [{ type: 'qa', list: [msg('一'), msg('二')] }, msg('三')] }, null, '一二', '三'],
    [
      'with an offer at its end',
      { map: '', list: [msg('一')], quanKeFlag: true },
      null,
      '一',
      '身体不适？您是否需要 智慧自诊 智能导诊',
    ],
    ['with a card that the chat does not know', { map: '', list: [{ type: 'video' }, msg('二')] }, null, '二'],
    ['that says nothing', { map: '', list: null }, null, sorry],
    ['without data', undefined, null, sorry],
    ['that was refused', throwError(() => new RequestFailure({ httpCode: 500 })), null, sorry],
    ['that never came', throwError(() => lost), null, '没有收到回答，请再问一次。如有危险请拨打120'],
    [
      'to a question that had no network',
      throwError(() => Object.assign(new RequestFailure({}, lost.cause), { isUnsent: true })),
      null,
      '没有网络，问题没有发出。如有危险请拨打120',
    ],
    ['about something without a page', { map: { type: 'gossip', show_id: 1 }, list: [msg('一')] }, null, sorry],
    [
      'about a drug',
      { map: drug, list: [msg('一')] },
      { detail: [{ id: 71, fieldName: '用法', content: '<p>口服</p><script>alert(1)</script>' }] },
      '猜您想看他克莫司胶囊 查看更多 用法: 口服',
      '一',
    ],
    ['about a drug without sections', { map: drug }, null, '猜您想看他克莫司胶囊 查看更多'],
    [
      'about an index',
      { map: { ...drug, type: 'index', show_msg: '肌酐' } },
      {
        detail: [
          { id: 1, fieldName: '意义', content: '肾功能' },
          labelled(2, JSON.stringify([{ typeName: '升高', content: '<b>留意</b>' }])),
          labelled(3, '没有分类'),
        ],
      },
      '猜您想看肌酐 查看更多 肾功能升高 留意没有分类',
    ],
    [
      'about a crisis, which it brings whole',
      { map: { type: 'clinical_crisis', show_id: 1, show_name: '危象', show_content: '立即就医' } },
      null,
      '猜您想看危象 查看更多 立即就医',
    ],
  ])('%s', async (_title, answer, detail, ...shown) => {
    const { stage, ask, said } = openChat({ replies: { [ANSWER]: answer, [DETAIL]: detail } });
    ask('问题');
    expect(await said()).toEqual(['问题', ...shown]);
    // Failures must free the field as well, or no second question could be asked.
    expect(stage.page.disabled).toBe(false);
  });
});

it('answers each question in its own place, also when a later one is answered first', async () => {
  const replies: Record<string, Subject<object>> = { 甲: new Subject(), 乙: new Subject() };
  const detail = new Subject<object>();
  const { stage, ask, said } = openChat({
    replies: { [ANSWER]: (params: { q: string }) => replies[params.q], [DETAIL]: detail },
  });
  ask('甲');
  // The first question is still open, so this one is turned down with a toast and its text stays
  // in the field.
  ask('乙');
  expect(stage.told).toEqual(['不要急呦~等等Pelkin']);
  expect(stage.page.content).toBe('乙');

  // The drug is known, and its sections are still on their way.
  replies['甲'].next({ map: drug, list: [] });
  // Lets the first answer arrive. It frees the field although its sections are still missing, so
  // the waiting 乙 can be sent next.
  await said();
  stage.page.recieveInput();
  replies['乙'].next({ map: '', list: [msg('二')] });
  // The empty text is the loading card of 甲, which keeps its place while 乙 is answered below it.
  expect(await said()).toEqual(['甲', '', '乙', '二']);
  // An empty list of sections still completes the card; only a failed request would leave it
  // loading.
  detail.next({ detail: [] });
  expect(await said()).toEqual(['甲', '猜您想看他克莫司胶囊 查看更多', '乙', '二']);
  expect(stage.sent(DETAIL)).toEqual([{ id: 7, fieldIds: '71,72', type: 'drug' }]);

  // Sending 乙 has cleared the field, so there is nothing to ask and the count of requests stays at
  // two.
  stage.page.recieveInput();
  expect(stage.told.at(-1)).toBe('您输入的内容为空');
  expect(stage.sent(ANSWER)).toHaveLength(2);
});

it('leaves in the field what has found no answer, also when an example is tapped then', async () => {
  const { stage, ask, said } = openChat({ replies: { [ANSWER]: throwError(() => lost) } });
  ask('胸口疼');
  await said();
  expect(stage.page.content).toBe('胸口疼');
  // An example brings its own text, so asking it does not clear the field, and its failure does
  // not overwrite what was typed.
  void stage.tap('肌酐上升怎么办？');
  await said();
  expect(stage.page.content).toBe('胸口疼');
  expect(stage.sent(ANSWER)).toHaveLength(2);
});

it('asks at once what another page wants asked', async () => {
  // The type given by the other page goes out with the question. No answer is staged, hence the
  // sorry card.
  const { stage, said } = openChat({ params: { defaultInput: '他克莫司', defaultType: 'drug' } });
  expect(await said()).toEqual(['他克莫司', sorry]);
  expect(stage.sent(ANSWER)).toEqual([{ q: '他克莫司', type: 'drug' }]);
});

it('offers topics to those who ask about a transplant, and questions for every topic', async () => {
  const { stage, said } = openChat({ pelkinType: 'qa' });
  expect(stage.text).toMatch(/^肾移植Pelkin/);
  const topics = ['手术与配型', '生活与饮食', '费用与法规', '性与生育', '感染与排斥', '术后合并症', '药物与其他'];
  // Topics are answered from the samples without a request, so they can all be tapped in a row.
  for (const topic of topics) void stage.tap(topic);
  // Each entry names its topic in the heading and ends with the question mark of its last sample.
  expect(await said()).toEqual(topics.map((topic) => expect.stringMatching(`${topic}.*？$`)));

  void stage.tap('什么是原位肾移植');
  await said();
  // The tap names only the beginning, but the whole sample is sent. Its type comes from the bot,
  // as a sample has none of its own.
  expect(stage.sent(ANSWER)).toEqual([{ q: '什么是原位肾移植，需吻合哪些血管？', type: 'qa' }]);
});

it('opens everything that can be tapped', async () => {
  // Type, id and name are the same word, so the taps and the expected addresses below can be
  // matched by it.
  const entry = (type: string, more: object = {}) => ({ type, show_id: type, show_name: type, ...more });
  const entries = [
    entry('drug', { show_msg: 'drug' }),
    entry('clinical_crisis'),
    entry('clinical_pathway', { show_file: 'a.pdf' }),
    entry('symptom'),
  ];
  const list = [
    { type: 'symptom', list: entries },
    { type: 'clinical_crisis', list: entries.slice(0, 3) },
  ];
  const { stage, ask, said } = openChat({ replies: { [ANSWER]: { map: '', list, quanKeFlag: true } } });
  ask('问题');
  // The texts are the question, the group of four, the group of three and the offer. Only the
  // group of four has 查看更多.
  expect((await said()).map((text) => text.includes('查看更多'))).toEqual([false, true, false, false]);
  for (const words of [...entries.map(({ type }) => type), '查看更多', '智慧自诊', '智能导诊', '免责申明'])
    void stage.tap(words);

  // The order is that of the taps. An entry with a file opens in the frame page, and 查看更多 hands
  // over all four entries with the question.
  expect(stage.opened).toEqual([
    ['pelkin-bot/drug-info/drug', { info: entries[0] }],
    ['pelkin-bot/pelkin-crisis-info/clinical_crisis', { info: entries[1] }],
    [
      'pelkin-bot/iframe',
      { title: 'clinical_pathway', contentUrl: expect.stringMatching('/i/clinical_pathway/allFiles/a.pdf$') },
    ],
    ['pelkin-bot/pelkin-detail/symptom', { info: entries[3] }],
    ['pelkin-bot/pelkin-list', { info: { name: 'showBig', type: 'symptom', q: '问题', data: entries } }],
    ['question-answer/question-answer-home', { closePage: 'pelkin-bot/pelkin-bot-home', content: '问题' }],
    ['question-answer-three/question-answer-three-home'],
    ['pelkin-bot/illustration'],
  ]);
});
