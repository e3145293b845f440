import type { Id } from '@core/http/server-reply';
import type { HmPlan } from './health-plan';

/** A questionnaire that the user can take. */
export interface OfferedAssessment {
  assessmentId: Id;
  name: string;
  /** "DEPTH" asks more about one matter; any other is the base questionnaire. */
  type: string;
}

export interface AssessmentSummary {
  /** The day, and the time after a blank. */
  createTime?: string;
  resultAdvise?: string;
  resultInfo?: string;
}

/** What the platform makes of an assessment. */
export interface AssessmentReport {
  /** The body's age. */
  age?: number | string;
  BMI?: number | string;
  bodyFatRatio?: number | string;
  assessmentResult?: AssessmentSummary;
  baseAssessment?: OfferedAssessment;
  /** Recommended, as the plans are. */
  depthAssessments?: OfferedAssessment[] | null;
  plans?: HmPlan[] | null;
}
