/*
 * Keeps the health house's view of people, and lists, adds and switches between the accounts of a
 * family. profileOf puts a profile together from the account, the health record and what people
 * have told the health house, and most replies here are built from it. Writing goes through tell,
 * while a changed name or contact phone is also put on the account.
 */
import type { SubAccount, VtqUserInfo } from '../../src/common-modules/quarnel-vtq/accounts';
import type { QuarnelVtqServerApis } from '../../src/common-modules/quarnel-vtq/quarnel-vtq.server';
import type { Id } from '../../src/core/http/server-reply';
import type { ChangedAccount } from '../../src/core/login/user-relation.server';
import { Refusal, answersFor, operation } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { vipMembershipOf } from '../mall/memberships';
import { findRecord } from '../health-record/record';
import { type Account, accountOf, phoneTo } from '../people/accounts';
import { accountWith, actFor, addRelative, mainAccount } from '../people/relatives';
import { userDetailOf } from '../people/user-detail';

const answer = answersFor<QuarnelVtqServerApis>();
const done = { code: 0 };

/** What people have told the health house themselves, by user id. */
const told = worldPart(() => new Map<number, Partial<VtqUserInfo>>());
/** Has never been at the health house. */
const NEWCOMER = 2002;

/** What the health house knows of somebody, which need not be what the account says. */
export function profileOf(world: World, account: Account): VtqUserInfo {
  const { userId, name, faceUrl, sex, birthday } = account;
  const { idCode: idCardNo = '' } = findRecord(world, userId).basicInformation;
  // Sex and birthday count only together: if either is missing, gender is 0 and the identity
  // number is left empty as well.
  const details =
    userId !== NEWCOMER && sex && birthday
      ? { gender: sex === '男' ? 1 : 2, birth: birthday, idCardNo }
      : { gender: 0, birth: '', idCardNo: '' };
  // Name and picture are those of the account, wherever they were changed.
  return { phone: phoneTo(account), ...details, ...told(world).get(userId), name, faceUrl };
}

/**
 * Merges into what was told before. A field that info contains wins even if it is empty; one that
 * it lacks keeps its old value.
 */
function tell(world: World, { userId }: Account, info: Partial<VtqUserInfo>): void {
  told(world).set(userId, { ...told(world).get(userId), ...info });
}

/** The accounts of a family, and what the health house knows about each person. */
export const accountOperations = [
  answer('getUserInfo', 'POST', 'r', 'vtqPhysicalExaminationUserInfo/getUserInfo', (_params, call) => ({
    code: 0,
    userInfo: profileOf(call.world, call.account),
    memberInfo: vipMembershipOf(call) ?? {},
  })),

  answer('checkUserInfo', 'POST', 'r', 'vtqPhysicalExaminationUserInfo/checkHealthHouseUserInfo', (_params, call) => {
    const { phone, gender, birth: birthday } = profileOf(call.world, call.account);
    // True only if all three are known; gender 0 stands for unknown and counts as missing.
    return { checkResultFlag: !!(phone && gender && birthday), phone, gender, birthday };
  }),

  answer<'updateUserInfo', VtqUserInfo>(
    'updateUserInfo',
    'POST',
    'r',
    'vtqPhysicalExaminationUserInfo/updateUserInfo',
    (info, { world, account }) => {
      // The name has to go on the account, because profileOf puts the account's name over whatever
      // was told. An empty one is ignored.
      if (info.name) account.name = info.name;
      if (info.phone) account.contactPhone = info.phone;
      tell(world, account, info);
      return done;
    },
  ),

  answer('subAccountList', 'POST', 'r', 'subAccount/list', (_params, call) => {
    const main = mainAccount(call);
    // The main account comes first, followed by its relatives, whichever of them is in use.
    const family = [main, ...main.relatives.map(({ unionId }) => accountWith(call, unionId))];
    return {
      ...done,
      list: family.map((account): SubAccount => {
        const { name, phone } = profileOf(call.world, account);
        const { userId } = account;
        // accountType is 0 for the main account and 1 for a relative. Both comparisons are by
        // identity, so they rely on accountWith returning the stored account and not a copy.
        return { userId, name, phone, accountType: Number(account !== main), selected: account === call.account };
      }),
    };
  }),

  operation<{ targetUserId: Id }, ChangedAccount>('POST', 'r', 'subAccount/changeAccount', ({ targetUserId }, call) => {
    const chosen = accountOf(call.world, targetUserId);
    actFor(call, chosen.unionId);
    return { ...done, examUserInfo: userDetailOf(call.world, chosen) };
  }),

  answer('addSubAccount', 'POST', 'r', 'subAccount/add', ({ name, phone, gender, birth, idCardNo }, call) => {
    // Eleven digits beginning with 1. A missing number is tested as empty text and refused, before
    // any account is made.
    if (!/^1\d{10}$/.test(phone ?? '')) throw new Refusal('手机号码格式不正确');
    // Any gender other than 1 or 2 leaves the sex open.
    const sex = gender === 1 ? '男' : gender === 2 ? '女' : undefined;
    const person = { name: name || '亲友', phone: phone!, sex, birthday: birth! } as const;
    const account = addRelative(call, '亲友', person);
    // The details go into the health record as well, where profileOf reads idCode. The key gendor
    // is spelled as the record has it.
    Object.assign(findRecord(call.world, account.userId).basicInformation, {
      gendor: gender ? String(gender) : '',
      birthday: birth,
      idCode: idCardNo,
    });
    tell(call.world, account, { phone, gender, birth, idCardNo });
    return done;
  }),
];
