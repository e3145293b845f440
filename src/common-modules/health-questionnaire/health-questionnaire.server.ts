import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type {
  ExaminationRecommendation,
  QuestionnaireAnswer,
  QuestionnaireDictEntry,
  QuestionnaireGroup,
} from './questionnaire';

/** What the basic facts are chosen from. */
interface QuestionnaireDict {
  /** Nations. */
  user_folk?: QuestionnaireDictEntry[] | null;
  /** Occupations. */
  user_profession?: QuestionnaireDictEntry[] | null;
}

/** Under which the basic facts are kept until the answers have been sent. */
export const PERSON = 'who answers the health questionnaire';

/** 1: male. 2: female. */
export type GenderNumber = 1 | 2;

/** Questions by sex, and the examinations that come of the answers. */
@Injectable({ providedIn: 'root' })
export class HealthQuestionnaireServer extends ServerApis {
  getQuestionnaireDict() {
    return this.data<QuestionnaireDict>('GET', 'b', 'questionnaire/getQuestionnaireDict');
  }

  getQuestionnaireContent(gender: GenderNumber) {
    return this.rows<QuestionnaireGroup>('GET', 'b', 'questionnaire/getQuestionnaireContent', { gender });
  }

  /** Stores the answers, of which `getQuestionnaireResultByQuestionnaireHistory` gives the result. */
  updateQuestionnaireHistory(history: { content: QuestionnaireAnswer[]; gender: GenderNumber; age?: number | string }) {
    return this.data<{ id: Id }>('POST', 'b', 'questionnaire/updateQuestionnaireHistory', history);
  }

  getQuestionnaireResultByQuestionnaireHistory(questionnaireHistoryId: Id) {
    return this.data<{ physicalExamination?: ExaminationRecommendation }>(
      'GET',
      'b',
      'questionnaire/getQuestionnaireResultByQuestionnaireHistory',
      { questionnaireHistoryId },
    );
  }
}
