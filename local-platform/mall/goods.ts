import type { Operation } from '../framework/operation';

/** The lists of goods, and each of them. */
export const goodsOperations: Operation[] = [];
