import type { VtqUserInfo } from '../../src/common-modules/quarnel-vtq/accounts';
import type { QuarnelVtqServerApis } from '../../src/common-modules/quarnel-vtq/quarnel-vtq.server';
import { type Call, answersFor } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { membershipOf } from '../mall/memberships';
import type { Account } from '../people/accounts';
import { identityNumber } from '../people/people';

const answer = answersFor<QuarnelVtqServerApis>();

/** Who is examined and answers questionnaires: the person of the account that is in use at the health house. */
export const examineeOf = ({ account }: Call): Account => account;

/** By user id. */
const profiles = worldPart(() => new Map<number, VtqUserInfo>());
/** Has never been at the health house. */
const NEWCOMER = 2002;

/** What the health house knows of somebody, which need not be what the account says. */
export function profileOf(world: World, { userId, name, faceUrl, phone, sex, birthday }: Account): VtqUserInfo {
  const known = profiles(world).get(userId);
  if (known) return known;
  const details =
    userId !== NEWCOMER && sex && birthday
      ? { gender: sex === '男' ? 1 : 2, birth: birthday, idCardNo: identityNumber({ userId, sex, birthday }) }
      : { gender: 0, birth: '', idCardNo: '' };
  const profile = { name, faceUrl, phone, ...details };
  profiles(world).set(userId, profile);
  return profile;
}

/** The accounts of a family, and what the health house knows about each person. */
export const accountOperations = [
  answer('getUserInfo', 'POST', 'r', 'vtqPhysicalExaminationUserInfo/getUserInfo', (_params, call) => ({
    code: 0,
    userInfo: profileOf(call.world, examineeOf(call)),
    memberInfo: membershipOf(call) ?? {},
  })),

  answer('checkUserInfo', 'POST', 'r', 'vtqPhysicalExaminationUserInfo/checkHealthHouseUserInfo', (_params, call) => {
    const { phone, gender, birth: birthday } = profileOf(call.world, examineeOf(call));
    return { checkResultFlag: !!(phone && gender && birthday), phone, gender, birthday };
  }),

  answer<'updateUserInfo', VtqUserInfo>(
    'updateUserInfo',
    'POST',
    'r',
    'vtqPhysicalExaminationUserInfo/updateUserInfo',
    (info, call) => {
      Object.assign(profileOf(call.world, examineeOf(call)), info);
      return { code: 0 };
    },
  ),
];
