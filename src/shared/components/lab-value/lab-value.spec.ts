import { anomalyByRange } from './anomaly-by-range';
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

it.each([
  ['57-111', { low: 57, high: 111 }],
  ['3.9 ～ 6.1', { low: 3.9, high: 6.1 }],
  ['-3--1', { low: -3, high: -1 }],
  ['3.5--9.5', { low: 3.5, high: 9.5 }],
  ['111-57', undefined],
  ['<5.2', { high: 5.2, isOpen: true }],
  ['≥ 1.04', { low: 1.04 }],
  ['阴性', undefined],
  ['男57-97 女41-73', undefined],
  [null, undefined],
])('reads the reference value %s as %j', (text, range) => expect(valueRange(text)).toEqual(range));

it.each([
  ['97', '41-97', undefined],
  ['97.1', '41-97', 'high'],
  [40.9, '41 ～ 97', 'low'],
  ['-3', '-2--1', 'low'],
  ['0', '-2--1', 'high'],
  ['5.2', '<5.2', 'high'],
  ['5.2', '≤5.2', undefined],
  ['5.3', '<=5.2', 'high'],
  ['1', '＞1.0', 'low'],
  ['1.1', '＞1.0', undefined],
  ['弱阳性', '阴性', 'abnormal'],
  ['阴性', '阴性(-)', undefined],
  // What cannot be told for sure stays unmarked.
  ['<0.5', '1-2', undefined],
  ['120', '男 41-97 女 31-87', undefined],
  ['', '41-97', undefined],
  ['120', null, undefined],
])('finds %j beside the range %j %s', (result, range, anomaly) => {
  expect(anomalyByRange(result, range)).toBe(anomaly);
});
