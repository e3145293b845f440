/*
 * Checks the two number patterns at their edges, then the taps on a drawn row: which output fires,
 * with which record, and whether the description is open.
 */
import { TestBed } from '@angular/core/testing';
import type { IndexValue } from '@shared/health-record/server/index-value';
import { IndexRowComponent } from './index-row.component';
import { isEnteredNumber, isNumericValue } from './numeric-value';

it.each([
  ['12.5', true],
  ['-3', true],
  ['0', true],
  ['007', true],
  [12.5, true],
  ['+3', false],
  ['5.', false],
  ['.5', false],
  ['1e3', false],
  [' 5', false],
  ['5\n', false],
  ['阴性', false],
  ['', false],
  [undefined, false],
])('takes the value %o for a number: %s', (value, isNumber) => {
  expect(isNumericValue(value)).toBe(isNumber);
});

// A trailing point and a plus sign pass here but not above; leading zeros are the other way round.
it.each([
  ['0', true],
  ['-0', true],
  ['+12', true],
  ['12.', true],
  ['0.50', true],
  ['01', false],
  ['.5', false],
  ['1e3', false],
  ['1,2', false],
  [' 5', false],
  ['5 ', false],
  ['<0.1', false],
  ['', false],
])('lets %o be saved as a number: %s', (value, isNumber) => {
  expect(isEnteredNumber(value)).toBe(isNumber);
});

it('reports each tap once, by its own output, with the record itself, and keeps the description open until the next', () => {
  const fixture = TestBed.createComponent(IndexRowComponent<IndexValue>);
  const row = (fixture.componentInstance.indexRow = { indexName: '肌酐', indexValue: '132', unit: 'μmol/L' });
  const told: [string, boolean][] = [];
  // Listening starts before the first draw, since the name is a button only with a listener and is
  // needed among the four below.
  for (const output of ['rowSelect', 'infoSelect', 'dataGridSelect', 'chartSelect'] as const) {
    fixture.componentInstance[output].subscribe((record) => told.push([output, record === row]));
  }
  const element: HTMLElement = fixture.nativeElement;
  const isDescribed = () => {
    fixture.detectChanges();
    return !!element.querySelector('index-description-component');
  };
  expect(isDescribed()).toBe(false);
  const [name, info, grid, chart] = element.querySelectorAll('button');
  // Info comes last here, so the taps before it must not have toggled the description for it to be
  // open now.
  for (const button of [name, grid, chart, info]) button.click();
  expect(isDescribed()).toBe(true);
  info.click();
  expect(isDescribed()).toBe(false);
  expect(told).toEqual(
    ['rowSelect', 'dataGridSelect', 'chartSelect', 'infoSelect', 'infoSelect'].map((output) => [output, true]),
  );
});
