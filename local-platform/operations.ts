import { articleOperations } from './articles';
import type { Operation } from './framework/operation';
import { loginOperations } from './people/login';

/** Every operation the platform answers, a line a feature. */
export const operations: Operation[] = [...loginOperations, ...articleOperations];
