import { accountOperations } from './accounts';
import { interpretationOperations } from './interpretation';
import { questionnaireOperations } from './questionnaires';
import { queueOperations } from './queue';

export const healthHouseOperations = [
  ...accountOperations,
  ...queueOperations,
  ...interpretationOperations,
  ...questionnaireOperations,
];
