/*
 * Checks how units are printed and how reference values are read as ranges, including texts that
 * name no range.
 */
import { unitText } from './unit-text';
import { valueRange } from './value-range';

it.each([
  ['10^9/L', '×10⁹/L'],
  ['10^12/L', '×10¹²/L'],
  ['x10^9/L', '×10⁹/L'],
  ['10*9/L', '×10⁹/L'],
  ['ml/min/1.73m^2', 'ml/min/1.73m²'],
  ['10^-3', '×10⁻³'],
  ['μmol/L', 'μmol/L'],
  ['1/10', '1/10'],
  [null, ''],
])('prints the unit %j as "%s"', (unit, text) => expect(unitText(unit)).toBe(text));

// For '3.5--9.5' the end reads as -9.5, below 3.5, so its sign is dropped; '111-57' stays reversed
// even then and gives undefined.
it.each([
  ['57-111', { low: 57, high: 111 }],
  ['3.9 ～ 6.1', { low: 3.9, high: 6.1 }],
  ['-3--1', { low: -3, high: -1 }],
  ['3.5--9.5', { low: 3.5, high: 9.5 }],
  ['111-57', undefined],
  ['<5.2', { high: 5.2 }],
  ['≥ 1.04', { low: 1.04 }],
  ['阴性', undefined],
  ['男57-97 女41-73', undefined],
  [null, undefined],
])('reads the reference value %s as %j', (text, range) => expect(valueRange(text)).toEqual(range));
