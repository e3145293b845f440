import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { AssessmentReport } from '@shared/health-plan/assessment';
import type { AnswerSheet } from './answer-sheet';
import type { EvaluationQuestion } from './evaluation-question';

/** An assessment that the user has finished. */
export interface UserAssessmentRecord {
  id: Id;
  assessmentType: 'BASE' | 'DEPTH' | (string & {});
  hmAssessmentInfo?: { name: string };
}

/** Questionnaires about the user's life, and what has come of them. */
@Injectable({ providedIn: 'root' })
export class HealthEvaluationServer extends ServerApis {
  getBaseAssessmentQuestions() {
    return this.rows<EvaluationQuestion>('POST', 'o', 'hmAssessmentQuestion/getBaseAssessmentQuestions');
  }

  saveBaseAssessment(sheet: AnswerSheet) {
    return this.reply('POST', 'o', 'hmUserAssessment/saveBaseAssessment', sheet);
  }

  getDepthAssessmentQuestions(assessmentId: Id) {
    const params = { assessmentId };
    return this.rows<EvaluationQuestion>('POST', 'o', 'hmAssessmentQuestion/getDepthAssessmentQuestions', params);
  }

  saveDepthAssessment(sheet: AnswerSheet & { assessmentId: Id }) {
    return this.reply('POST', 'o', 'hmUserAssessment/saveDepthAssessment', sheet);
  }

  getUserAssessmentRecord() {
    return this.data<{ data?: UserAssessmentRecord[] | null }>('POST', 'o', 'hmUserAssessment/getUserAssessmentRecord');
  }

  /** By the id of a record, or by that of a depth assessment, of which the latest is meant. */
  getUserAssessmentDetail(id: Id) {
    return this.data<AssessmentReport>('POST', 'o', 'hmUserAssessment/getUserAssessmentDetail', { id });
  }
}
