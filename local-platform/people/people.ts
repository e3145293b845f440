/*
 * Builds the sample people: fixed tables of patients, doctors and assistants, and a crowd worked
 * out from the user id alone. Rows of each table pass through one function that makes a patient,
 * and the other roles then overwrite what differs. Crowd members are not in the fixed list, so a
 * lookup by id has to try both. Identity numbers are derived from the same fields.
 */
import { checkCharacter } from '../../src/core/person/id-card-utils';
import { AuthenticationState, UserRoleType } from '../../src/core/login/user-detail-info';

/** What a patient is treated for; the health record follows from it. */
export type Condition = '高血压' | '2型糖尿病' | '肾移植' | '慢性肾炎' | '甲状腺功能减退' | '健康';

/** Somebody of the sample world, as the platform first knew them. */
export interface Person {
  userId: number;
  name: string;
  sex: '男' | '女';
  /**
   * Written yyyy-MM-dd: the identity number drops the hyphens to get eight digits, and portraits
   * compare it as text.
   */
  birthday: string;
  roleType: UserRoleType;
  /** Missing while nothing is known of the person's health. */
  condition?: Condition;
  authentication: AuthenticationState;
  /** Of a doctor. */
  hospitalId?: number;
  departmentId?: number;
  positionId?: number;
}

const { VerifiedEstablished, VerifiedNotEstablished, Verifying, NotVerified, Failed } = AuthenticationState;

type PatientRow = [userId: number, name: string, sex: Person['sex'], birthday: string, condition: Condition];

const patients: PatientRow[] = [
  [1001, '周建国', '男', '1958-03-12', '2型糖尿病'],
  [1002, '吴秀兰', '女', '1961-10-08', '甲状腺功能减退'],
  [1003, '郑浩然', '男', '1995-07-23', '健康'],
  [1004, '欧阳慧敏', '女', '1987-01-26', '肾移植'],
  [1005, '冯国强', '男', '1969-05-17', '肾移植'],
  [1006, '蒋玉梅', '女', '1964-12-03', '慢性肾炎'],
  [1007, '沈立新', '男', '1972-08-29', '高血压'],
  [1008, '韩雪', '女', '1990-02-14', '甲状腺功能减退'],
  [1009, '杨德胜', '男', '1951-11-20', '高血压'],
  [1010, '朱丽娟', '女', '1978-06-05', '2型糖尿病'],
  [1011, '秦志远', '男', '1983-09-11', '肾移植'],
  [1012, '尤美华', '女', '1956-04-27', '高血压'],
  [1013, '许家豪', '男', '1998-01-30', '慢性肾炎'],
  [1014, '何桂英', '女', '1948-07-16', '2型糖尿病'],
  [1015, '吕文博', '男', '1975-03-08', '肾移植'],
  [1016, '施晓燕', '女', '1986-10-22', '健康'],
  [1017, '张铁柱', '男', '1963-02-19', '高血压'],
  [1018, '孔令仪', '女', '1992-12-12', '慢性肾炎'],
  [1019, '曹建华', '男', '1967-08-01', '2型糖尿病'],
  [1020, '阿依古丽·买买提', '女', '1980-05-09', '肾移植'],
];

type DoctorRow = [
  userId: number,
  name: string,
  sex: Person['sex'],
  birthday: string,
  hospitalId: number,
  departmentId: number,
  positionId: number,
  authentication: AuthenticationState,
];

const doctors: DoctorRow[] = [
  [2001, '林若溪', '女', '1976-05-30', 301, 12, 1, VerifiedEstablished],
  [2002, '陈思远', '男', '1980-12-02', 301, 13, 2, VerifiedEstablished],
  [2003, '孙立群', '男', '1968-09-14', 301, 15, 1, VerifiedEstablished],
  [2004, '高远', '男', '1982-03-25', 301, 14, 2, VerifiedEstablished],
  [2005, '苏婉清', '女', '1979-07-07', 303, 16, 1, VerifiedEstablished],
  [2006, '马骏', '男', '1974-11-18', 306, 17, 1, VerifiedEstablished],
  [2007, '叶知秋', '女', '1985-09-23', 302, 5, 3, VerifiedEstablished],
  [2008, '钱伯年', '男', '1959-01-06', 304, 6, 1, VerifiedEstablished],
  [2009, '温如玉', '女', '1984-04-15', 305, 4, 2, VerifiedNotEstablished],
  [2010, '罗毅', '男', '1988-06-28', 311, 19, 3, Verifying],
  [2011, '宋词', '女', '1991-10-10', 307, 18, 4, NotVerified],
  [2012, '梁栋', '男', '1987-02-03', 312, 7, 3, Failed],
];

const assistants: [userId: number, name: string, sex: Person['sex'], birthday: string, state: AuthenticationState][] = [
  [3001, '何静', '女', '1990-08-17', VerifiedEstablished],
  [3002, '田小雨', '女', '1996-03-21', Verifying],
];

/**
 * Also the base for the other roles: they fill the row with 健康, spread the result first and set
 * their own role after it, since the later property wins.
 */
const personOf = ([userId, name, sex, birthday, condition]: PatientRow): Person => {
  return { userId, name, sex, birthday, condition, roleType: UserRoleType.Patient, authentication: NotVerified };
};

/** The first of each role has its login printed at the start. */
export const people: readonly Person[] = [
  ...patients.map(personOf),
  ...doctors.map(([userId, name, sex, birthday, hospitalId, departmentId, positionId, authentication]): Person => ({
    ...personOf([userId, name, sex, birthday, '健康']),
    roleType: UserRoleType.Doctor,
    authentication,
    hospitalId,
    departmentId,
    positionId,
  })),
  ...assistants.map(([userId, name, sex, birthday, authentication]): Person => ({
    ...personOf([userId, name, sex, birthday, '健康']),
    roleType: UserRoleType.Assistant,
    authentication,
  })),
  // Has just registered.
  { ...personOf([4001, '许明', '男', '1989-09-09', '健康']), condition: undefined, roleType: UserRoleType.All },
];

const surnames = [...'王李张刘陈杨赵黄周吴徐孙胡朱高林何郭马罗梁宋郑谢韩唐冯于董萧程曹袁邓许傅沈曾彭吕'];
const givenNames = {
  男: '伟 强 磊 军 勇 杰 涛 明 超 刚 平 辉 鹏 华 飞 鑫 波 斌 宇 浩 凯 健 俊 志强 建军 国华 海涛 文斌 子轩 德福',
  女: '芳 娜 敏 静 丽 艳 娟 霞 燕 玲 桂兰 秀珍 雪梅 丹 萍 红 颖 琳 慧 倩 婷 玉兰 凤英 淑芬 晓红 佳怡 梦瑶 雅静 春梅 月娥',
};
/**
 * 高血压 stands twice, so it falls to two in seven. Seven is odd, so each condition goes to men and
 * women in turn.
 */
const conditions: Condition[] = ['高血压', '肾移植', '2型糖尿病', '慢性肾炎', '高血压', '甲状腺功能减退', '健康'];

/** Everybody else: patients who fill large communities, each made when somebody first asks for them. */
const CROWD_START = 10_001;
const MOST_CROWD = 1000;

export function crowdPerson(userId: number): Person | undefined {
  const place = userId - CROWD_START;
  // The negation also turns away NaN, which fails both comparisons. Ids from 10001 to 11000 pass.
  if (!(place >= 0 && place < MOST_CROWD)) return undefined;
  const sex = place % 2 ? '女' : '男';
  // No two of them have the same name.
  const turn = Math.floor(place / 2);
  const given = givenNames[sex].split(' ');
  // The surname comes round again after 40 turns, and the added quotient then moves the given name
  // on by 41 places instead of 40. Turn 0 gives 王伟 and turn 40 gives 王辉. Without it, turn 120
  // would be 王伟 again, as 120 divides by the 30 given names.
  const name = surnames[turn % surnames.length] + given[(turn + Math.floor(turn / surnames.length)) % given.length];
  const twoDigits = (number: number) => String(number + 1).padStart(2, '0');
  // Years run from 1940 to 2004, and days stop at 28, so the date exists in each month. Place 3
  // gives 1986-04-06.
  const birthday = `${1940 + ((place * 37) % 65)}-${twoDigits((place * 5) % 12)}-${twoDigits((place * 11) % 28)}`;
  return personOf([userId, name, sex, birthday, conditions[place % conditions.length]]);
}

/**
 * A count above 1000 is cut to 1000, and zero or less gives an empty list, so crowdPerson knows
 * each id returned.
 */
export const crowdIds = (count: number) =>
  Array.from({ length: Math.min(count, MOST_CROWD) }, (_, n) => CROWD_START + n);

/** A resident identity number with its right check character. */
export function identityNumber({ userId, sex, birthday }: Pick<Person, 'userId' | 'sex' | 'birthday'>): string {
  // Odd for men and even for women, as the standard for these numbers wants. User 1001, a man,
  // gets 1 * 2 + 1, padded to 003. Ids that differ by a multiple of 500 share this part if the sex
  // is the same, and then only the birthday tells them apart.
  const order = String(((userId % 500) * 2 + (sex === '男' ? 1 : 0)) % 1000).padStart(3, '0');
  const digits = `330102${birthday.replaceAll('-', '')}${order}`;
  return digits + checkCharacter(digits);
}
