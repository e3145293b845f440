/*
 * Tries the identity-number rules on hand-made numbers, with the clock stopped so that the rows
 * about today and tomorrow hold on any day.
 */
import { IdCardUtils } from './id-card-utils';

describe('IdCardUtils', () => {
  const utils = new IdCardUtils();

  // Months count from 0: this is midnight on 7 May 2024, exactly the birth time of someone born
  // that day, which still passes.
  beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 4, 7, 0, 0, 0) }));
  afterEach(() => vi.useRealTimers());

  // Region 16, 29 February 1990 and 8 May 2024 carry correct check characters, so only the named
  // reason refuses them.
  it.each([
    ['11010519491231002X', true, 'published example'],
    ['11010519491231002x', true, 'small check letter'],
    ['110105194912310021', false, 'wrong check character'],
    ['160105194912310029', false, 'no such region'],
    ['110105200002290005', true, '29 February of a leap year'],
    ['11010519900229000X', false, '29 February of another year'],
    ['110105202405070006', true, 'born today'],
    ['110105202405080001', false, 'born tomorrow'],
    ['11010519491231002X ', false, 'too long'],
    ['', false, 'nothing'],
  ])('%s: %s, %s', (id, valid) => expect(utils.isIdCard(id)).toBe(valid));

  it('reads sex and birth date', () => {
    expect(utils.getSex('11010519491231002X')).toEqual({ value: 2, name: '女' });
    // The 17th digit, 3, is odd; the last character is not looked at.
    expect(utils.getSex('110105194912310031').value).toBe(1);
    expect(utils.getBirth('11010519491231002X', '-')).toBe('1949-12-31');
    expect(utils.getBirth('11010519491231002X')).toBe('19491231');
  });
});
