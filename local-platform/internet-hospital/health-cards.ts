/*
 * Serves the health cards of an account: list, detail, code image and application. The cards live
 * in one list per world, which starts with two sample people and grows with each application. The
 * list, the detail and the application answer enciphered, while the code image goes out plain.
 */
import { readFileSync } from 'node:fs';
import type { HealthCard } from '../../src/common-modules/internet-hospital/internet-hospital.server';
import type { Id } from '../../src/core/http/server-reply';
import { operation, required } from '../framework/operation';
import { worldPart } from '../framework/world';
import { identityNumber, people } from '../people/people';
import { type Enciphered, decipher, encipher } from './cipher';

const healthCards = worldPart(() => [1001, 2001].map(sampleCard));

/**
 * Everything follows from the person and the user id: 1001 gives id 9001, and a phone number of
 * 138 followed by 00001001, padded to eight digits.
 */
function sampleCard(userId: number): HealthCard & { userId: number } {
  const person = people.find((item) => item.userId === userId)!;
  return {
    userId,
    id: 8000 + userId,
    name: person.name,
    gender: person.sex === '男' ? 1 : 2,
    birthdayStr: person.birthday,
    phoneNo: `138${String(userId).padStart(8, '0')}`,
    idCard: identityNumber(person),
    virtualCardNum: `EHC33010200${userId}`,
  };
}

/** A code to look at. */
const qrCode = readFileSync(new URL('../public/i/demo/qr-code.png', import.meta.url), 'base64');

type Application = Pick<HealthCard, 'name' | 'gender' | 'birthdayStr' | 'phoneNo' | 'idCard'>;

export const healthCardOperations = [
  operation('PUT', 'e', 'healthCard/read/list', (_params, { world, account }) =>
    encipher(healthCards(world).filter(({ userId }) => userId === account.userId)),
  ),

  operation<{ id: Id }>('PUT', 'e', 'healthCard/read/detail', (params, { world, account }) => {
    const id = String(required(params, 'id'));
    // Ids are compared as text, so 9001 and "9001" find the same card, but only for its owner.
    const card = healthCards(world).find((item) => String(item.id) === id && item.userId === account.userId);
    // A card that is not found is answered with an enciphered null, not with a refusal.
    return encipher(card ?? null);
  }),

  operation<{ virtualCardNum: string }>(
    'POST',
    'l',
    'internetHospitalInterface/getHealthCardQrCode',
    (params, { world, account }) => {
      const virtualCardNum = required(params, 'virtualCardNum');
      // The number alone does not open a card: it has to belong to the account that asks.
      const card = healthCards(world).find(
        (item) => item.virtualCardNum === virtualCardNum && item.userId === account.userId,
      );
      return card ? { healthCard: { virtualCardNum, img: qrCode } } : { message: '该健康卡不存在' };
    },
  ),

  operation<Enciphered>('POST', 'l', 'internetHospitalInterface/applyHealthCard', (body, { world, account }) => {
    const form = decipher<Application>(body);
    for (const name of ['name', 'gender', 'birthdayStr', 'phoneNo', 'idCard'] as const) required(form, name);
    const cards = healthCards(world);
    // Looks through the cards of all accounts, so an identity number can have one card in the
    // whole world. The app gets a message instead of an error.
    if (cards.some(({ idCard }) => idCard === form.idCard)) return encipher({ message: '该身份证号已申领健康卡' });
    const id = world.newId();
    // One new id serves both as the id and as the end of the card number. The fields after the
    // form override any of the same name in it.
    const healthCard = { ...form, userId: account.userId, id, virtualCardNum: `EHC330102${id}` };
    cards.push(healthCard);
    return encipher({ healthCard });
  }),
];
