import type { HealthCard } from '../../src/common-modules/internet-hospital/internet-hospital.server';
import { operation } from '../framework/operation';
import { worldPart } from '../framework/world';
import { identityNumber, people } from '../people/people';
import { encipher } from './cipher';

const healthCards = worldPart(() => [sampleCard(1001)]);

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

export const healthCardOperations = [
  operation('PUT', 'e', 'healthCard/read/list', (_params, { world, account }) =>
    encipher(healthCards(world).filter(({ userId }) => userId === account.userId)),
  ),
];
