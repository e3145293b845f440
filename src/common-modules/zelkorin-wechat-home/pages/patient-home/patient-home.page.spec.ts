/*
 * Taps the tiles of the WeChat home once for each role and expects the same ten pages in the same
 * order every time.
 */
import { UserRoleType } from '@core/login/user-detail-info';
import { ownRecordOf, showHome } from '@shared/home/testing/show-home';
import { ZelkorinWechatPatientHomePage } from './patient-home.page';

// Patients too get the whole record here, health-record, where the professional home would open
// the light one for them.
it.each(Object.values(UserRoleType))('The tiles of the WeChat home, for the role "%s"', async (roleType) => {
  const home = showHome(ZelkorinWechatPatientHomePage, { user: { userId: 7, roleType }, providers: [] });
  expect(await home.tapAll()).toEqual([
    ['智慧Pelkin', 'pelkin-bot'],
    ['药物查询', 'pelkin-bot/pelkin-drug-check'],
    ['指标查询', 'pelkin-bot/pelkin-index-check'],
    ['健康档案', 'health-record', ownRecordOf(7)],
    ['报告解读', 'report-analyser'],
    ['智慧自诊', 'question-answer'],
    ['智能导诊', 'question-answer-three/question-answer-three-home'],
    ['新冠筛查 new', 'common-questionnaire/novel-coronavirus/novel-coronavirus-home'],
    ['健康资讯', 'information'],
    ['交流圈', 'social'],
  ]);
});
