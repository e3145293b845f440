/*
 * Checks what stands in a questionnaire that is left without sending and opened again: the draft
 * or the answer on the server.
 */
import { TestBed } from '@angular/core/testing';
import { setStage } from '@core/testing/stage';
import { QuestionnaireDetailPage } from './questionnaire-detail.page';

// Each row gives the server's answer and the one found on return. An empty answer lets the draft
// win, "六个小时" does not.
it.each([
  ['keeps what the patient has begun to write', '', '五个小时'],
  ['shows the answer that the doctor has, not a change that was not sent', '六个小时', '六个小时'],
])('%s', async (_title, textAnswer, found) => {
  const stage = setStage(QuestionnaireDetailPage, {
    params: { questionnaireHistoryId: 7 },
    replies: {
      'fuQuestionnaire/getQuestionnaireByHistoryId': () => [{ questionId: 1, type: '3', textAnswer }],
    },
  });
  await stage.settle();
  // Changes the loaded question itself; no call stores the draft.
  stage.page.questions.value![0]!.textAnswer = '五个小时';
  stage.fixture.destroy();
  const again = TestBed.createComponent(QuestionnaireDetailPage);
  again.detectChanges();
  await again.whenStable();
  expect(again.componentInstance.questions.value).toMatchObject([{ textAnswer: found }]);
});
