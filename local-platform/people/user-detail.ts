import { type UserDetailInfo, pickUserDetailInfo } from '../../src/core/login/user-detail-info';
import { operation } from '../framework/operation';
import { findRecord } from '../health-record/record';
import { healthOf } from '../health-record/scores';
import { earningsOf } from '../money';

export const userDetailOperations = [
  operation<object, UserDetailInfo>('POST', 'h', 'user/userDetailInfo', (_params, { world, account }) =>
    pickUserDetailInfo({
      ...account,
      ...earningsOf(world, account.userId),
      ...healthOf(findRecord(world, account.userId)),
    }),
  ),
];
