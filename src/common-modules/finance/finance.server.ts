import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, Refusal, accepted, isNotRefused, isCodeZero } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import type {
  BankCard,
  BankData,
  BankMatch,
  BranchDirectoryItem,
  MoneyFlowRecord,
  WithdrawalConfig,
  WithdrawalForm,
} from './finance';

/** Bank cards, money that came and went, and the directory of bank branches. */
@Injectable({ providedIn: 'root' })
export class FinanceServerApis extends ServerApis {
  myBankCard() {
    return this.rows<BankCard>('POST', 'h', 'bank/myBankCard');
  }

  applyWithdrawalConfig() {
    return this.data<WithdrawalConfig>('POST', 'h', 'moneyFlow/applyWithdrawalConfig');
  }

  applyWithdrawal(form: WithdrawalForm) {
    return this.outcome('POST', 'h', 'moneyFlow/applyWithdrawal', form, isNotRefused);
  }

  /** Sends a code to the phone of whoever is signed in. Where it was not sent, one of the two messages says so. */
  sendLoginUserVerificationCode() {
    return this.reply('PUT', 'h', 'message/sendLoginUserVerificationCode').pipe(
      map((reply) => accepted(reply, ({ msg }) => !msg && reply.msg === '请求成功', { inEnvelope: true })),
    );
  }

  doctorMoneyFlow(page: PageRequest) {
    return this.rows<MoneyFlowRecord>('POST', 'h', 'moneyFlow/doctorMoneyFlow', page);
  }

  patientMoneyFlow(page: PageRequest) {
    return this.rows<MoneyFlowRecord>('POST', 'h', 'moneyFlow/patientMoneyFlow', page);
  }

  /** The banks that may have issued the card. Where it cannot be one, the server says why. */
  findBankByCardNumber(cardNumber: string) {
    const query = { cardNumber, verificationCode: '' };
    return this.reply<{ list?: BankMatch[] | null; message?: string }>(
      'POST',
      'h',
      'bank/findBankByCardNumber',
      query,
    ).pipe(
      map(({ data, msg }) => {
        if (!data?.list) throw new Refusal({ message: data?.message, msg });
        return data.list;
      }),
    );
  }

  bind(form: BankData) {
    return this.outcome('POST', 'h', 'bank/bind', form, isNotRefused);
  }

  cancelBankCard(card: { bankCardId: Id; userId?: Id }) {
    return this.outcome('POST', 'h', 'bank/cancelBankCard', { ...card, verificationCode: '' }, isCodeZero);
  }

  getProvinceList(bankId: Id) {
    return this.rows<BranchDirectoryItem>('POST', 'e', 'bankBranch/getProvinceList', { bankId });
  }

  getCityList(provinceId: Id) {
    return this.rows<BranchDirectoryItem>('POST', 'e', 'bankBranch/getCityList', { provinceId });
  }

  /** All branches of a bank in a city, or those with the keyword in their names. */
  getBankBranchListPage(place: { bankId: Id; provinceId: Id; cityId: Id }, keyword = '') {
    const query = { ...place, keyword, pageNum: 1, pageSize: 1000 };
    return this.data<{ records?: BranchDirectoryItem[] | null }>(
      'POST',
      'e',
      'bankBranch/getBankBranchListPage',
      query,
    ).pipe(map((data) => data?.records ?? []));
  }
}
