import type { UserRelationServer } from '../../src/common-modules/multi-account/multi-account.server';
import type { UserRelationServerApis } from '../../src/core/login/user-relation.server';
import { UserRoleType } from '../../src/core/login/user-detail-info';
import { type Call, Refusal, answersFor, operation } from '../framework/operation';
import { findRecord } from '../health-record/record';
import { type Account, findAccount } from './accounts';
import { newAccount } from './login';

const answer = answersFor<UserRelationServer>();

export const accountWith = ({ world }: Call, unionId: string) =>
  findAccount(world, (account) => account.unionId === unionId)!;

/** The account that has logged in, whichever is in use. */
export const mainAccount = (call: Call): Account => accountWith(call, call.world.sessions.get(call.session)!.main);

/** Another account of the user's, for somebody of the family. */
export function addRelative(call: Call, relation: string, { phone, ...person }: Partial<Account>): Account {
  const account = newAccount(call, {
    ...person,
    roleType: UserRoleType.Patient,
    // A phone number opens one account.
    ...(findAccount(call.world, (other) => other.phone === phone)
      ? { contactPhone: phone }
      : { phone, bindPhone: true }),
  });
  mainAccount(call).relatives.push({ unionId: account.unionId, relation });
  return account;
}

/** Has the session go on as the own account or as a relative's. */
export function actFor(call: Call, chosen: string): void {
  const { unionId: main, relatives } = mainAccount(call);
  if (chosen !== main && !relatives.some(({ unionId }) => unionId === chosen)) throw new Refusal('无法切换到该账号');
  call.world.sessions.set(call.session, { main, inUse: chosen });
}

const documents: Record<string, 'idCode' | 'passport' | 'pass' | 'otherpass'> = {
  SFZ: 'idCode',
  HZ: 'passport',
  TXZ: 'pass',
  QTZJ: 'otherpass',
};

/** Accounts of relatives. Whoever acts for one can go on to the next, or back, as the own account allows. */
export const relativeOperations = [
  answer('getUserRelationList', 'POST', 'h', 'userRelation/', (_params, call) => {
    const main = mainAccount(call);
    return [{ unionId: main.unionId, relation: '本人' }, ...main.relatives].map(({ unionId, relation }) => ({
      unionId,
      relationValue: relation,
      name: accountWith(call, unionId).name,
      selected: unionId === call.account.unionId,
    }));
  }),

  answer('saveUserRelation', 'POST', 'h', 'userRelation/', (form, call) => {
    const { name, relationName: relation, cardType, cardNumber, phone, sex, birthday } = form;
    if (!name.trim() || !relation) throw new Refusal('请填写亲属姓名和关系');
    if (!/^1\d{10}$/.test(phone)) throw new Refusal('手机号码格式不正确');
    const { userId } = addRelative(call, relation, { name, sex: sex === 1 ? '男' : '女', birthday, phone });
    const details = { gendor: String(sex), birthday, [documents[cardType]]: cardNumber };
    Object.assign(findRecord(call.world, userId).basicInformation, details);
  }),

  operation<{ chooseRelationUnionId: string; selfUnionId: string }, UserRelationServerApis['changeLoginUser']>(
    'POST',
    'h',
    'userRelation/changeLoginUser',
    ({ chooseRelationUnionId: chosen, selfUnionId }, call) => {
      // A relative who has logged in by the own phone has no way into the accounts of others.
      if (selfUnionId !== mainAccount(call).unionId) throw new Refusal('无法切换到该账号');
      actFor(call, chosen);
    },
  ),
];
