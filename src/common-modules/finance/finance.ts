import type { Id } from '@core/http/server-reply';

/** A card that the user's income can be sent to. */
export interface BankCard {
  bankCardId: Id;
  /** Chooses the pictures, too. */
  bankId?: Id;
  bankName?: string;
  /** All of it: the page shows the last four digits. */
  cardNumber?: string;
  /** The branch that keeps the account, and its number among the banks. */
  name?: string;
  code?: string;
}

/** A bank that may have issued a card. */
export interface BankMatch {
  id: Id;
  bankId: Id;
  bankName: string;
}

/** A province, a city or a branch. */
export interface BranchDirectoryItem {
  id: Id;
  name: string;
}

/** A card that is being bound. */
export interface BankData {
  name: string;
  phone: string;
  cardNumber: string;
  bankName: string;
  bankId?: Id;
  bankBranchId?: Id;
  verificationCode: string;
}

export interface WithdrawalForm {
  bankCardNumber: string;
  /** Yuan. */
  money: number;
  /** A number, unless it begins with 0. */
  verificationCode: number | string;
}

export interface WithdrawalConfig {
  /** Yuan that were withdrawn this month. */
  withdrawalTotal?: number | string;
}

type Amount = number | string | null;

/** A line of the account. Amounts are in yuan and have no sign. */
export interface MoneyFlowRecord {
  /** Says what the line is: 17 is a month that was settled. */
  typeInt: number;
  state?: string;

  /** Of money that came or went: */
  type?: string;
  userName?: string;
  circleName?: string;
  /** Taken from it. */
  managementExpense?: Amount;
  createTime?: string;
  settleFlag?: string;
  /** 1: it came. */
  transferType?: number;
  money?: Amount;

  /** Of a month that was settled: */
  time?: string;
  title?: string;
  incomeTotalMonthly?: Amount;
  managementExpenseTotalMonthly?: Amount;
  incomeTaxTotalMonthly?: Amount;
  netIncomeTotalMonthly?: Amount;
  fullTime?: string;
}
