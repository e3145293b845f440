import type { QuarnelVtqServerApis } from '../../src/common-modules/quarnel-vtq/quarnel-vtq.server';
import { type Call, answersFor } from '../framework/operation';
import { membershipOf } from '../mall/memberships';
import type { Account } from '../people/accounts';

const answer = answersFor<QuarnelVtqServerApis>();

/** Who is examined and answers questionnaires: the person of the account that is in use at the health house. */
export const examineeOf = ({ account }: Call): Account => account;

/** The accounts of a family, and what the health house knows about each person. */
export const accountOperations = [
  answer('getUserInfo', 'POST', 'r', 'vtqPhysicalExaminationUserInfo/getUserInfo', (_params, call) => {
    const { name, faceUrl } = call.account;
    return { code: 0, userInfo: { name, faceUrl }, memberInfo: membershipOf(call) ?? {} };
  }),
];
