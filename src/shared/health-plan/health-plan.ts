import type { Id } from '@core/http/server-reply';

/** A programme of some days, as the platform offers it. */
export interface HmPlan {
  id: Id;
  name: string;
  /** Its length in days. */
  cycle: number;
  target?: string;
  keynote?: string;
  startDate?: string;
}

/** A user's run of a plan. Nobody runs more than one at a time. */
export interface HmUserPlan {
  id: Id;
  /** The first day. */
  startDate?: string;
  cycle: number;
  plan?: HmPlan;
}

export type PlanCompleteState = 'DOING' | 'FINISH' | 'CANCEL';

/** How far a run has come. */
export interface PlanProgress {
  userPlan?: HmUserPlan;
  /** Percent of the plan's time that has passed. */
  progressNum: number;
  progressStr?: string;
  /** Tasks done and tasks in all, as in "2/5"; the days in the same way. */
  taskComplete?: string;
  executionDays?: string;
  completeState: PlanCompleteState;
  /** The grade of a finished run. */
  completionStatus?: string;
}

export interface PlanRecipe {
  imageUrl?: string;
  appraise?: string;
  foodNames?: string;
  content?: string;
}

interface CardRecord {
  id?: Id;
  /** 0 still to do, 1 done; missing on the days of a plan that is not running. */
  completeFlag?: number;
}

export interface PlanRecipesCard extends CardRecord {
  breakfastRecipesList?: PlanRecipe[] | null;
  lunchRecipesList?: PlanRecipe[] | null;
  dinnerRecipesList?: PlanRecipe[] | null;
}

export interface PlanTaskCard extends CardRecord {
  task?: { title: string; typeName: string; content?: string };
}

export type SleepQuality = 'BAD' | 'PASSABLE' | 'GOOD' | 'EXCESSIVE';

export interface PlanSleepCard extends CardRecord {
  /** Empty until the user has chosen. */
  state?: SleepQuality | '';
}

/** One day of a run, and how far the run has come. */
export interface TodayPlanDetail extends PlanProgress {
  userPlanRecipes?: PlanRecipesCard;
  userPlanTask?: PlanTaskCard;
  userPlanSleep?: PlanSleepCard;
}

/** One day of a plan that is not running. */
export interface PlanDayPreview {
  plan?: HmPlan;
  planRecipes?: PlanRecipesCard;
  planTask?: PlanTaskCard;
  planSleep?: PlanSleepCard;
}
