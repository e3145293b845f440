/*
 * Lets users change their doctor's profile, their patient's data and the WeChat identity bound to
 * their account. Each operation makes its checks on the input before it writes to the account.
 * Phone number and union id are also keys elsewhere, for invitations, sessions and relatives, so
 * whatever refers to the old value is moved along with the account.
 */
import type { MyInfoServer } from '../../src/common-modules/my-info/my-info.server';
import type { Account } from '../people/accounts';
import { type Call, Refusal, WholeReply, answersFor, operation } from '../framework/operation';
import type { World } from '../framework/world';
import { findRecord } from '../health-record/record';
import { accounts, findAccount, phoneTo } from '../people/accounts';
import { checkCode, wechatIdentity } from '../people/login';
import { keepInvitation } from './invitations';

const answer = answersFor<MyInfoServer>();

/** A phone number opens one account. */
function checkFree({ world, account }: Call, phone: string) {
  if (!/^1\d{10}$/.test(phone)) throw new Refusal('手机号码格式不正确');
  const owner = findAccount(world, (item) => item.phone === phone);
  // Finding the caller's own account is fine, so sending the present number again is not refused.
  if (owner && owner !== account) throw new Refusal('该手机号已绑定其他账号');
}

/** Everybody's session, and everybody's list of relatives, follows. */
function changeUnionId(world: World, account: Account, unionId: string) {
  // Kept because both loops look for the old value.
  const former = account.unionId;
  for (const session of world.sessions.values()) {
    // The two fields are compared separately, since a session may have one account as `main` and
    // another in use; only the one that matches changes.
    if (session.main === former) session.main = unionId;
    if (session.inUse === former) session.inUse = unionId;
  }
  for (const relative of accounts(world).flatMap(({ relatives }) => relatives)) {
    if (relative.unionId === former) relative.unionId = unionId;
  }
  account.unionId = unionId;
}

/** What users change of their own accounts. */
export const ownDataOperations = [
  answer('saveOrUpdateDoctor', 'POST', 'h', 'doctor/', ({ id, ...change }, call) => {
    const { account } = call;
    // Compared as texts, so 7 and "7" are the same id. An account without a doctor id is refused
    // whatever it sends.
    if (!account.doctorId || String(id) !== String(account.doctorId)) throw new Refusal('您不能修改该医生的资料');
    if ('phone' in change) checkFree(call, change.phone);
    if ('workExperience' in change && change.workExperience.length > 500) throw new Refusal('简介不能超过500字');
    // Has to come before the loop, which overwrites `account.phone`, the key of the invitation. It
    // also follows the length check, so a refused profile moves no invitation.
    if ('phone' in change) keepInvitation(call.world, account.phone, change.phone);
    // Nothing else: the same record says whether the doctor is verified.
    for (const field of ['faceUrl', 'phone', 'workExperience'] as const) {
      // A field that was not sent stays as it is, while one sent as an empty text is stored empty.
      if (field in change) account[field] = (change as Record<typeof field, string>)[field];
    }
  }),

  answer('saveOrUpdatPatient', 'POST', 'h', 'user/saveOrUpdatePatient', (form, call) => {
    const { account, world } = call;
    const { faceUrl, name, verificationCode } = form;
    const phone = String(form.phone);
    // The verification code is asked for only when the number changes; saving just a name or
    // picture needs none.
    if (phone !== String(phoneTo(account) ?? '')) {
      checkFree(call, phone);
      checkCode(call, phone, verificationCode);
      keepInvitation(world, account.phone, phone);
      account.phone = phone;
    }
    Object.assign(account, { faceUrl, name });
    // The health record holds its own copy of the name, which would otherwise keep the old one.
    findRecord(world, account.userId).basicInformation.name = name;
  }),

  operation<{ code: string }>('POST', 'h', 'user/bindUnionidInApp', ({ code }, { world, account }) => {
    const identity = wechatIdentity(code);
    const owner = findAccount(world, ({ openId }) => openId === identity.openId);
    if (owner && owner !== account) throw new Refusal('该微信号已绑定其他账号');
    // The union id is set through this function and not in the assignment below, so that sessions
    // and relatives do not keep pointing to the old one.
    changeUnionId(world, account, identity.unionId);
    Object.assign(account, { openId: identity.openId, bindWechat: true });
    return new WholeReply(identity);
  }),
];
