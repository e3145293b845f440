/*
 * Rates the night, asks for other meals, then completes the sleep card, and looks at the rating
 * that is sent.
 */
import { PopoverUtils } from '@core/overlays/popover-utils';
import { setStage } from '@core/testing/stage';
import { HealthUserPlanPage } from './health-user-plan.page';

it('keeps how the user has rated the night while other meals are chosen', async () => {
  const card = (id: number) => ({ id, completeFlag: 0 });
  // The sleep card comes with an empty state, so GOOD in the request can only be the user's
  // choice.
  const detail = { userPlanRecipes: card(1), userPlanSleep: { ...card(3), state: '' } };
  const stage = setStage(HealthUserPlanPage, {
    replies: { 'hmUserPlan/getTodayPlanDetail': () => structuredClone(detail) },
    providers: [{ provide: PopoverUtils, useValue: {} }],
  });
  await stage.enter();
  await stage.tap('良好');
  await stage.tap('换一换');
  await stage.tap('完成任务');
  expect(stage.sent('hmUserPlan/updateSleepComplete')).toEqual([{ id: 3, state: 'GOOD' }]);
});
