import type { CommonLoginServerApis, RegistrationForm, SentCode } from '../../src/core/login/common-login.server';
import { AuthenticationState, UserRoleType } from '../../src/core/login/user-detail-info';
import { type OpenCall, Refusal, WholeReply, answersFor, openOperation } from '../framework/operation';
import { worldPart } from '../framework/world';
import { recommenderOf } from '../my-info/invitations';
import { welcome } from '../points/points-records';
import { type Account, accounts, findAccount } from './accounts';

const answer = answersFor<CommonLoginServerApis>();

/** The SMS code of the sample world, whatever the phone. */
export const SMS_CODE = '246810';

/** Phone numbers to which a code was sent. */
const codesSent = worldPart(() => new Set<string>());

/**
 * Who authorised a WeChat login whose account is not bound to a phone yet. Any other code is the first sample person's, as
 * long as nobody has bound it.
 */
const NEW_WECHAT_CODE = /new/;

/** The ids of the WeChat user who has given a code. */
export const wechatIdentity = (code: string) => ({ unionId: `union-${code}`, openId: `open-${code}` });

/** Makes the session the account's, and answers with what the app keeps of it. */
function logIn({ world, session }: OpenCall, account: Account): WholeReply {
  world.sessions.set(session, { main: account.unionId, inUse: account.unionId });
  const { unionId, openId, roleType, bindWechat, bindPhone } = account;
  return new WholeReply({ unionId, openId, roleType, bindWechat, bindPhone, data: {} });
}

/** A code proves a phone number once. */
export function checkCode({ world }: OpenCall, phone: number | string | undefined, code: number | string) {
  if (!codesSent(world).has(String(phone)) || String(code) !== SMS_CODE) throw new Refusal('验证码错误');
  codesSent(world).delete(String(phone));
}

/** Says that a code was sent, never which one. */
export function sendCode({ world }: OpenCall, phone: number | string | undefined): SentCode {
  if (!/^1\d{10}$/.test(String(phone))) return { msg: '手机号码格式不正确' };
  codesSent(world).add(String(phone));
  return { verificationCode: 'sent' };
}

export function newAccount({ world }: OpenCall, more: Partial<Account>): Account {
  const userId = world.newId();
  const account: Account = {
    userId,
    name: `用户${userId}`,
    roleType: UserRoleType.All,
    authentication: AuthenticationState.NotVerified,
    unionId: `dexom-${userId}`,
    openId: '',
    password: '',
    jmessageUsername: `corvane_${userId}`,
    jmessagePassword: `messages-${userId}`,
    bindWechat: false,
    bindPhone: false,
    relatives: [],
    ...more,
  };
  accounts(world).push(account);
  return account;
}

export const loginOperations = [
  openOperation<{ phone: string; password: string }>('POST', 'e', 'phoneLogin', ({ phone, password }, call) => {
    const account = findAccount(call.world, (item) => item.phone === String(phone).trim());
    // Not 401, which would make the app log in again with the stored identity.
    // An account may have no password yet; nobody logs in to it with none.
    if (!account?.password || account.password !== password) throw new Refusal('手机号或密码错误', 400);
    return logIn(call, account);
  }),

  openOperation<{ unionId?: string; code?: string }>('POST', 'e', 'appFastLogin', ({ unionId, code }, call) => {
    if (unionId) {
      const account = findAccount(call.world, (item) => item.unionId === unionId);
      if (!account) throw new Refusal('请重新登录', 400);
      return logIn(call, account);
    }
    if (!code) throw new Refusal('微信授权失败', 400);
    const identity = wechatIdentity(code);
    const known = findAccount(call.world, ({ openId }) => openId === identity.openId);
    if (known) return logIn(call, known);
    const isNew = NEW_WECHAT_CODE.test(code);
    return logIn(call, isNew ? newAccount(call, { ...identity, bindWechat: true }) : accounts(call.world)[0]);
  }),

  openOperation<RegistrationForm, CommonLoginServerApis['registerUser']>('POST', 'h', 'registerUser', (form, call) => {
    const { name, phone, password, verificationCode } = form;
    if (findAccount(call.world, (item) => item.phone === String(phone))) throw new Refusal('该手机号已注册');
    checkCode(call, phone, verificationCode);
    const account = newAccount(call, { name: name.trim(), phone: String(phone), password, bindPhone: true });
    const { unionId, openId, roleType, userId } = account;
    logIn(call, account);
    welcome(call.world, userId, recommenderOf(call.world, account.phone));
    return { unionId, openId, roleType };
  }),

  answer('confirmUserInfo', 'POST', 'h', 'user/confirmInfo', ({ phone, password, verificationCode }, call) => {
    if (findAccount(call.world, (item) => item.phone === String(phone))) throw new Refusal('该手机号已绑定其他账号');
    checkCode(call, phone, verificationCode);
    // Who has come through WeChat is registered from now on.
    if (!call.account.bindPhone) welcome(call.world, call.account.userId, recommenderOf(call.world, String(phone)));
    Object.assign(call.account, { phone: String(phone), password, bindPhone: true });
  }),

  answer('bindRoleType', 'POST', 'h', 'user/', ({ roleType }, { account }) => {
    if (![UserRoleType.Doctor, UserRoleType.Assistant, UserRoleType.Patient].includes(roleType)) {
      throw new Refusal('账号类型不正确');
    }
    account.roleType = roleType;
  }),

  openOperation<{ phone: string }, SentCode>('PUT', 'h', 'message/sendVerificationCode', ({ phone }, call) =>
    sendCode(call, phone),
  ),

  openOperation<{ phone: string }, SentCode>(
    'PUT',
    'h',
    'message/sendVerificationCodeForPassword',
    ({ phone }, call) =>
      findAccount(call.world, (item) => item.phone === String(phone))
        ? sendCode(call, phone)
        : { msg: '该手机号未注册' },
  ),

  openOperation<RegistrationForm>('POST', 'h', 'user/changePassword', ({ phone, password, verificationCode }, call) => {
    const account = findAccount(call.world, (item) => item.phone === String(phone));
    if (!account) throw new Refusal('该手机号未注册');
    checkCode(call, phone, verificationCode);
    account.password = password;
  }),

  openOperation('POST', 'h', 'logout', (_params, { world, session }) => {
    world.sessions.delete(session);
  }),
];
