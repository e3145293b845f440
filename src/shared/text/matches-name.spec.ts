/*
 * Covers plain parts, expressions and missing names; "(" is no valid expression, so only a literal
 * match finds it.
 */
import { matchesName } from './matches-name';

it.each([
  ['血红蛋白(HGB)', '(', true],
  ['血红蛋白(HGB)', '(hgb)', true],
  ['血红蛋白', '(', false],
  ['C+反应蛋白', 'C+', true],
  ['磷', '^钙|磷', true],
  [undefined, '', true],
  [undefined, '钙', false],
])('%s belongs to "%s": %s', (name, text, belongs) => expect(matchesName(name, text)).toBe(belongs));
