import { dictionaryOperations } from './dictionaries';
import { householdOperations } from './household';
import { questionnaireOperations } from './questionnaires';
import { reportOperations } from './reports';
import { respondentOperations } from './respondents';

export const clientQuestionnaireOperations = [
  ...respondentOperations,
  ...questionnaireOperations,
  ...dictionaryOperations,
  ...householdOperations,
  ...reportOperations,
];
