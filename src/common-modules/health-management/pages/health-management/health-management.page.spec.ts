/*
 * Taps today's sleep card while a new entry is still loading and checks what is opened. The
 * replies to the second and third entry are subjects, so the test decides when each day arrives:
 * before the reply nothing may open, after it the new day must, and after the page is destroyed
 * nothing more.
 */
import { PopoverUtils } from '@core/overlays/popover-utils';
import { setStage } from '@core/testing/stage';
import { Subject, of } from 'rxjs';
import { HealthManagementPage } from './health-management.page';

it('opens a task of today as it is by now, and none once the user has left', async () => {
  const day = (id: number) => ({ userPlan: { id }, userPlanSleep: { id, completeFlag: 0 } });
  const late = [new Subject<object>(), new Subject<object>()];
  const days = [of(day(1)), ...late];
  const stage = setStage(HealthManagementPage, {
    replies: {
      'hmUserAssessment/getCompleteState': 'SELECT_PLAN',
      'hmUserPlan/getTodayPlanDetail': () => days.shift(),
    },
    providers: [{ provide: PopoverUtils, useValue: {} }],
  });
  await stage.enter();
  void stage.enter();
  await stage.tap('睡眠质量评价');
  expect(stage.opened).toEqual([]);
  late[0]!.next(day(2));
  await stage.settle();
  const opened = ['health-management/health-plan/health-user-plan', { userPlan: { id: 2 }, planList: [{ id: 2 }] }];
  expect(stage.opened).toMatchObject([opened]);

  void stage.enter();
  await stage.tap('睡眠质量评价');
  stage.fixture.destroy();
  late[1]!.next(day(3));
  // A timer runs after the promise callbacks already queued, so a late navigation would have been
  // recorded by now.
  await new Promise((resolve) => setTimeout(resolve));
  expect(stage.opened).toHaveLength(1);
});
