import type { CommonLoginServerApis } from '../../src/core/login/common-login.server';
import { pickUserDetailInfo } from '../../src/core/login/user-detail-info';
import { operation } from '../framework/operation';
import { findRecord } from '../health-record/record';
import { healthOf } from '../health-record/scores';
import { earningsOf } from '../money';

export const userDetailOperations = [
  operation<object, CommonLoginServerApis['userDetailInfo']>(
    'POST',
    'h',
    'user/userDetailInfo',
    (_params, { world, account }) => ({
      ...pickUserDetailInfo({
        ...account,
        ...earningsOf(world, account.userId),
        ...healthOf(findRecord(world, account.userId)),
      }),
      jmessagePassword: account.jmessagePassword,
    }),
  ),
];
