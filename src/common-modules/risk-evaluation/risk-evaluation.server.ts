import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { RiskEvaluationResult, RiskQuestionItem } from './risk-question';

export interface RiskQuestionnaire {
  id: Id;
  name: string;
}

/** Under which age and sex are kept until the answers have been evaluated. */
export const PERSON = 'whose risk is evaluated';

interface BasicForm {
  questionnaireId: Id;
  age: number;
  /** "2": male. "3": female. */
  sex: string;
}

/** A questionnaire as it is asked of somebody; age and sex go back with the answers. */
export interface AskedQuestionnaire {
  questionList?: RiskQuestionItem[] | null;
  age: number;
  sex: number | string;
}

/** Questionnaires about major diseases, and how likely these are by the answers. */
@Injectable({ providedIn: 'root' })
export class RiskEvaluationServer extends ServerApis {
  getDrQuestionnaireListFromApp() {
    return this.data<{ records?: RiskQuestionnaire[] | null }>(
      'POST',
      'b',
      'diseaseRiskQuestion/getDrQuestionnaireListFromApp',
    );
  }

  getQuestionnaireById(form: BasicForm) {
    return this.data<AskedQuestionnaire>('POST', 'b', 'diseaseRiskQuestion/getQuestionnaireById', form);
  }

  /** `answers` is the JSON text of a list of `RiskAnswerEntry`. */
  getDiseaseRiskByAnswer(params: { answers: string; age: number; sex: number | string }) {
    return this.data<RiskEvaluationResult>('POST', 'b', 'diseaseRiskQuestion/getDiseaseRiskByAnswer', params);
  }
}
