/*
 * Joins the operations of the accounts, the queues, the examination advice and the questionnaires
 * into one list.
 */
import { accountOperations } from './accounts';
import { examinationAdviceOperations } from './interpretation';
import { investigationOperations } from './questionnaires';
import { queueOperations } from './queue';

export const healthHouseOperations = [
  ...accountOperations,
  ...queueOperations,
  ...examinationAdviceOperations,
  ...investigationOperations,
];
