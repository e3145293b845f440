import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { HmPlan, HmUserPlan, PlanDayPreview, PlanProgress, SleepQuality } from '@shared/health-plan/health-plan';

export interface MyPlans {
  doingUserPlan?: HmUserPlan;
  pastUserPlans?: HmUserPlan[] | null;
  /** Plans, and no runs of them. */
  recommendUserPlans?: HmPlan[] | null;
}

export interface PlanCompleteDetail extends PlanProgress {
  /** How often the user has carried out this plan to its end. */
  finishCount?: number | string;
}

/** The user's plans, and the cards of their days. */
@Injectable({ providedIn: 'root' })
export class HealthPlanServer extends ServerApis {
  getMyPlans() {
    return this.data<MyPlans>('POST', 'o', 'hmUserPlan/getMyPlans');
  }

  /** A day of a plan that is not running, counted from 1. */
  getTodayPlanDetail(day: { planId: Id; sortNumber: number }) {
    return this.data<PlanDayPreview>('POST', 'o', 'hmPlan/getTodayPlanDetail', day);
  }

  getPlanCompleteDetail(userPlanId: Id) {
    return this.data<PlanCompleteDetail>('POST', 'o', 'hmUserPlan/saveOrGetPlanCompleteDetail', { userPlanId });
  }

  /** Takes the id of the plan, not that of its run. */
  cancelPlan(id: Id) {
    return this.reply('POST', 'o', 'hmUserPlan/cancelPlan', { id });
  }

  /** Other meals for the same day. */
  changeRecipes(id: Id) {
    return this.reply('POST', 'o', 'hmUserPlan/changeRecipes', { id });
  }

  changeTask(id: Id) {
    return this.reply('POST', 'o', 'hmUserPlan/changeTask', { id });
  }

  updateRecipesComplete(id: Id) {
    return this.reply('POST', 'o', 'hmUserPlan/updateRecipesComplete', { id });
  }

  updateTaskComplete(id: Id) {
    return this.reply('POST', 'o', 'hmUserPlan/updateTaskComplete', { id });
  }

  updateSleepComplete(id: Id, state: SleepQuality) {
    return this.reply('POST', 'o', 'hmUserPlan/updateSleepComplete', { id, state });
  }
}
