import type { Operation } from '../framework/operation';

/** Guest doctors, invitations and income. */
export const guestOperations: Operation[] = [];
