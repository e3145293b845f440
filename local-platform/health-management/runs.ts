/*
 * Keeps the users' runs of health plans and serves them. A run gets three cards for each day of
 * its plan, and completing a card for the first time earns points. Whether a run goes on or is
 * finished is not stored but derived from the date and the cards; only cancelling is recorded.
 * Runs are appended, so a user's last one is the one that counts, and choosing a new plan cancels
 * the one still running. Recommendations come from the latest assessment report.
 */
import type { HealthPlanServer } from '../../src/common-modules/health-management/modules/health-plan/health-plan.server';
import type { Id } from '../../src/core/http/server-reply';
import type {
  HmPlan,
  HmUserPlan,
  PlanCompleteState,
  PlanProgress,
  SleepQuality,
  TodayPlanDetail,
} from '../../src/shared/health-plan/health-plan';
import type { ManagementServer } from '../../src/shared/health-plan/management.server';
import { daysAgo, today } from '../framework/days';
import { type Call, Refusal, answersFor, findOrRefuse } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { addPoints } from '../points/points-records';
import { latestReport } from './assessments';
import { baseAssessment } from './questions';
import { healthPlans, recipesOf, sugarPlan, taskOf, walkingPlan, weightPlan } from './plans';

/**
 * The flag is 0 or 1. Swaps shift what pick returns, and the state is only set on sleep cards.
 */
interface Card {
  id: number;
  completeFlag: number;
  swaps: number;
  state: SleepQuality | '';
}

interface Day {
  recipes: Card;
  task: Card;
  sleep: Card;
}

interface Run {
  id: number;
  userId: number;
  plan: HmPlan;
  startDate: string;
  isCancelled: boolean;
  /**
   * One entry for each day of the plan: index 0 is the start date.
   */
  days: Day[];
}

const POINTS = 5;

/** Oldest first. Nobody has more than one that is running. */
const runs = worldPart((world): Run[] => {
  const walked = run(world, 1001, walkingPlan, daysAgo(40));
  // Gives 6 × 3 + 1 = 19 of 21 cards, a share of 0.905, which just reaches the top grade.
  walked.days.forEach((day, index) => tick(day, index === 3 ? 1 : 3));
  const given = run(world, 1001, weightPlan, daysAgo(25));
  given.days.slice(0, 4).forEach((day) => tick(day, 2));
  given.isCancelled = true;
  // Has to come last to be the chosen run. Having started two days ago, it is on day 3, whose
  // cards are still open.
  const running = run(world, 1001, sugarPlan, daysAgo(2));
  tick(running.days[0], 3);
  tick(running.days[1], 2);
  return [walked, given, running];
});

function run(world: World, userId: number, plan: HmPlan, startDate: string): Run {
  // A function, so that each card is an object with an id of its own; a shared one would be
  // completed on all days at once.
  const card = (): Card => ({ id: world.newId(), completeFlag: 0, swaps: 0, state: '' });
  const days = Array.from({ length: plan.cycle }, () => ({ recipes: card(), task: card(), sleep: card() }));
  // The plan is copied so that the start date does not end up in the shared plan.
  return { id: world.newId(), userId, plan: { ...plan, startDate }, startDate, isCancelled: false, days };
}

function tick({ recipes, task, sleep }: Day, count: number): void {
  // Sleep comes before the task here, so a count of 2 leaves the task open. No points are given.
  for (const card of [recipes, sleep, task].slice(0, count)) card.completeFlag = 1;
  if (sleep.completeFlag) sleep.state = 'GOOD';
}

const ownRuns = ({ world, account }: Call) => runs(world).filter(({ userId }) => userId === account.userId);

/** How many days of a run lie before this one: from 0 to its length on the days of the run itself. */
const daysInto = ({ startDate }: Run, day: string) =>
  Math.round((Date.parse(day) - Date.parse(startDate)) / 86_400_000);

const cardsOf = ({ recipes, task, sleep }: Day) => [recipes, task, sleep];
const isWhole = (day: Day) => cardsOf(day).every(({ completeFlag }) => completeFlag);

function stateOf(item: Run, world: World): PlanCompleteState {
  if (item.isCancelled) return 'CANCEL';
  // A plan of 7 days is finished once 7 days have passed since its start, or already on its last
  // day when all three cards of that day are done. Gaps on earlier days do not matter.
  return daysInto(item, today(world)) >= item.days.length || isWhole(item.days.at(-1)!) ? 'FINISH' : 'DOING';
}

/** The run that the user has chosen last, until it is cancelled. */
function chosenRun(call: Call): Run | undefined {
  // Only the last run is looked at: once it is cancelled, an older finished one does not take its
  // place.
  const latest = ownRuns(call).at(-1);
  return latest?.isCancelled ? undefined : latest;
}

function runningRun(call: Call): Run | undefined {
  const chosen = chosenRun(call);
  return chosen && stateOf(chosen, call.world) === 'DOING' ? chosen : undefined;
}

/** By the latest report, but not what goes on already. */
function recommendedPlans(call: Call): HmPlan[] {
  // Undefined when nothing is running, and then no plan is filtered out.
  const running = runningRun(call)?.plan.id;
  return (latestReport(call)?.plans ?? []).filter(({ id }) => id !== running);
}

const asUserPlan = ({ id, startDate, plan }: Run): HmUserPlan => ({ id, startDate, cycle: plan.cycle, plan });

/**
 * Must stay in falling order, as the first share reached wins. The entry for 0 makes sure that one
 * is found.
 */
const grades: [share: number, grade: string][] = [
  [0.9, '优秀'],
  [0.7, '良好'],
  [0.5, '尚可'],
  [0, '需努力'],
];

function progressOf(item: Run, world: World): PlanProgress {
  const { length } = item.days;
  const cards = item.days.flatMap(cardsOf);
  const done = cards.filter(({ completeFlag }) => completeFlag).length;
  // One completed card is enough for a day to count.
  const daysDone = item.days.filter((day) => cardsOf(day).some(({ completeFlag }) => completeFlag)).length;
  // Today counts as begun: two days after the start of a 14-day plan this is 3, shown as 3/14 and
  // 21 percent. After the end it stays at the length.
  const passed = Math.min(daysInto(item, today(world)) + 1, length);
  const completeState = stateOf(item, world);
  return {
    userPlan: asUserPlan(item),
    progressStr: `${passed}/${length}`,
    progressNum: Math.round((passed / length) * 100),
    taskComplete: `${done}/${cards.length}`,
    executionDays: `${daysDone}/${length}`,
    completeState,
    completionStatus:
      completeState === 'FINISH' ? grades.find(([share]) => done / cards.length >= share)![1] : undefined,
  };
}

/** A day of a run with its cards; only how the run stands where the day lies outside it. */
function dayOf(item: Run, day: string, world: World): TodayPlanDetail {
  // Negative before the start and at least the length after the end; neither finds cards.
  const index = daysInto(item, day);
  const cards = item.days[index];
  const progress = progressOf(item, world);
  if (!cards) return progress;
  const { recipes, task, sleep } = cards;
  // The card spread over this below adds its swaps; the card has no planId or day that could
  // overwrite these.
  const choice = { planId: Number(item.plan.id), day: index + 1 };
  return {
    ...progress,
    userPlanRecipes: { id: recipes.id, completeFlag: recipes.completeFlag, ...recipesOf({ ...choice, ...recipes }) },
    userPlanTask: { id: task.id, completeFlag: task.completeFlag, ...taskOf({ ...choice, ...task }) },
    userPlanSleep: { id: sleep.id, completeFlag: sleep.completeFlag, state: sleep.state },
  };
}

/** A card of today, which is all that can be changed. */
function todaysCard(call: Call, kind: keyof Day, id: Id): Card {
  // A run finished by its last card is no longer running, but chosenRun still gives it, so that
  // day's cards can be changed until the day ends.
  const running = runningRun(call) ?? chosenRun(call);
  const day = running?.days[daysInto(running, today(call.world))];
  // The id must be that of today's card, so a page left open since yesterday is refused.
  return findOrRefuse(day ? [day[kind]] : [], { id }, '只能更改今天的任务，请返回后刷新');
}

function complete(call: Call, card: Card, what: string): void {
  // Completing a card again changes nothing and earns no second points.
  if (card.completeFlag) return;
  card.completeFlag = 1;
  addPoints(call.world, call.account.userId, POINTS, `健康计划：${what}`);
}

const answer = answersFor<HealthPlanServer>();
const answerState = answersFor<ManagementServer>();

export const planOperations = [
  answerState('getCompleteState', 'POST', 'o', 'hmUserAssessment/', (_params, call) => {
    if (!latestReport(call)) return 'NONE';
    // A finished run still counts as chosen here; a cancelled one does not.
    return chosenRun(call) ? 'SELECT_PLAN' : 'COMPLETE';
  }),

  answerState('getAssessmentResult', 'POST', 'o', 'hmUserAssessment/', (_params, call) => {
    // The plans come last to replace those of the report, which may include the running one.
    return { ...(latestReport(call) ?? { baseAssessment }), plans: recommendedPlans(call) };
  }),

  answerState('selectPlan', 'POST', 'o', 'hmUserPlan/selectPlan', ({ planId }, call) => {
    // Looked up first, so that an unknown id leaves the running plan uncancelled.
    const plan = findOrRefuse(healthPlans, { id: planId }, '该计划已下线');
    const running = runningRun(call);
    if (running) running.isCancelled = true;
    runs(call.world).push(run(call.world, call.account.userId, plan, today(call.world)));
  }),

  answerState('getTodayPlanDetail', 'POST', 'o', 'hmUserPlan/getTodayPlanDetail', ({ userPlanId, dateStr }, call) => {
    const { world } = call;
    // An id is searched only among the user's own runs. Without one the chosen run is meant, and
    // null is returned if there is none.
    const asked = userPlanId ? findOrRefuse(ownRuns(call), { id: userPlanId }) : chosenRun(call);
    const [year, month, day] = (dateStr ?? today(world)).split('-');
    // The month is padded, 5 to 05, as Date.parse needs two digits to read the ISO form.
    return asked ? dayOf(asked, [year, month.padStart(2, '0'), day].join('-'), world) : null;
  }),

  answer('getMyPlans', 'POST', 'o', 'hmUserPlan/getMyPlans', (_params, call) => {
    const running = runningRun(call);
    // Finished and cancelled runs alike.
    const past = ownRuns(call).filter((item) => item !== running);
    return {
      doingUserPlan: running && asUserPlan(running),
      pastUserPlans: past.reverse().map(asUserPlan),
      recommendUserPlans: recommendedPlans(call),
    };
  }),

  answer('getTodayPlanDetail', 'POST', 'o', 'hmPlan/getTodayPlanDetail', ({ planId, sortNumber }) => {
    const plan = findOrRefuse(healthPlans, { id: planId }, '该计划已下线');
    if (!(sortNumber >= 1 && sortNumber <= plan.cycle)) throw new Refusal('这一天不在计划内');
    // Without swaps, a preview shows what a run of this plan will show on that day until the user
    // swaps.
    const choice = { planId: Number(plan.id), day: sortNumber };
    return { plan, planRecipes: recipesOf(choice), planTask: taskOf(choice), planSleep: {} };
  }),

  answer('getPlanCompleteDetail', 'POST', 'o', 'hmUserPlan/saveOrGetPlanCompleteDetail', ({ userPlanId }, call) => {
    const own = ownRuns(call);
    const asked = findOrRefuse(own, { id: userPlanId });
    // Counts all of the user's finished runs of the same plan, including the one asked for.
    const isFinished = (item: Run) => item.plan.id === asked.plan.id && stateOf(item, call.world) === 'FINISH';
    return { ...progressOf(asked, call.world), finishCount: own.filter(isFinished).length };
  }),

  answer('cancelPlan', 'POST', 'o', 'hmUserPlan/cancelPlan', ({ id }, call) => {
    const running = runningRun(call);
    // The id is the plan's, not the run's. As strings, 401 and '401' are equal.
    if (String(running?.plan.id) !== String(id)) throw new Refusal('该计划没有在进行');
    running!.isCancelled = true;
  }),

  answer('changeRecipes', 'POST', 'o', 'hmUserPlan/', ({ id }, call) => void todaysCard(call, 'recipes', id).swaps++),
  answer('changeTask', 'POST', 'o', 'hmUserPlan/', ({ id }, call) => void todaysCard(call, 'task', id).swaps++),

  answer('updateRecipesComplete', 'POST', 'o', 'hmUserPlan/', ({ id }, call) =>
    complete(call, todaysCard(call, 'recipes', id), '今日配餐'),
  ),
  answer('updateTaskComplete', 'POST', 'o', 'hmUserPlan/', ({ id }, call) =>
    complete(call, todaysCard(call, 'task', id), '今日运动'),
  ),
  answer('updateSleepComplete', 'POST', 'o', 'hmUserPlan/', ({ id, state }: { id: Id; state: SleepQuality }, call) => {
    const card = todaysCard(call, 'sleep', id);
    // Set before complete, which returns early for a completed card: the user can still correct
    // how they slept, without new points.
    card.state = state;
    complete(call, card, '每日睡眠');
  }),
];
