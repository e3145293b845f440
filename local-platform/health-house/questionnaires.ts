import type { Operation } from '../framework/operation';

/** The health assessment and the investigation questionnaires. */
export const questionnaireOperations: Operation[] = [];
