import type { Operation } from '../framework/operation';

/** What a doctor needs to launch a consultation for a patient. */
export const launchOperations: Operation[] = [];
