import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { NutritionQuestion } from './nutrition-question';

export interface NutritionResult {
  /** The verdict. */
  result: string;
  resultTime: string;
}

/** The questions about how somebody eats, and what the platform makes of the answers. */
@Injectable({ providedIn: 'root' })
export class NutritionalAssessmentServer extends ServerApis {
  getQuestionArrayAnon() {
    return this.rows<NutritionQuestion>('POST', 'b', 'nutritionalAssessment/getQuestionArrayAnon');
  }

  /** Takes the whole questionnaire with its answers. */
  getQuestionAnswerScoreAnon(params: { answerContent: NutritionQuestion[] }) {
    return this.data<NutritionResult>('POST', 'b', 'nutritionalAssessment/getQuestionAnswerScoreAnon', params);
  }

  getCurrentUserInfo() {
    return this.data<{ name?: string; faceUrl?: string }>('POST', 'e', 'userCommon/getCurrentUserInfo');
  }
}
