/*
 * Puts one JSON text through `readJson` that mixes overlong integers with look-alikes to be left
 * alone.
 */
import { readJson } from './read-json';

it('reads every digit of long whole numbers, and everything else as it stands', () => {
  const long = '20240615000000127';
  // Eight million characters in one string, which the pattern must get through.
  const picture = '1234567890abcdef'.repeat(500_000);
  const json = `{"sjh":${long},"list":[-${long}, 9007199254740991,1.12345678901234567,12e20],
    "text":"\\\\\\",${long}:${long}","${long}":"${long}","picture":"${picture}"}`;
  expect(readJson(json)).toEqual({
    sjh: long,
    list: [`-${long}`, 9007199254740991, 1.12345678901234567, 12e20],
    text: `\\",${long}:${long}`,
    [long]: long,
    picture,
  });
});
