import { AuthenticationState, type UserDetailInfo, UserRoleType } from '../../src/core/login/user-detail-info';
import { workplaceNames } from '../dictionary/hospitals';
import { Refusal } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { type Person, crowdPerson, people } from './people';

export interface Account extends UserDetailInfo, Partial<Pick<Person, 'sex' | 'birthday' | 'condition'>> {
  userId: number;
  name: string;
  roleType: UserRoleType;
  unionId: string;
  openId: string;
  password: string;
  /** Of the account in the messaging service that `jmessageUsername` names. */
  jmessagePassword: string;
  bindWechat: boolean;
  bindPhone: boolean;
  /** For whoever has no number to log in by, as a child who is reached at that of a parent. */
  contactPhone?: string;
  /** Whose accounts this one may use. */
  relatives: Relative[];
}

interface Relative {
  unionId: string;
  /** What the relative is to the account's owner. */
  relation: string;
}

/** The password of every sample account. */
export const SAMPLE_PASSWORD = 'corvane123';

const relatives: Record<number, Relative[]> = { 1001: [{ unionId: 'union-1002', relation: '妻子' }] };

const phoneOf = ({ userId }: Person) => `138${String(userId).padStart(8, '0')}`;

function accountFor(person: Person): Account {
  const { userId, hospitalId, departmentId, positionId } = person;
  return {
    ...person,
    phone: phoneOf(person),
    password: SAMPLE_PASSWORD,
    unionId: `union-${userId}`,
    openId: `open-${userId}`,
    bindWechat: true,
    bindPhone: true,
    relatives: (relatives[userId] ?? []).map((relative) => ({ ...relative })),
    faceUrl: `/api/i/people/${userId}.svg`,
    jmessageUsername: `corvane_${userId}`,
    jmessagePassword: `messages-${userId}`,
    ...(hospitalId &&
      departmentId &&
      positionId && {
        doctorId: userId,
        hospitalValue: workplaceNames.hospital(hospitalId),
        departmentValue: workplaceNames.department(departmentId),
        positionValue: workplaceNames.position(positionId),
        workExperience: `从事${workplaceNames.department(departmentId)}临床工作多年，擅长慢性病的长期管理与随访。`,
      }),
    // Has registered by phone, and done nothing else yet.
    ...(person.roleType === UserRoleType.All && {
      unionId: `dexom-${userId}`,
      openId: '',
      bindWechat: false,
      faceUrl: '',
    }),
  };
}

/** Where somebody is reached. Others may be, too. */
export const phoneTo = ({ phone, contactPhone }: Account): string | undefined => phone ?? contactPhone;

export const accounts = worldPart(() => people.map(accountFor));

export const sampleLogins = people
  .filter(({ userId }) => userId % 1000 === 1)
  .map((person) => ({ name: person.name, phone: phoneOf(person), roleType: person.roleType }));

export function findAccount(world: World, test: (account: Account) => boolean): Account | undefined {
  return accounts(world).find(test);
}

/** The account of a user id, which may come as a number or as text. */
export function accountOf(world: World, userId: number | string | undefined): Account {
  const known = findAccount(world, (account) => String(account.userId) === String(userId));
  if (known) return known;
  const person = crowdPerson(Number(userId));
  if (!person) throw new Refusal('用户不存在');
  const account = accountFor(person);
  accounts(world).push(account);
  return account;
}

export const isVerified = ({ authentication }: Account): boolean =>
  authentication === AuthenticationState.VerifiedEstablished ||
  authentication === AuthenticationState.VerifiedNotEstablished;

/** Whether a keyword is found in the name, the department or the hospital. */
export const worksAt = ({ name, departmentValue = '', hospitalValue = '' }: Account, keyword = '') =>
  [name, departmentValue, hospitalValue].some((text) => text.includes(keyword));

export const doctorsBy = (world: World, keyword?: string): Account[] =>
  accounts(world).filter((account) => account.roleType === UserRoleType.Doctor && worksAt(account, keyword));

export function accountInUse(world: World, session: string): Account | undefined {
  const unionId = world.sessions.get(session)?.inUse;
  return unionId ? findAccount(world, (account) => account.unionId === unionId) : undefined;
}
