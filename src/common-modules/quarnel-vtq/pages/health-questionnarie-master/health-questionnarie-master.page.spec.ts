/*
 * Pins down which answers a questionnaire opens with, and what becomes of them when the user
 * submits, leaves or is interrupted. Each test opens the first section on a stage with canned
 * server replies and a scripted choice for leaving, then compares messages, requests, navigation
 * and the stored draft. Drafts lie in local storage, which outlasts the stage, so a test starts
 * with a cleared one and may then open a second stage on what the first has left.
 */
import { TestBed } from '@angular/core/testing';
import { ActivatedRoute, convertToParamMap } from '@angular/router';
import { Refusal } from '@core/http/server-reply';
import { Session } from '@core/login/session';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { BaseLocalStorage } from '@core/state/local-storage';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { HealthQuestionnarieMasterPage } from './health-questionnarie-master.page';

const text = (questionId: number) => ({ questionId, optionType: 3, questionName: `${questionId}` });
const CONTENT = 'questionnaire/getQuestionnaireContent';
const LAST = 'questionnaire/getLastQuestionnaireHistoryContent';
const SUBMIT = 'questionnaire/updateQuestionnaireHistory';

/**
 * Only question 1 has an answer, so a draft expected in this shape also shows that the unanswered
 * question 2 is left out.
 */
const answers = (textAnswer: string) => [{ questionId: 1, textAnswer }];

interface Opening {
  draft?: object[];
  params?: object;
  replies?: Record<string, unknown>;
  /** What the user answers when asked how to leave. */
  choice?: 'keep' | 'drop';
}

/** Opens the first section for user 7, who has sent "上次" before. */
async function open(opening: Opening) {
  localStorage.clear();
  return openAgain(opening);
}

async function openAgain({ draft, params, replies, choice }: Opening) {
  // A new injector forgets what services hold in memory, much as a restart of the app would, while
  // local storage stays.
  TestBed.resetTestingModule();
  // Drafts are kept by user id. An empty array is truthy, so it is stored as a draft, unlike a
  // missing one.
  if (draft) localStorage.setItem('zelkorin_client-hq_data', JSON.stringify({ value: { 7: draft } }));
  const stage = setStage(HealthQuestionnarieMasterPage, {
    user: { userId: 7 },
    params,
    replies: {
      [CONTENT]: [{ name: '习惯', questions: [text(1), text(2)] }],
      [LAST]: { answerList: answers('上次') },
      [SUBMIT]: { code: 0 },
      ...replies,
    },
    providers: [
      { provide: ActivatedRoute, useValue: { snapshot: { paramMap: convertToParamMap({ pageSequence: '0' }) } } },
      { provide: ActionSheetUtils, useValue: { choose: async () => choice } },
    ],
  });
  await stage.enter();
  return stage;
}
const draftNow = () => TestBed.inject(BaseLocalStorage).getItem('hq_data');
const firstAnswer = ({ page }: Awaited<ReturnType<typeof open>>) =>
  page.questionList.value![0].questions![0].answerContent;

it('begins with the draft, also with an empty one, and otherwise with what was sent last', async () => {
  expect(firstAnswer(await open({}))).toBe('上次');
  expect(firstAnswer(await open({ draft: answers('草稿') }))).toBe('草稿');
  // The empty draft still counts as one, so "上次" is not filled in.
  expect(firstAnswer(await open({ draft: [] }))).toBeUndefined();
  const anew = await open({ replies: { [LAST]: throwError(() => new Refusal({})) } });
  expect([firstAnswer(anew), anew.told]).toEqual([undefined, ['上次的答案加载失败']]);
});

it('drops the draft once the server has taken the answers, and not before', async () => {
  const refusing = { [SUBMIT]: { code: -1, msg: '请稍后再试' } };
  const refused = await open({ draft: answers('草稿'), replies: refusing });
  await refused.page.submit();
  expect(refused.told).toEqual(['请稍后再试']);
  expect(refused.opened).toEqual([]);
  expect(draftNow()).toEqual({ 7: answers('草稿') });

  const taken = await open({ draft: answers('草稿'), params: { backPage: 'quarnel-vtq/examination' } });
  await taken.page.submit();
  // The answers travel as a JSON string inside the body, with no more than id and text.
  expect(taken.sent(SUBMIT)).toEqual([{ content: JSON.stringify(answers('草稿')) }]);
  expect(taken.opened).toEqual([
    ['quarnel-vtq/hq-result-list', { canEdit: true, backPage: 'quarnel-vtq/examination' }],
  ]);
  expect(draftNow()).toBeNull();
});

it('leaves for where it was begun, and keeps an older draft unless told to replace it', async () => {
  const dropped = await open({ draft: answers('草稿'), choice: 'drop' });
  // This change is to be lost: after "drop", storage holds "草稿", neither "新的" nor nothing.
  dropped.page.questionList.value![0].questions![0].answerContent = '新的';
  await dropped.page.exit();
  expect(dropped.returnedTo).toEqual(['quarnel-vtq/quarnel-vtq-home']);
  expect(draftNow()).toEqual({ 7: answers('草稿') });

  const kept = await open({ choice: 'keep', params: { backPage: 'quarnel-vtq/health-record' } });
  await kept.page.exit();
  expect(kept.returnedTo).toEqual(['quarnel-vtq/health-record']);
  // Nothing was edited, so what is kept is the text filled in from the last sending.
  expect(draftNow()).toEqual({ 7: answers('上次') });
});

it('comes back to answers that were neither saved nor sent, until the user wants them no more', async () => {
  const first = await open({ draft: answers('草稿') });
  first.page.questionList.value![0].questions![0].answerContent = '新的';
  // Setting the field in code fires no event, so the typing has to be announced by hand.
  first.element.querySelector('ion-content')!.dispatchEvent(new Event('input'));
  document.dispatchEvent(new Event('visibilitychange'));

  // Storage is not cleared here, so "新的" can come back ahead of the older "草稿". Dropping it
  // uncovers "草稿" for the opening after.
  const again = await openAgain({ choice: 'drop' });
  expect(firstAnswer(again)).toBe('新的');
  await again.page.exit();
  expect(firstAnswer(await openAgain({}))).toBe('草稿');
});

it('keeps no empty draft of questions that have not come', async () => {
  // The content request fails, so even "keep" has nothing to store, and leaving must still work.
  const stage = await open({ choice: 'keep', replies: { [CONTENT]: throwError(() => new Refusal({})) } });
  await stage.page.exit();
  expect(stage.returnedTo).toHaveLength(1);
  expect(draftNow()).toBeNull();
});

it('closes when another person of the family is in', async () => {
  const stage = await open({});
  TestBed.inject(Session).changeOwner();
  await stage.enter();
  expect(stage.returnedTo).toEqual(['quarnel-vtq/quarnel-vtq-home']);
});
