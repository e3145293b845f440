import { dictionaryOperations } from './dictionaries';
import { questionnaireOperations } from './questionnaires';
import { respondentOperations } from './respondents';

export const clientQuestionnaireOperations = [
  ...respondentOperations,
  ...questionnaireOperations,
  ...dictionaryOperations,
];
