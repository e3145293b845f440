/*
 * Carries out real-name checks and remembers their outcome for each user of a world. The three
 * single checks decipher the body, hold name and identity number against the health record, test
 * one thing more and write 1 or 0 into a shared map. The submission with pictures writes only the
 * state into the same map. The query reads that map, where -1 stands for what has not been written
 * yet.
 */
import type {
  Identity,
  InternetHospitalServer,
  RealNameInfo,
} from '../../src/common-modules/internet-hospital/internet-hospital.server';
import { IdCardUtils } from '../../src/core/person/id-card-utils';
import { type Call, answersFor, operation, required } from '../framework/operation';
import { worldPart } from '../framework/world';
import { findRecord } from '../health-record/record';
import type { Account } from '../people/accounts';
import { type Enciphered, decipher, encipher } from './cipher';

const answer = answersFor<InternetHospitalServer>();

const realNames = worldPart(() => new Map<number, Required<RealNameInfo>>());

/**
 * Makes the entry on first access and hands out the stored object itself. The checks and the
 * submission write straight into it, so returning a copy would lose their results.
 */
function realNameOf({ world, account: { userId } }: Call): Required<RealNameInfo> {
  const all = realNames(world);
  if (!all.has(userId)) all.set(userId, { phoneVerify: -1, idCardVerify: -1, bankCardVerify: -1, state: -1 });
  return all.get(userId)!;
}

const idCards = new IdCardUtils();

/** Held against the record. As long as that has no number, any right one will do. */
function isOf({ world, account: { userId } }: Call, form: Identity): boolean {
  const { name, idCode } = findRecord(world, userId).basicInformation;
  // Both sides are put into upper case, as an identity number may end in X and people also type x.
  const number = required(form, 'idCard').toUpperCase();
  return required(form, 'realName') === name && (idCode ? number === idCode.toUpperCase() : idCards.isIdCard(number));
}

type Check = 'phoneVerify' | 'idCardVerify' | 'bankCardVerify';

/** A check that is made at once. What else it looks at, beside name and identity number, is the last argument. */
const check = <Form extends Identity>(name: Check, isRight: (form: Form, account: Account) => boolean) =>
  operation<Enciphered>('POST', 'l', `internetHospitalInterface/${name}`, (body, call) => {
    const form = decipher<Form>(body);
    // The second test runs only when name and identity number are right, so a missing phone or
    // card number does not matter before that.
    const isVerified = isOf(call, form) && isRight(form, call.account);
    // The last attempt counts: a failure after a success turns 1 back into 0.
    realNameOf(call)[name] = isVerified ? 1 : 0;
    return encipher({ realNameAuthentication: isVerified, message: isVerified ? '认证成功' : '信息不一致，认证失败' });
  });

export const realNameOperations = [
  answer('realNameInfo', 'POST', 'e', 'realNameAuthentication/', (_params, call) => realNameOf(call)),

  check<Identity & { phone: string }>('phoneVerify', (form, { phone }) => required(form, 'phone') === phone),
  check('idCardVerify', () => true),
  // Bank cards have 16 to 19 digits.
  check<Identity & { bankCard: number }>('bankCardVerify', (form) => required(form, 'bankCard') >= 1e15),

  operation<Enciphered>('POST', 'e', 'realNameAuthentication', (body, call) => {
    const form = decipher<Identity & { img: string[]; state: number }>(body);
    // Only asks that the fields are there. They are neither compared with the record nor kept, and
    // the three check results stay as they were.
    for (const name of ['realName', 'idCard', 'img'] as const) required(form, name);
    realNameOf(call).state = required(form, 'state');
    return encipher({ id: call.world.newId() });
  }),
];
