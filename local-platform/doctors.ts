import type { DoctorAuthenticationForm } from '../src/core/doctor/doctor-authentication.server';
import { AuthenticationState } from '../src/core/login/user-detail-info';
import { Refusal, operation } from './framework/operation';
import { hospitals } from './health-record/catalogue';

const departments = [
  { id: 1, pId: 0, name: '全部科室' },
  { id: 2, pId: 0, name: '内科' },
  { id: 3, pId: 0, name: '外科' },
  { id: 4, pId: 0, name: '妇产科' },
  { id: 5, pId: 0, name: '儿科' },
  { id: 6, pId: 0, name: '中医科' },
  { id: 7, pId: 0, name: '康复医学科' },
  { id: 12, pId: 2, name: '肾内科' },
  { id: 13, pId: 2, name: '心血管内科' },
  { id: 14, pId: 3, name: '泌尿外科' },
  { id: 15, pId: 3, name: '器官移植科' },
];

const positions = ['主任医师', '副主任医师', '主治医师', '住院医师'].map((value, index) => ({
  key: String(index + 1),
  value,
}));

/** The names behind the ids of a form. */
const names = {
  hospital: new Map(hospitals.map(({ hospitalId, hospitalName }) => [hospitalId, hospitalName])),
  department: new Map(departments.map(({ id, name }) => [id, name])),
  position: new Map(positions.map(({ key, value }) => [Number(key), value])),
};

export const doctorOperations = [
  operation('POST', 'h', 'doctor/getDepartment', () => departments),

  operation('POST', 'h', 'doctor/getPosition', () => positions),

  operation<Partial<DoctorAuthenticationForm>>(
    'POST',
    'h',
    'doctor/updateAuthenticationDoctor',
    (form, { account }) => {
      const changes: Partial<typeof account> = {};
      for (const kind of ['hospital', 'department', 'position'] as const) {
        const id = form[`${kind}Id`];
        if (!id) continue;
        const name = names[kind].get(Number(id));
        if (!name) throw new Refusal('资料有误，请重新选择');
        Object.assign(changes, { [`${kind}Id`]: Number(id), [`${kind}Value`]: name });
      }
      if (form.userName) changes.name = form.userName;
      // Only the whole form brings the identity card, and somebody has to examine it.
      if (form.idCardList) changes.authentication = AuthenticationState.Verifying;
      Object.assign(account, changes);
    },
  ),
];
