/*
 * Serves the choices for a doctor's profile and takes in the profile itself, in part or as a
 * whole. Workplace ids are checked against the dictionary and stored with their names. A form with
 * an identity card also starts an examination, which ends later on a timer and tells the doctor
 * the result.
 */
import { AuthenticationState } from '../src/core/login/user-detail-info';
import { departments, positions, workplaceNames } from './dictionary/hospitals';
import { type Call, Refusal, answersFor, operation } from './framework/operation';
import { notify } from './notifications';
import type { DoctorAuthenticationServerApis } from '../src/core/doctor/doctor-authentication.server';

const answer = answersFor<DoctorAuthenticationServerApis>();

/** How long somebody looks at what a doctor has sent. */
const EXAMINATION = 4000;

/** All that the pictures say is taken for true; a name that is none stands on no identity card. */
function examine({ world, account }: Call, userName: string) {
  account.authentication = AuthenticationState.Verifying;
  // At least two Chinese characters or middle dots, not counting spaces around them; a missing
  // name arrives as an empty text and fails.
  const isName = /^[\p{Script=Han}·]{2,}$/u.test(userName.trim());
  const end = () => {
    account.authentication = isName ? AuthenticationState.VerifiedNotEstablished : AuthenticationState.Failed;
    const text = isName
      ? '您的医生认证已通过，可以创建智慧社区了。'
      : '您的医生认证未通过：姓名与身份证不符，请核对后重新提交。';
    notify(world, account.userId, { jpushType: '3' }, text);
  };
  // Without unref the waiting timer would keep the Node process alive.
  setTimeout(end, EXAMINATION).unref();
}

export const doctorOperations = [
  operation('POST', 'h', 'doctor/getDepartment', () => departments),

  operation('POST', 'h', 'doctor/getPosition', () =>
    positions.map(({ id, name }) => ({ key: String(id), value: name })),
  ),

  answer('authenticationDoctor', 'POST', 'h', 'doctor/updateAuthenticationDoctor', (form, call) => {
    const { account } = call;
    // Changes are collected first and applied at the end, so an unknown id refuses the form
    // without leaving the account half changed.
    const changes: Partial<typeof account> = {};
    for (const kind of ['hospital', 'department', 'position'] as const) {
      const id = form[`${kind}Id`];
      if (!id) continue;
      const name = workplaceNames[kind](Number(id));
      if (!name) throw new Refusal('资料有误，请重新选择');
      // For the kind "hospital" and the id "313" this sets hospitalId to 313 and hospitalValue to
      // 南屏市中心医院.
      Object.assign(changes, { [`${kind}Id`]: Number(id), [`${kind}Value`]: name });
    }
    if (form.userName) changes.name = form.userName;
    // Only the whole form brings the identity card.
    if (form.idCardList) examine(call, form.userName ?? '');
    Object.assign(account, changes, { doctorId: account.userId });
  }),
];
