/*
 * Runs the calendar page on a run that is long over and checks its opening day and its requests.
 */
import { setStage } from '@core/testing/stage';
import { HealthUserAllPlanPage } from './health-user-all-plan.page';

it('asks for the day of a run that is tapped, and begins with its last where the run is over', async () => {
  const params = { userPlanId: 7, state: 3, cycle: 30, planStratTime: '2021-03-20' };
  const stage = setStage(HealthUserAllPlanPage, { params });
  await stage.settle();
  // 20 March 2021 is a Saturday, day 6, hence six blanks.
  expect(stage.element.querySelectorAll('i')).toHaveLength(6);
  await stage.tap('4月5日');
  expect(stage.element.querySelectorAll('[aria-pressed=true]')).toHaveLength(1);
  // Day 30 counted from 20 March is 18 April.
  expect(stage.sent('hmUserPlan/getTodayPlanDetail')).toEqual([
    { userPlanId: 7, dateStr: '2021-4-18' },
    { userPlanId: 7, dateStr: '2021-4-05' },
  ]);
});
