/*
 * Checks birthday and gender read from numbers of 18 and 15 digits; a lower-case x, 17 digits,
 * month 13 and empty input give undefined.
 */
import { personByIdentityNumber } from './identity-number';

it.each([
  ['330102194912310024', { birthday: '1949-12-31', gender: '2' }],
  ['33010219491231001X', { birthday: '1949-12-31', gender: '1' }],
  ['330102491231001', { birthday: '1949-12-31', gender: '1' }],
  ['33010219491231001x', undefined],
  ['33010219491231001', undefined],
  ['330102194913310024', undefined],
  ['', undefined],
])('reads %s as %o', (idCode, person) => {
  expect(personByIdentityNumber(idCode)).toEqual(person);
});
