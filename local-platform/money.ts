import type { UserDetailInfo } from '../src/core/login/user-detail-info';
import { daysAgo, now } from './framework/days';
import { type World, worldPart } from './framework/world';
import { people } from './people/people';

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
}

/** Everybody's money, oldest first: balances, incomes and bills all follow from it. */
export const bookings = worldPart(sampleBookings);

export function book(world: World, userId: number, entry: Pick<Booking, 'kind' | 'sum' | 'subject'>): Booking {
  const booking = { ...entry, id: world.newId(), userId, time: now() };
  bookings(world).push(booking);
  return booking;
}

/** Cents, of all kinds or of one. */
export function sumOf(world: World, userId: number, kind?: Booking['kind']): number {
  return bookings(world)
    .filter((booking) => booking.userId === userId && (!kind || booking.kind === kind))
    .reduce((sum, booking) => sum + booking.sum, 0);
}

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

function sampleBookings(): Booking[] {
  const list: Booking[] = [];
  const add = (userId: number, days: number, kind: Booking['kind'], sum: number, subject: string) =>
    list.push({ id: 90_000 + list.length, userId, time: `${daysAgo(days)} 09:30:00`, kind, sum, subject });

  add(1001, 40, 'recharge', 10_000, '账户充值');
  add(1002, 75, 'recharge', 2_000, '账户充值');
  add(1002, 74, 'purchase', -1_650, '化验单解读');

  for (const { userId, positionId } of people.filter((person) => person.authentication === 1 && person.positionId)) {
    // A consultation a week for three months; half a year's savings went to the bank.
    for (let week = 12; week > 0; week--) {
      const fee = (positionId === 1 ? 30_000 : 20_000) + ((userId * week) % 7) * 1_000;
      add(userId, week * 7, 'income', fee, '图文咨询收入');
      add(userId, week * 7, 'tax', -fee / 10, '预扣缴个人所得税');
    }
    const left = userId === 2001 ? 128_050 : 64_000;
    const earned = list.reduce((sum, booking) => sum + (booking.userId === userId ? booking.sum : 0), 0);
    add(userId, 3, 'withdrawal', left - earned, '提现到银行卡');
  }
  return list.sort((one, other) => one.time.localeCompare(other.time));
}
