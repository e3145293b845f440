/*
 * Checks `matchesName` with plain text, a pattern, a broken pattern, and missing names, which only
 * an empty text fits.
 */
import { matchesName } from './matches-name';

it.each<[string | null, string, boolean]>([
  ['血小板 (PLT)', '(', true],
  ['血小板 (PLT)', 'plt', true],
  ['血小板 (PLT)', '^血.*板', true],
  ['血小板', '(', false],
  ['血小板', '', true],
  [null, '', true],
  [null, '血', false],
])('%s matches "%s": %s', (name, text, matches) => expect(matchesName(name, text)).toBe(matches));
