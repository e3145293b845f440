import { AuthenticationState, type UserDetailInfo, UserRoleType } from '../../src/core/login/user-detail-info';
import { Refusal } from '../framework/operation';
import { type World, worldPart } from '../framework/world';

export interface Account extends UserDetailInfo {
  userId: number;
  roleType: UserRoleType;
  unionId: string;
  openId: string;
  password: string;
  bindWechat: boolean;
  bindPhone: boolean;
  /** Union ids of the relatives whose accounts this one may use. */
  relatives: string[];
}

/** The password of every sample account. */
export const SAMPLE_PASSWORD = 'corvane123';

const person = (userId: number, name: string, roleType: UserRoleType, more: Partial<Account> = {}): Account => ({
  userId,
  name,
  roleType,
  phone: `1380000${userId}`,
  password: SAMPLE_PASSWORD,
  unionId: `union-${userId}`,
  openId: `open-${userId}`,
  bindWechat: true,
  bindPhone: true,
  relatives: [],
  faceUrl: `/api/i/people/${userId}.svg`,
  authentication: AuthenticationState.NotVerified,
  jmessageUsername: `corvane_${userId}`,
  healthScore: 82,
  healthScoreState: '良好',
  ...more,
});

const doctor = (userId: number, name: string, departmentValue: string, positionValue: string, balance: number) =>
  person(userId, name, UserRoleType.Doctor, {
    authentication: AuthenticationState.VerifiedEstablished,
    doctorId: userId,
    hospitalId: 301,
    hospitalValue: '江州市第一人民医院',
    departmentId: 12,
    departmentValue,
    positionId: 1,
    positionValue,
    workExperience: '从事临床工作二十余年，擅长慢性病的长期管理与随访。',
    doctorBalance: balance,
    doctorTotalIncome: balance * 4,
    doctorTotalWithdraw: balance * 3,
  });

/** The people of the sample world. The first of each role has its login printed at the start. */
const samplePeople = (): Account[] => [
  person(1001, '周建国', UserRoleType.Patient, { relatives: ['union-1002'] }),
  person(1002, '吴秀兰', UserRoleType.Patient, { healthScore: 74, healthScoreState: '尚可' }),
  person(1003, '郑浩然', UserRoleType.Patient, { healthScore: 91, healthScoreState: '优秀' }),
  person(1004, '欧阳慧敏', UserRoleType.Patient, { healthScore: 66, healthScoreState: '需努力' }),
  doctor(2001, '林若溪', '肾内科', '主任医师', 1280.5),
  doctor(2002, '陈思远', '心血管内科', '副主任医师', 640),
  person(3001, '何静', UserRoleType.Assistant, { authentication: AuthenticationState.VerifiedEstablished }),
  person(4001, '许明', UserRoleType.All, { faceUrl: '' }),
];

export const accounts = worldPart(samplePeople);

export const sampleLogins = samplePeople()
  .filter(({ userId }) => userId % 1000 === 1)
  .map(({ name, phone, roleType }) => ({ name, phone, roleType }));

export function findAccount(world: World, test: (account: Account) => boolean): Account | undefined {
  return accounts(world).find(test);
}

/** The account of a user id, which may come as a number or as text. */
export function accountOf(world: World, userId: number | string | undefined): Account {
  const found = findAccount(world, (account) => String(account.userId) === String(userId));
  if (!found) throw new Refusal('用户不存在');
  return found;
}

export function accountInUse(world: World, session: string): Account | undefined {
  const unionId = world.sessions.get(session);
  return unionId ? findAccount(world, (account) => account.unionId === unionId) : undefined;
}
