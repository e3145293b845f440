/*
 * Puts the points home page on a stage with prepared replies and checks how many days are lit,
 * what the user is told and which points are shown after a tap on the sign-in button.
 */
import { setStage } from '@core/testing/stage';
import { PointsHomePage } from './points-home.page';

const lit = (element: HTMLElement) => element.querySelectorAll('.lit').length;

// The last two numbers are the lit days before and after the tap: a full week without today's
// sign-in shows 0, then 1.
it.each([
  ['begins a new week after a full one', 7, false, 0, 1],
  ['fills the week', 6, false, 6, 7],
  ['does nothing on a day that is done', 7, true, 7, 7],
])('signing in %s', async (_case, signContinueCount, signInTodayFlag, before, after) => {
  const stage = setStage(PointsHomePage, {
    replies: {
      'pointsUser/app/myPoints': { userPoints: 10, signContinueCount, signInTodayFlag },
      signIn: { code: 0, msg: '签到成功', points: 15 },
    },
  });
  await stage.enter();
  expect(lit(stage.element)).toBe(before);
  await stage.tap('签到');
  expect(lit(stage.element)).toBe(after);
  const [told, points] = signInTodayFlag ? [[], '10'] : [['签到成功'], '15'];
  expect([stage.told, stage.text]).toEqual([told, expect.stringContaining(`当前积分 ${points}`)]);
});

it('tells why a sign-in was refused, and asks how things stand', async () => {
  const stage = setStage(PointsHomePage, {
    replies: { 'pointsUser/app/myPoints': { signContinueCount: 2 }, signIn: { code: 1, msg: '今天已签到' } },
  });
  await stage.enter();
  await stage.tap('签到');
  // Two requests: one on entering, one after the refusal.
  expect([stage.told, stage.sent('pointsUser/app/myPoints').length]).toEqual([['今天已签到'], 2]);
});
