import type {
  PlanDayPreview,
  PlanRecipesCard,
  PlanSleepCard,
  PlanTaskCard,
  TodayPlanDetail,
} from '@shared/health-plan/health-plan';

interface Labels {
  title: string;
  /** The kind of card, on its tag. */
  typeName: string;
}

/** One of the three things of a day in a plan. A record's own title or kind goes before the usual one. */
export type PlanDayCard =
  | (PlanRecipesCard & Labels & { type: 'userPlanRecipes' })
  | (PlanTaskCard & Labels & { type: 'userPlanTask' })
  | (PlanSleepCard & Labels & { type: 'userPlanSleep' });

/** A day of a run, or of a plan that is not running. */
export type PlanDay = Partial<TodayPlanDetail & PlanDayPreview>;

/**
 * A day's cards in the order in which they are shown, of a plan that is running as of one that is not. There is none of what
 * the day lacks: nobody could complete it.
 */
export function planDayCards(day: PlanDay): PlanDayCard[] {
  const recipes = day.userPlanRecipes ?? day.planRecipes;
  const task = day.userPlanTask ?? day.planTask;
  const sleep = day.userPlanSleep ?? day.planSleep;
  const cards: PlanDayCard[] = [];
  if (recipes) cards.push({ type: 'userPlanRecipes', title: '配餐与营养搭配', typeName: '今日配餐', ...recipes });
  if (task?.task) cards.push({ type: 'userPlanTask', title: task.task.title, typeName: task.task.typeName, ...task });
  if (sleep) cards.push({ type: 'userPlanSleep', title: '睡眠质量评价', typeName: '每日睡眠', ...sleep });
  return inCardOrder(cards);
}

export const isDone = ({ completeFlag }: PlanDayCard) => completeFlag === 1;
export const isToDo = ({ completeFlag }: PlanDayCard) => completeFlag === 0;

/** What is still to do comes first, the later ones before the earlier; the rest follows as it was. */
export function inCardOrder(cards: readonly PlanDayCard[]): PlanDayCard[] {
  return [...cards.filter(isToDo).reverse(), ...cards.filter((card) => !isToDo(card))];
}
