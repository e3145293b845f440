import type { Operation } from '../framework/operation';

/** The reminders that doctors compose after a question. */
export const reminderOperations: Operation[] = [];
