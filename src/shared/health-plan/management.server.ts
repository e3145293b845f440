import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { AssessmentReport } from './assessment';
import type { TodayPlanDetail } from './health-plan';

/** "NONE": no assessment yet. "SELECT_PLAN": a plan is chosen. Any other text: an assessment without a plan. */
type AssessmentState = 'NONE' | 'SELECT_PLAN' | (string & {});

/** The user's assessment and health plan. */
@Injectable({ providedIn: 'root' })
export class ManagementServer extends ServerApis {
  getCompleteState() {
    return this.data<AssessmentState>('POST', 'o', 'hmUserAssessment/getCompleteState');
  }

  /** The latest one. */
  getAssessmentResult() {
    return this.data<AssessmentReport>('POST', 'o', 'hmUserAssessment/getAssessmentResult');
  }

  /** Starts a plan, which takes the place of a running one. */
  selectPlan(planId: Id) {
    return this.reply('POST', 'o', 'hmUserPlan/selectPlan', { planId });
  }

  /** Today's cards of the running plan, or those of another day: `dateStr` is its year, month and day joined by "-". */
  getTodayPlanDetail(query?: { userPlanId?: Id; dateStr: string }) {
    return this.data<TodayPlanDetail>('POST', 'o', 'hmUserPlan/getTodayPlanDetail', query);
  }
}
