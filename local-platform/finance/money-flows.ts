/*
 * Shows an account's bookings as money flows and takes requests for withdrawals. Bookings are
 * picked by owner and kind, turned into lines by flowOf, sorted newest first and only then cut
 * into pages. Doctors also get one computed line for each settled month in which they had income.
 * Amounts stay in signed cents until yuan converts them for the reply, and a withdrawal is written
 * back as a negative booking, which the same lists then show.
 */
import type { MoneyFlowRecord } from '../../src/common-modules/finance/finance';
import type { FinanceServerApis } from '../../src/common-modules/finance/finance.server';
import { daysAgo } from '../framework/days';
import { type Call, Refusal, answersFor, pageOf } from '../framework/operation';
import { type Booking, book, bookings, firstAfter, paidFor, sumOf, total } from '../money';
import { checkCode } from '../people/login';
import { bankCardsOf, done } from './bank-cards';

const answer = answersFor<FinanceServerApis>();

const monthOf = ({ time }: Booking) => time.slice(0, 7);

const own = ({ world, account }: Call, ...kinds: Booking['kind'][]) =>
  bookings(world).filter(({ userId, kind }) => userId === account.userId && kinds.includes(kind));

/**
 * Drops the sign as well: -12345 becomes 123.45. Add up signed cents before calling this; the
 * direction of a line is told by `transferType`.
 */
const yuan = (cents: number) => Math.abs(cents) / 100;

/** Whether a month has been settled, on the first of the next one. */
const isSettled = (month: string) => firstAfter(month) <= daysAgo(0);

const newestFirst = (one: Dated, other: Dated) => other.at.localeCompare(one.at);
/**
 * `at` is the sort key that both kinds of line share, because a monthly settlement sets no
 * `createTime`.
 */
type Dated = MoneyFlowRecord & { at: string };

/** The codes by which the app knows lines that came or went from months that were settled. */
const LINE = 1;
const MONTH = 17;

function flowOf(booking: Booking): Dated {
  const { kind, time, subject, sum, payer = '', community = '', fee = 0 } = booking;
  const line = { typeInt: LINE, at: time, createTime: time, type: subject, userName: payer, circleName: community };
  if (kind === 'income') {
    const state = isSettled(monthOf(booking)) ? '已结算' : '未结算';
    const paid = { money: yuan(paidFor(booking)), managementExpense: yuan(fee) };
    return { ...line, ...paid, transferType: 1, state };
  }
  // Days are compared as text. A withdrawal of today or yesterday is still on its way; one made
  // two days ago equals the limit and counts as arrived.
  const isOnItsWay = kind === 'withdrawal' && time.slice(0, 10) > daysAgo(2);
  // Income has returned above, so among the kinds that the callers pass, only a refund reaches the
  // fallback.
  const state = { purchase: '已支付', withdrawal: isOnItsWay ? '处理中' : '已到账' }[kind as string] ?? '已退款';
  return { ...line, money: yuan(sum), transferType: sum > 0 ? 1 : 2, state };
}

/** What a month's lines add up to, with the tax that was withheld on its end. */
function settlementOf(month: string, call: Call): Dated {
  const incomes = own(call, 'income').filter((booking) => monthOf(booking) === month);
  const end = `${firstAfter(month)} 00:00:00`;
  // Tax belongs to a month only if it is booked at exactly midnight on the first of the next. Its
  // sign is kept because the net figure adds it: incomes of 50000 cents and a tax of -3000 give
  // 470 yuan.
  const tax = total(own(call, 'tax').filter(({ time }) => time === end));
  return {
    typeInt: MONTH,
    at: end,
    time: month,
    title: '月度结算',
    incomeTotalMonthly: yuan(total(incomes, paidFor)),
    managementExpenseTotalMonthly: yuan(total(incomes, ({ fee = 0 }) => fee)),
    incomeTaxTotalMonthly: yuan(tax),
    netIncomeTotalMonthly: yuan(total(incomes) + tax),
    fullTime: end,
    state: '已结算',
  };
}

export const moneyFlowOperations = [
  answer('doctorMoneyFlow', 'POST', 'h', 'moneyFlow/', (page, call) => {
    // The set leaves one entry per month however many incomes it has. Months without income get no
    // settlement line.
    const months = [...new Set(own(call, 'income').map(monthOf))].filter(isSettled);
    const lines = [
      ...own(call, 'income', 'withdrawal').map(flowOf),
      ...months.map((month) => settlementOf(month, call)),
    ];
    return pageOf(lines.sort(newestFirst), page);
  }),

  answer('patientMoneyFlow', 'POST', 'h', 'moneyFlow/', (page, call) =>
    pageOf(own(call, 'purchase', 'refund').map(flowOf).sort(newestFirst), page),
  ),

  answer('applyWithdrawalConfig', 'POST', 'h', 'moneyFlow/', (_params, call) => {
    // These sums are negative, and yuan turns their total into the positive figure in the reply.
    const thisMonth = own(call, 'withdrawal').filter((booking) => monthOf(booking) === daysAgo(0).slice(0, 7));
    return { withdrawalTotal: yuan(total(thisMonth)) };
  }),

  answer('applyWithdrawal', 'POST', 'h', 'moneyFlow/', ({ bankCardNumber, money, verificationCode }, call) => {
    const { world, account } = call;
    return done(() => {
      // Rounding removes floating-point residue: 1.15 * 100 is slightly below 115.
      const cents = Math.round(Number(money) * 100);
      if (!bankCardsOf(world, account.userId).some(({ cardNumber }) => cardNumber === bankCardNumber)) {
        throw new Refusal('请选择已绑定的银行卡');
      }
      // Written as a negated range so that NaN, from an amount that is no number, is refused too.
      // Both limits are allowed.
      if (!(cents >= 100 && cents <= 500_000)) throw new Refusal('单笔提现金额为1至5000元');
      if (cents > sumOf(world, account.userId)) throw new Refusal('可提现金额不足');
      // Each withdrawal has a code of its own, so none is carried out twice.
      checkCode(call, account.phone, verificationCode);
      // The minus sign makes flowOf show the line as outgoing. Every check above throws first, so
      // a refused request books nothing.
      book(world, account.userId, { kind: 'withdrawal', sum: -cents, subject: '提现' });
      return '提现申请已提交，2个工作日内到账';
    });
  }),
];
