import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';

/** "NONE": no assessment yet. "SELECT_PLAN": a plan is chosen. Any other text: an assessment without a plan. */
export type AssessmentState = 'NONE' | 'SELECT_PLAN' | (string & {});

export interface AssessmentResult {
  /** `createTime` is "yyyy-MM-dd" with a time behind it. */
  assessmentResult?: { createTime?: string };
  baseAssessment?: object;
  depthAssessments?: { assessmentId: Id; type: Id }[];
  /** The plans that are proposed. */
  plans?: object[];
  age?: number | string;
  BMI?: number | string;
  bodyFatRatio?: number | string;
}

export interface PlanDay {
  /** Percent of the plan's time that has passed. */
  progressNum: number;
  progressStr: string;
  /** Tasks done and tasks in all, as in "2/5"; the days in the same way. */
  taskComplete: string;
  executionDays: string;
  completeState: 'DOING' | 'FINISH' | 'CANCEL' | (string & {});
  completionStatus?: string;
  userPlan?: { startDate?: string };
  /** The three parts of the day. */
  userPlanRecipes?: object;
  userPlanTask?: { task?: { title: string; typeName: string } };
  userPlanSleep?: object;
  /** The parts of a day on which the plan is not running yet. */
  planRecipes?: object;
  planTask?: object;
}

/** The user's assessment and health plan. */
@Injectable({ providedIn: 'root' })
export class ManagementServer extends ServerApis {
  getCompleteState() {
    return this.data<AssessmentState>('POST', 'o', 'hmUserAssessment/getCompleteState');
  }

  getAssessmentResult() {
    return this.data<AssessmentResult>('POST', 'o', 'hmUserAssessment/getAssessmentResult');
  }

  /** After a success the caller publishes "healthPlan:refresh" and "healthAssessment:refresh". */
  selectPlan(planId: Id) {
    return this.data<object>('POST', 'o', 'hmUserPlan/selectPlan', { planId });
  }

  /** Today's plan, or that of another day: `dateStr` is its year, month and day joined by "-". */
  getTodayPlanDetail(query?: { userPlanId: Id; dateStr: string }) {
    return this.data<PlanDay>('POST', 'o', 'hmUserPlan/getTodayPlanDetail', query);
  }
}
