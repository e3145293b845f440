import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id, Sent } from '@core/http/server-reply';
import type {
  QuestionnaireAnswer,
  QuestionnaireContent,
  QuestionnaireHistoryItem,
  QuestionnaireTemplate,
  QuestionnaireTemplateForm,
  QuestionnaireTemplateTag,
  TemplateQuery,
} from './questionnaire';

/** The questionnaires that doctors send their patients. */
@Injectable({ providedIn: 'root' })
export class GroupQuestionnaireServer extends ServerApis {
  findTopQuestionnaireTemplateList() {
    return this.rowsOrRefusal<QuestionnaireTemplate>('GET', 'g', 'fuQuestionnaire/findTopQuestionnaireTemplateList');
  }

  findQuestionnaireTemplateListOfPage(query: TemplateQuery) {
    return this.rowsOrRefusal<QuestionnaireTemplate>(
      'POST',
      'g',
      'fuQuestionnaire/findQuestionnaireTemplateListOfPage',
      query,
    );
  }

  findQuestionnaireByTemplateId(templateId: Id) {
    return this.questionnaire<QuestionnaireContent>('findQuestionnaireByTemplateId', { templateId });
  }

  /** The tags that the doctor can give a template. */
  findQuestionnaireTemplateTagList() {
    return this.questionnaire<QuestionnaireTemplateTag[]>('findQuestionnaireTemplateTagList');
  }

  /** Creates or changes a template of the doctor's. Not saved when the reply has no `data`. */
  updateQuestionnaire(template: QuestionnaireTemplateForm) {
    return this.questionnaire<{ templateId: Id }>('updateQuestionnaire', template);
  }

  /** Copies a template of the cloud among the doctor's own. */
  updateQuestionnaireByCloud(copy: { templateName: string; templateId: Id }) {
    return this.questionnaire('updateQuestionnaireByCloud', copy);
  }

  /** Hands a template of the doctor's to the cloud. */
  updateQuestionnaireByPersonal(templateId: Id) {
    return this.questionnaire('updateQuestionnaireByPersonal', { templateId });
  }

  deleteQuestionnaireTemplate(templateId: Id) {
    return this.questionnaire('deleteQuestionnaireTemplate', { templateId });
  }

  /** A questionnaire that a patient was sent. */
  getQuestionnaireByHistoryId(questionnaireHistoryId: Id) {
    return this.questionnaire<QuestionnaireHistoryItem[]>('getQuestionnaireByHistoryId', { questionnaireHistoryId });
  }

  /** The patient's answers; only the questions that have one. */
  updateQuestionnaireHistory(answers: { id: Id; content: QuestionnaireAnswer[] }) {
    return this.questionnaire('updateQuestionnaireHistory', answers);
  }

  private questionnaire<T extends Sent<T>>(operation: string, params?: object) {
    return this.reply<T>('POST', 'g', `fuQuestionnaire/${operation}`, params);
  }
}
