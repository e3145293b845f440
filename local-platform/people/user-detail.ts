import type { CommonLoginServerApis } from '../../src/core/login/common-login.server';
import { pickUserDetailInfo } from '../../src/core/login/user-detail-info';
import { answersFor } from '../framework/operation';
import { findRecord } from '../health-record/record';
import { healthOf } from '../health-record/scores';
import { earningsOf } from '../money';

const answer = answersFor<CommonLoginServerApis>();

export const userDetailOperations = [
  answer('userDetailInfo', 'POST', 'h', 'user/', (_params, { world, account }) => ({
    ...pickUserDetailInfo({
      ...account,
      ...earningsOf(world, account.userId),
      ...healthOf(findRecord(world, account.userId)),
    }),
    jmessagePassword: account.jmessagePassword,
  })),
];
