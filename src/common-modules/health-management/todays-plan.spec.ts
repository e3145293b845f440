/*
 * Checks which cards a day yields and in which order, and the counting of a plan's days across
 * months and years.
 */
import { daysBetween, planDays } from './modules/health-plan/plan-days';
import { inCardOrder, planDayCards } from './todays-plan';

const day = (recipes?: number, task?: number, sleep?: number) => ({
  userPlanRecipes: { completeFlag: recipes },
  userPlanTask: { completeFlag: task, task: { title: '散步', typeName: '运动' } },
  userPlanSleep: { completeFlag: sleep },
});

// Cards are built as recipes, task, sleep; those with flag 0 are then reversed to the front. With
// only the task done, that gives sleep, recipes, task. A card without a flag is not to do, so the
// fourth row keeps the built order.
it.each([
  [day(0, 0, 0), '睡眠质量评价 散步 配餐与营养搭配'],
  [day(0, 1, 0), '睡眠质量评价 配餐与营养搭配 散步'],
  [day(1, 1, 1), '配餐与营养搭配 散步 睡眠质量评价'],
  [{ planRecipes: {}, planTask: { task: { title: '拉伸', typeName: '' } } }, '配餐与营养搭配 拉伸'],
  [{ userPlanTask: {} }, ''],
])('a day with %o shows %s', (detail, titles) => {
  expect(
    planDayCards(detail)
      .map(({ title }) => title)
      .join(' '),
  ).toBe(titles);
});

it('puts a card that was just done behind the others', () => {
  const [sleep, task, recipes] = planDayCards(day(0, 0, 0));
  // Only the recipes are left to do and move to the front; the two done keep the order they were
  // passed in.
  sleep.completeFlag = task.completeFlag = 1;
  expect(inCardOrder([sleep, task, recipes])).toEqual([recipes, sleep, task]);
});

it('counts the days of a plan over the end of a month and of a year', () => {
  // Index 7 is 25 + 7 = day 32 of December, so 1 January; the last index, 13, is 7 January.
  const days = planDays(new Date(2026, 11, 25, 23, 30), 14);
  expect([days[7], days.at(-1)]).toEqual([new Date(2027, 0, 1), new Date(2027, 0, 7)]);
  expect(daysBetween(new Date(2026, 11, 25, 23, 30), new Date(2027, 0, 2))).toBe(8);
});
