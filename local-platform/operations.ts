import { articleOperations } from './articles';
import type { Operation } from './framework/operation';
import { healthRecordOperations } from './health-record/operations';
import { loginOperations } from './people/login';

/** Every operation the platform answers, a line a feature. */
export const operations: Operation[] = [...loginOperations, ...articleOperations, ...healthRecordOperations];
