import type { Operation } from '../framework/operation';

/** Memberships and their benefits. What they cost stands among the commodities. */
export const membershipOperations: Operation[] = [];
