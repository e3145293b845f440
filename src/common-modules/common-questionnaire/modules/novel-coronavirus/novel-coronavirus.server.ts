/*
 * Fetches the questions of a template and sends the filled questionnaire, both through inherited
 * helpers.
 */
import { Injectable } from '@angular/core';
import { type Id, isCodeZero } from '@core/http/server-reply';
import { type FilledQuestionnaire, QuestionnaireServer } from '../../questionnaire/questionnaire.server';

@Injectable({ providedIn: 'root' })
export class NovelCoronavirusServer extends QuestionnaireServer {
  /**
   * Passes no authorInfoId, so the questions are asked for without naming a registered respondent.
   */
  getQuestionnaireContentByTemplateId(templateId: Id) {
    return this.questionnaireContent({ templateId });
  }

  /** Answers with what the user should do next. */
  updateHmQuestionnaireHistory(questionnaire: FilledQuestionnaire) {
    return this.outcomeOrMsg('POST', 'o', 'questionnaire/updateHmQuestionnaireHistory', questionnaire, isCodeZero);
  }
}
