import { AuthenticationState } from '../src/core/login/user-detail-info';
import { departments, positions, workplaceNames } from './dictionary/hospitals';
import { Refusal, answersFor, operation } from './framework/operation';
import type { DoctorAuthenticationServerApis } from '../src/core/doctor/doctor-authentication.server';

const answer = answersFor<DoctorAuthenticationServerApis>();

export const doctorOperations = [
  operation('POST', 'h', 'doctor/getDepartment', () => departments),

  operation('POST', 'h', 'doctor/getPosition', () =>
    positions.map(({ id, name }) => ({ key: String(id), value: name })),
  ),

  answer('authenticationDoctor', 'POST', 'h', 'doctor/updateAuthenticationDoctor', (form, { account }) => {
    const changes: Partial<typeof account> = {};
    for (const kind of ['hospital', 'department', 'position'] as const) {
      const id = form[`${kind}Id`];
      if (!id) continue;
      const name = workplaceNames[kind](Number(id));
      if (!name) throw new Refusal('资料有误，请重新选择');
      Object.assign(changes, { [`${kind}Id`]: Number(id), [`${kind}Value`]: name });
    }
    if (form.userName) changes.name = form.userName;
    // Only the whole form brings the identity card, and somebody has to examine it.
    if (form.idCardList) changes.authentication = AuthenticationState.Verifying;
    Object.assign(account, changes);
  }),
];
