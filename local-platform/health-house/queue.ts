import type { Operation } from '../framework/operation';

/** The home page, the queues and the machines. */
export const queueOperations: Operation[] = [];
