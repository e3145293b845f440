/*
 * Runs the exam page through two assessments against prepared replies: one where the user is
 * unknown, one where the page is destroyed before the user's data arrives.
 */
import { setStage } from '@core/testing/stage';
import { Subject, of } from 'rxjs';
import { NutritionalAssessmentExamPage } from './nutritional-assessment-exam.page';

it('shows the verdict also where nobody knows whose it is, and to nobody once the user has left', async () => {
  const late = new Subject<object>();
  // Taken in order: the first assessment gets null at once, the second waits until the test emits.
  const users = [of(null), late];
  const stage = setStage(NutritionalAssessmentExamPage, {
    replies: {
      'nutritionalAssessment/getQuestionArrayAnon': () => [{ questionType: 3, content: '60' }],
      'nutritionalAssessment/getQuestionAnswerScoreAnon': { result: '营养状况良好' },
      'userCommon/getCurrentUserInfo': () => users.shift(),
    },
  });
  await stage.enter();
  await stage.tap('立即评估');
  const resultInfo = { result: '营养状况良好', name: '', faceUrl: '' };
  expect(stage.opened).toEqual([['nutritional-assessment/nutritional-assessment-result', { resultInfo }]]);

  await stage.enter();
  await stage.tap('立即评估');
  stage.fixture.destroy();
  late.next({ name: '周建国' });
  // Lets pending promises settle first, or a late push would go unnoticed.
  await new Promise((resolve) => setTimeout(resolve));
  expect(stage.opened).toHaveLength(1);
});
