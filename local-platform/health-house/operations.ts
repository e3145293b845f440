import { accountOperations } from './accounts';
import { examinationOperations } from './examinations';
import { questionnaireOperations } from './questionnaires';
import { queueOperations } from './queue';

export const healthHouseOperations = [
  ...accountOperations,
  ...queueOperations,
  ...examinationOperations,
  ...questionnaireOperations,
];
