import type { UserDetailInfo } from '../src/core/login/user-detail-info';
import { OrderState } from '../src/core/payment/payment';
import { articles } from './articles/records';
import { daysAgo, now } from './framework/days';
import type { Call } from './framework/operation';
import { type World, worldPart } from './framework/world';
import { sampleOrders } from './mall/order-samples';
import { people } from './people/people';

const { NotPaid, Canceled, Refunded } = OrderState;

/** Money that came to somebody's account on the platform, or left it. */
export interface Booking {
  id: number;
  userId: number;
  /** "yyyy-MM-dd HH:mm:ss" */
  time: string;
  kind: 'recharge' | 'purchase' | 'refund' | 'income' | 'tax' | 'withdrawal';
  /** Cents; below zero for what left. */
  sum: number;
  /** What for, as the owner reads it. */
  subject: string;
  /** Cents that the platform has kept of an income; `sum` is what was left of it. */
  fee?: number;
  /** Who has paid an income, and in which community. */
  payer?: string;
  community?: string;
}

/** Everybody's money, oldest first: balances, incomes and bills all follow from it. */
export const bookings = worldPart(sampleBookings);

export function book(world: World, userId: number, entry: Omit<Booking, 'id' | 'userId' | 'time'>): Booking {
  const booking = { ...entry, id: world.newId(), userId, time: now() };
  bookings(world).push(booking);
  return booking;
}

/** What the platform keeps of every question and inquiry. The yearly fees of communities are all the doctors'. */
export const MANAGEMENT_SHARE = 0.2;
/** What it keeps of a reward. */
export const REWARD_SHARE = 0.1;

/** What comes to a doctor of so many cents that the user of the call has paid. */
export function earn({ world, account }: Call, userId: number, paid: number, what: Earned): void {
  if (paid) book(world, userId, { ...incomeOf(paid, what), payer: account.name });
}

interface Earned {
  subject: string;
  /** The name of the community in which it was earned. */
  community?: string;
  /** What the platform keeps. */
  share?: number;
}

function incomeOf(paid: number, { share = MANAGEMENT_SHARE, ...what }: Earned) {
  const fee = Math.round(paid * share);
  return { ...what, kind: 'income', sum: paid - fee, fee } as const;
}

/** What an income was before the platform took its share. */
export const paidFor = ({ sum, fee = 0 }: Booking): number => sum + fee;

/** The income tax that is withheld of a month's income, both in cents. */
function taxOn(income: number): number {
  const taxable = income < 400_000 ? Math.max(0, income - 80_000) : income * 0.8;
  // The rate goes by what is taxed, so that who earns more always keeps more.
  const [rate, deduction] = taxable <= 2_000_000 ? [0.2, 0] : taxable <= 5_000_000 ? [0.3, 200_000] : [0.4, 700_000];
  return Math.round(taxable * rate) - deduction;
}

/** Cents, of all kinds or of one. */
export function sumOf(world: World, userId: number, kind?: Booking['kind']): number {
  return total(bookings(world).filter((booking) => booking.userId === userId && (!kind || booking.kind === kind)));
}

export const total = (list: readonly Booking[], amount = ({ sum }: Booking) => sum) =>
  list.reduce((sum, booking) => sum + amount(booking), 0);

/** What a doctor earned and took out, in yuan, as the user's details show it. */
export function earningsOf(world: World, userId: number): Partial<UserDetailInfo> {
  const yuan = (kind?: Booking['kind']) => Math.abs(sumOf(world, userId, kind)) / 100;
  const incomeTotal = yuan('income');
  const incomeTaxTotal = yuan('tax');
  return {
    incomeTotal,
    incomeTaxTotal,
    netIncomeTotal: (incomeTotal * 100 - incomeTaxTotal * 100) / 100,
    withdrawalsTotal: yuan('withdrawal'),
    withdrawableTotal: yuan(),
    doctorBalance: yuan(),
    doctorTotalIncome: incomeTotal,
    doctorTotalWithdraw: yuan('withdrawal'),
  };
}

function sampleBookings(world: World): Booking[] {
  const list: Booking[] = [];
  const add = (userId: number, time: string, entry: Pick<Booking, 'kind' | 'sum' | 'subject'> & Partial<Booking>) =>
    list.push({ ...entry, id: 90_000 + list.length, userId, time });
  /** Through a payment app, so that the balance stays. */
  const pay = (userId: number, time: string, sum: number, subject: string) => {
    add(userId, time, { kind: 'recharge', sum, subject });
    add(userId, time, { kind: 'purchase', sum: -sum, subject });
  };
  const morning = (days: number) => `${daysAgo(days)} 09:30:00`;

  add(1001, morning(40), { kind: 'recharge', sum: 10_000, subject: '账户充值' });
  add(1002, morning(75), { kind: 'recharge', sum: 2_000, subject: '账户充值' });
  add(1002, morning(74), { kind: 'purchase', sum: -1_650, subject: '化验单解读' });

  // The question that the samples of the community tell of.
  const asked = `${daysAgo(12)} 08:15:00`;
  pay(1001, asked, 2_000, '在“肾友之家”提问');
  add(2001, asked, { ...incomeOf(2_000, { subject: '图文咨询', community: '肾友之家' }), payer: '周建国' });

  for (const { userId, createTime, order } of sampleOrders(world)) {
    const { state, sum, subject } = order;
    if (state === NotPaid || state === Canceled) continue;
    pay(userId, createTime, sum, subject);
    if (state !== Refunded) continue;
    // It goes back the way it came.
    add(userId, createTime, { kind: 'refund', sum, subject });
    add(userId, createTime, { kind: 'recharge', sum: -sum, subject });
  }

  for (const { authorId, createTime, rewards } of articles(world)) {
    for (const { userId, cents } of rewards) {
      pay(userId, createTime, cents, '文章赞赏');
      const payer = people.find((person) => person.userId === userId)!.name;
      if (authorId)
        add(authorId, createTime, { ...incomeOf(cents, { subject: '文章赞赏', share: REWARD_SHARE }), payer });
    }
  }

  const patients = people.filter(({ condition }) => condition && condition !== '健康');
  for (const { userId, positionId } of people.filter((person) => person.authentication === 1 && person.positionId)) {
    // A consultation a week for three months. The tax follows on the first of the next month.
    const own = () => list.filter((booking) => booking.userId === userId);
    for (let week = 12; week > 0; week--) {
      const fee = (positionId === 1 ? 30_000 : 20_000) + ((userId * week) % 7) * 1_000;
      const payer = patients[(userId + week) % patients.length];
      pay(payer.userId, morning(week * 7), fee, '图文咨询');
      add(userId, morning(week * 7), { ...incomeOf(fee, { subject: '图文咨询' }), payer: payer.name });
    }
    const today = daysAgo(0);
    for (const month of new Set(own().map(({ time }) => time.slice(0, 7)))) {
      const due = firstAfter(month);
      const tax = taxOn(
        total(
          own().filter(({ kind, time }) => kind === 'income' && time.startsWith(month)),
          paidFor,
        ),
      );
      if (due <= today && tax) add(userId, `${due} 00:00:00`, { kind: 'tax', sum: -tax, subject: '预扣缴个人所得税' });
    }
    // Half a year's savings went to the bank.
    const left = userId === 2001 ? 128_050 : 64_000;
    add(userId, morning(3), { kind: 'withdrawal', sum: left - total(own()), subject: '提现' });
  }
  return list.sort((one, other) => one.time.localeCompare(other.time));
}

/** The first day after a month "yyyy-MM", when it is settled. */
export function firstAfter(month: string): string {
  const [year, number] = month.split('-').map(Number);
  return number === 12 ? `${year + 1}-01-01` : `${year}-${String(number + 1).padStart(2, '0')}-01`;
}
