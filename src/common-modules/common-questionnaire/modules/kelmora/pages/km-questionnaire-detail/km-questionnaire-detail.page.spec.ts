/*
 * Tests whose answers the questionnaire page shows and what stays on the phone after them. Answers
 * come from three places, told apart by their text: the server, a draft under kmQuestionaireDetail
 * and the last sent set under kmQuestionaireDetailCeshi. The tests open the page through one
 * helper, which sets up the replies, and move the fake timers forward by hand.
 */
import { TestBed } from '@angular/core/testing';
import { BaseLocalStorage } from '@core/state/local-storage';
import { OwnStorage } from '@core/state/own-storage';
import { setStage } from '@core/testing/stage';
import { QuestionnaireDrafts } from '../../../../questionnaire/questionnaire-draft';
import { KmQuestionnaireDetailPage } from './km-questionnaire-detail.page';

const contentPath = 'questionnaire/getQuestionnaireContentByTemplateId';
const sendPath = 'questionnaire/updateHmQuestionnaireHistory';

const contentWith = (textAnswer?: string) => ({
  summaryList: [{ summaryId: 1, summaryName: '基本信息' }],
  questionList: [
    {
      questionId: 7,
      questionType: '3',
      questionContent: '证件号码',
      summaryId: 1,
      isShow: '1',
      isRequired: '1',
      relationQuestionJson: '{"baseInfoColumn":"idCode"}',
      textAnswer,
    },
  ],
});

describe('the questionnaire about a resident', () => {
  let ls: BaseLocalStorage;

  beforeEach(() => {
    // Promises are not faked, so awaits go on by themselves while timers wait to be advanced.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'] });
    localStorage.clear();
    ls = TestBed.inject(BaseLocalStorage);
    // A test bed whose injector has been used cannot be configured again, so it is reset before a
    // stage is set.
    TestBed.resetTestingModule();
    ls.setItem('userInfoHomeData', { idCode: '甲' });
  });
  afterEach(() => vi.useRealTimers());

  async function open(replies: Record<string, unknown> = {}) {
    const params = { templateId: 101, templateName: '筛查' };
    const stage = setStage(KmQuestionnaireDetailPage, {
      params,
      user: { userId: 1 },
      replies: { [contentPath]: contentWith('新'), ...replies },
    });
    await vi.advanceTimersByTimeAsync(0);
    const answer = () => stage.page.questionnaire.questionnaire?.questionList[0].textAnswer;
    const save = async () => {
      // Awaiting save here could hang, as the timers it may wait for move on the next line.
      void stage.page.save();
      await vi.advanceTimersByTimeAsync(1500);
    };
    return { stage, answer, save };
  }

  // The page is opened for template 101 and resident 甲. 旧 means that the draft was taken, 新 that
  // the server's content was: '101' matches 101, a draft without any owner is taken, and one whose
  // idCode is null is not.
  it.each([
    ['this resident', { templateId: 101, idCode: '甲' }, '旧'],
    ['this resident, by ids as texts', { templateId: '101', idCode: '甲' }, '旧'],
    ['an earlier version of the app', {}, '旧'],
    ['another resident', { templateId: 101, idCode: '乙' }, '新'],
    ['nobody in particular', { templateId: 101, idCode: null }, '新'],
    ['another questionnaire', { templateId: 102, idCode: '甲' }, '新'],
  ])('goes on with the answers of %s: %o', async (_, owner, expected) => {
    ls.setItem('kmQuestionaireDetail', { ...owner, ...contentWith('旧') });
    expect((await open()).answer()).toBe(expected);
  });

  it('keeps what was typed until it is sent, and then nothing of the resident', async () => {
    const refusal = { code: -1, msg: '该居民本月已筛查' };
    // The reply is a function, so it looks at refusal.code on each send, and setting that to 0
    // later turns the refusal into a success.
    const { stage, save } = await open({ [sendPath]: () => (refusal.code ? refusal : { code: 0 }) });
    const [question] = stage.page.questionnaire.questionnaire!.questionList;
    const owner = { templateId: 101, idCode: '甲' };
    const draft = () =>
      TestBed.inject(QuestionnaireDrafts).read('kmQuestionaireDetail', owner)?.questionList?.[0].textAnswer;

    question.textAnswer = '';
    await save();
    expect([stage.told.splice(0), stage.sent(sendPath)]).toEqual([['请完整填写'], []]);

    question.textAnswer = '330102';
    stage.page.questionnaire.changed();
    stage.fixture.destroy();
    expect(draft()).toBe('330102');
    TestBed.resetTestingModule();

    const again = await open({ [sendPath]: () => (refusal.code ? refusal : { code: 0 }) });
    await again.save();
    expect([again.stage.told.splice(0), draft(), again.stage.returnedTo]).toEqual([['该居民本月已筛查'], '330102', []]);

    refusal.code = 0;
    await again.save();
    expect(again.stage.told).toEqual(['提交成功']);
    expect(again.stage.returnedTo).toEqual(['common-questionnaire/kelmora/kelmora-home']);
    again.stage.fixture.destroy();
    // Destroying the first page left a draft behind; after a successful send it must not.
    expect([draft(), TestBed.inject(OwnStorage).getItem('userInfoHomeData')]).toEqual([undefined, null]);
    // The tester's set is left out, as it keeps the answers on purpose.
    const kept = Object.entries(localStorage).filter(([name]) => !name.includes('kmQuestionaireDetailCeshi'));
    expect(String(kept)).not.toContain('330102');
  });

  it('brings back what was sent last after ten taps on the title, for the same questionnaire alone', async () => {
    const { stage, answer } = await open();
    const tapTitle = (count: number) => Array.from({ length: count }, () => stage.page.caidan());
    tapTitle(9);
    await stage.enter();
    // Nine taps, a new entry and one more make ten, yet nothing is told, because entering sets the
    // count back to 0. The ten that follow count from 2 to 11 and answer once, at 10.
    tapTitle(1);
    expect(stage.told).toEqual([]);
    tapTitle(10);
    expect(stage.told.splice(0)).toEqual(['没有小彩蛋数据']);

    // 102 goes first: after 101 the sheet would already hold 上次, and a set that was not taken
    // could no longer show as 新.
    for (const [templateId, expected] of [
      [102, '新'],
      [101, '上次'],
    ] as const) {
      ls.setItem('kmQuestionaireDetailCeshi', { templateId, ...contentWith('上次') });
      stage.page.ionViewWillEnter();
      tapTitle(10);
      expect(answer()).toBe(expected);
    }
  });
});
