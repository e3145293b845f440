/*
 * Joins the operations for respondents, answers, dictionaries, household workers and reports into
 * one list, so that they can be registered together.
 */
import { clientDictionaryOperations } from './dictionaries';
import { householdOperations } from './household';
import { clientAnswerOperations } from './questionnaires';
import { clientReportOperations } from './reports';
import { respondentOperations } from './respondents';

export const clientQuestionnaireOperations = [
  ...respondentOperations,
  ...clientAnswerOperations,
  ...clientDictionaryOperations,
  ...householdOperations,
  ...clientReportOperations,
];
