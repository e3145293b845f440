/*
 * Keeps the bound bank cards of each world and answers the requests to list, bind and remove them.
 * Binding needs a bank id, a branch id and a verification code, so the lookups of banks, areas and
 * branches and the sending of the code belong here too. Cards live in one list per world, shared
 * by all its accounts, and bankCardsOf narrows it to one owner. Changes run inside done, which
 * turns a refusal into an ordinary reply.
 */
import type { BankCard, BankData, BankMatch } from '../../src/common-modules/finance/finance';
import type { FinanceServerApis } from '../../src/common-modules/finance/finance.server';
import { areas } from '../dictionary/areas';
import { Refusal, WholeReply, answersFor, operation, required } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { checkCode, sendCode } from '../people/login';
import { banks, branches } from './banks';

const answer = answersFor<FinanceServerApis>();

type Card = Required<BankCard> & { userId: number };

/** Everybody's bank cards, in the order in which they were bound. */
const cards = worldPart(() => [cardOf(1, 2001, '6230010012345670018', 110_101)]);

/**
 * The bank is derived from the branch and never taken from the caller. Ids are compared as text,
 * since they come as numbers or as strings; an unknown branch is refused.
 */
function cardOf(bankCardId: number, userId: number, cardNumber: string, branchId: number | string): Card {
  const branch = branches.find(({ id }) => String(id) === String(branchId));
  if (!branch) throw new Refusal('请选择支行');
  const { id: bankId, name: bankName } = banks.find(({ id }) => id === branch.bankId)!;
  return { bankCardId, userId, cardNumber, bankId, bankName, name: branch.name, code: `（${branch.id}）` };
}

export const bankCardsOf = (world: World, userId: number): Card[] =>
  cards(world).filter((card) => card.userId === userId);

/** Does what was asked, or says within `data` why not. */
export function done(work: () => string): { code: number; message: string } {
  try {
    return { code: 0, message: work() };
  } catch (error) {
    // The refusal travels inside `data`, so the envelope still reports success. MissingParameter
    // extends Refusal and ends here as well, as code -1 instead of 400. Other errors go on to the
    // server's general handler.
    if (error instanceof Refusal) return { code: -1, message: error.message };
    throw error;
  }
}

export const bankCardOperations = [
  answer('myBankCard', 'POST', 'h', 'bank/', (_params, { world, account }) =>
    bankCardsOf(world, account.userId).map(({ userId: _owner, ...card }) => card),
  ),

  operation<{ cardNumber: string }, { list: BankMatch[] } | { message: string }>(
    'POST',
    'h',
    'bank/findBankByCardNumber',
    (query) => {
      const number = required(query, 'cardNumber');
      // Several banks can match: a number of 13 to 19 digits that begins with 623003 yields banks
      // 3 and 4, and the reply lists both.
      const found = /^\d{13,19}$/.test(number) ? banks.filter((bank) => number.startsWith(bank.cards)) : [];
      if (!found.length) return { message: '无法识别该银行卡，请检查卡号' };
      return { list: found.map(({ id, name }) => ({ id, bankId: id, bankName: name })) };
    },
  ),

  answer('bind', 'POST', 'h', 'bank/', (form: BankData, call) => {
    const { world, account } = call;
    return done(() => {
      if (form.name !== account.name) throw new Refusal('只能绑定本人的银行卡');
      if (bankCardsOf(world, account.userId).some(({ cardNumber }) => cardNumber === form.cardNumber)) {
        throw new Refusal('该银行卡已绑定');
      }
      const card = cardOf(world.newId(), account.userId, required(form, 'cardNumber'), required(form, 'bankBranchId'));
      // The form names bank and branch separately, so the bank found through the branch must agree
      // with it.
      if (String(card.bankId) !== String(form.bankId)) throw new Refusal('支行不属于该银行');
      checkCode(call, account.phone, form.verificationCode);
      // Stored only after every check has passed, so a refused binding leaves no card behind.
      cards(world).push(card);
      return '绑定成功';
    });
  }),

  answer('cancelBankCard', 'POST', 'h', 'bank/', ({ bankCardId }, { world, account }) =>
    done(() => {
      const card = bankCardsOf(world, account.userId).find((own) => String(own.bankCardId) === String(bankCardId));
      if (!card) throw new Refusal('该银行卡已删除');
      // The filtered list holds the same objects as the shared one, which is why indexOf finds the
      // card there.
      cards(world).splice(cards(world).indexOf(card), 1);
      return '删除成功';
    }),
  ),

  operation('PUT', 'h', 'message/sendLoginUserVerificationCode', (_params, call) => {
    const { msg } = sendCode(call, call.account.phone);
    // These fields replace the envelope's own, so the varying success word gives way to this fixed
    // `msg`.
    return new WholeReply({ msg: '请求成功', data: { msg } });
  }),

  answer('getProvinceList', 'POST', 'e', 'bankBranch/', (query) => {
    // Required but not used to filter: every bank has branches in every city.
    required(query, 'bankId');
    return areas.filter(({ type }) => type === 1);
  }),

  answer('getCityList', 'POST', 'e', 'bankBranch/', (query) => {
    const provinceId = required(query, 'provinceId');
    return areas.filter(({ parentId }) => String(parentId) === String(provinceId));
  }),

  operation<Record<'bankId' | 'provinceId' | 'cityId' | 'keyword', number | string>>(
    'POST',
    'e',
    'bankBranch/getBankBranchListPage',
    (query) => {
      const isThere = (branch: (typeof branches)[number]) =>
        (['bankId', 'provinceId', 'cityId'] as const).every((id) => String(branch[id]) === String(required(query, id)));
      // An empty keyword matches every name.
      const records = branches.filter((branch) => isThere(branch) && branch.name.includes(String(query.keyword)));
      return { records: records.map(({ id, name }) => ({ id, name })) };
    },
  ),
];
