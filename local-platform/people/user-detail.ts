/*
 * Puts together what the app knows of the logged-in user: the account, then earnings, then scores
 * from the health record, where a later source wins over an earlier one. User id and phone are set
 * last, so they hold whatever the selection contains.
 */
import type { CommonLoginServerApis } from '../../src/core/login/common-login.server';
import { pickUserDetailInfo } from '../../src/core/login/user-detail-info';
import { answersFor } from '../framework/operation';
import type { World } from '../framework/world';
import { findRecord } from '../health-record/record';
import { healthOf } from '../health-record/scores';
import { earningsOf } from '../money';
import { type Account, phoneTo } from './accounts';

const answer = answersFor<CommonLoginServerApis>();

/** What the app keeps of the user. */
export const userDetailOf = (world: World, account: Account) => ({
  ...pickUserDetailInfo({
    ...account,
    ...earningsOf(world, account.userId),
    ...healthOf(findRecord(world, account.userId)),
  }),
  userId: account.userId,
  phone: phoneTo(account),
});

/**
 * The messaging password is added to this reply alone, so other callers of userDetailOf do not
 * pass it on.
 */
export const userDetailOperations = [
  answer('userDetailInfo', 'POST', 'h', 'user/', (_params, { world, account }) => ({
    ...userDetailOf(world, account),
    jmessagePassword: account.jmessagePassword,
  })),
];
