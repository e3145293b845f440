import type { Operation } from '../framework/operation';

/** Smart diagnosis, treatment plans, and what they need to know of a patient. */
export const diagnosisOperations: Operation[] = [];
