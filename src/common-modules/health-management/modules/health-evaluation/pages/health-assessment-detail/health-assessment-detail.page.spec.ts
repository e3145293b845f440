/*
 * Checks that the detail page gives a score to a report that has come of an assessment, and to no
 * other.
 */
import { setStage } from '@core/testing/stage';
import { HealthAssessmentDetailPage } from './health-assessment-detail.page';

// The first reply has no `assessmentResult`, `age` or `BMI`; in the second, `BMI` alone is enough.
it.each([
  ['暂无评测报告', { baseAssessment: { assessmentId: 1 }, plans: [] }],
  ['65分', { BMI: '22.5' }],
])('reads %s', async (text, report) => {
  const stage = setStage(HealthAssessmentDetailPage, { replies: { 'hmUserAssessment/getAssessmentResult': report } });
  await stage.enter();
  expect(stage.text).toContain(text);
});
