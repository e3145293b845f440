/*
 * Tests how picker columns settle on a choice, first with handmade columns, then with those for
 * dates, and at last through the date field. The first two parts call arrange() directly. The
 * field gets a fake ColumnPicker that runs the same arrange() on the columns it is handed, with
 * some wheels turned, and answers at once, so no picker opens on screen.
 */
import { TestBed } from '@angular/core/testing';
import { dateText, readDate } from '@shared/dates/date-text';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ColumnPicker } from './column-picker';
import { chosenDate, dateColumns, dateOf } from './date-columns';
import { DateFieldComponent } from './date-field.component';
import { type Arrangement, type Chosen, type PickerColumns, arrange } from './picker-columns';

/**
 * The column must exist; a wrong name makes the test throw.
 */
const texts = ({ columns }: Arrangement, name: string) =>
  columns.find((column) => column.name === name)!.options.map(({ text }) => text);

describe('columns that depend on one another', () => {
  // Given only, the other values stay in the list but are disabled, so positions do not shift.
  const options = (values: string[], only?: string) =>
    values.map((value) => ({ text: value, value, disabled: !!only && value !== only }));
  // Code 2 leaves just 天 and 1 to choose, so the later columns depend on the first.
  const plan: PickerColumns = ({ code }) => [
    { name: 'code', options: options(['1', '2']) },
    { name: 'unit', options: options(['天', '周', '月'], code === '2' ? '天' : undefined) },
    { name: 'times', options: options(['1', '2', '3'], code === '2' ? '1' : undefined) },
  ];

  it('start with the first options and move off what is no longer offered', () => {
    // With nothing chosen, the place wanted counts as -1, which makes the first option the
    // nearest.
    expect(arrange(plan, {}).chosen).toEqual({ code: '1', unit: '天', times: '1' });
    const weekly = arrange(plan, { code: '1', unit: '周', times: '3' });
    expect(weekly.chosen).toEqual({ code: '1', unit: '周', times: '3' });
    // These values are strings, so nearness goes by position among the enabled options: 周 moves to
    // 天, and 3 to 1.
    expect(arrange(plan, { ...weekly.chosen, code: '2' }).chosen).toEqual({
      code: '2',
      unit: '天',
      times: '1',
    });
  });

  // An empty list has no nearest option, which gives undefined instead of an error.
  it('have no choice in a column without options', () => {
    expect(arrange([{ name: 'none', options: [] }], { none: 1 }).chosen).toEqual({ none: undefined });
  });
});

describe('date wheels', () => {
  const day = 'yyyy-MM-dd';
  const between = (first: string, last: string, format = day) => dateColumns(format, readDate(first), readDate(last));

  // A turned wheel can push the others. In 2022 the bounds end on March 5, so November 20 goes to
  // month 3 first and then to day 5. In 2019 they begin on April 10, so January becomes April
  // while day 20 may stay, but day 5 rises to 10.
  it.each([
    ['2021-05-31', { month: 6 }, '2021-06-30'],
    ['2020-02-29', { year: 2021 }, '2021-02-28'],
    ['2021-11-20', { year: 2022 }, '2022-03-05'],
    ['2021-01-20', { year: 2019 }, '2019-04-20'],
    ['2021-01-05', { year: 2019, month: 4 }, '2019-04-10'],
  ])('from %s with %o give %s', (value, change, result) => {
    const columns = between('2019-04-10', '2022-03-05');
    // The stored date is settled first, then the change is laid over it, as when a user turns a
    // wheel of an open picker.
    const before = arrange(columns, chosenDate(value, day));
    const { chosen } = arrange(columns, { ...before.chosen, ...change });
    // Puts the choice into the form of a picker's answer, a text and a value for each column,
    // which dateOf() takes.
    const answer = Object.fromEntries(
      Object.entries(chosen).map(([name, value]) => [name, { text: '', value: value! }]),
    );
    expect(dateText(dateOf(answer))).toBe(result);
  });

  it('offer only what lies between the bounds, the last day whole', () => {
    const format = 'yyyy-MM-dd HH:mm';
    const columns = between('2021-03-04 22:30', '2021-03-05', format);
    // 08:00 lies before the first bound, so the hour rises to 22 and, within that hour, the minute
    // to 30.
    const first = arrange(columns, chosenDate('2021-03-04 08:00', format));
    expect(first.chosen).toEqual({ year: 2021, month: 3, day: 4, hour: 22, minute: 30 });
    expect([texts(first, 'month'), texts(first, 'day'), texts(first, 'hour')]).toEqual([
      ['03月'],
      ['04日', '05日'],
      ['22时', '23时'],
    ]);
    // The last bound names no time, so its day offers all 24 hours and 60 minutes.
    const last = arrange(columns, { ...first.chosen, day: 5 });
    expect([texts(last, 'hour').length, texts(last, 'minute').length]).toEqual([24, 60]);
  });

  // Without bounds or a year, February still offers its 29th.
  it.each([
    ['HH:mm', '07:05', { hour: 7, minute: 5 }],
    ['MM-dd', '02-29', { month: 2, day: 29 }],
  ])('choose a part of a date alone, as in %s', (format, value, parts) => {
    const { chosen } = arrange(dateColumns(format), chosenDate(value, format));
    expect(chosen).toEqual(parts);
  });
});

describe('a date field', () => {
  // Each case gives the stored value, the wheels turned and the result. For an empty field only
  // the hour of the present time is compared, as the minute may change before the field opens.
  it.each([
    ['keeps the end of a day that is confirmed', '24:00', {}, '24:00'],
    ['takes another time', '24:00', { hour: 22 }, '22:00'],
    ['takes the day that the wheels begin with', '', {}, dateText(new Date(), 'HH:mm').slice(0, 2)],
    ['leaves what it cannot read', '晚饭后', { hour: 18, minute: 0 }, '18:00'],
    ['takes the last day of February, whatever the year', '03-29', { month: 2 }, '02-29', 'MM-dd'],
  ])('%s', async (_title, value, turned, expected, format = 'HH:mm') => {
    // Stands in for the user: turns the given wheels over the field's opening choice, lets the
    // columns settle and confirms.
    const pick = async (columns: PickerColumns, chosen: Chosen) => {
      const { chosen: settled } = arrange(columns, { ...chosen, ...turned });
      return Object.fromEntries(Object.entries(settled).map(([name, part]) => [name, { value: part, text: '' }]));
    };
    // The field is made in an injection context, without a component around it, so that it gets
    // this picker.
    TestBed.configureTestingModule({ providers: [{ provide: ColumnPicker, useValue: { pick } }] });
    const field = TestBed.runInInjectionContext(() => new DateFieldComponent());
    field.format = format;
    field.writeValue(value);
    await field.open();
    // A string given to toMatch need only be contained in the value, which lets the case with the
    // hour alone pass.
    expect(field.value).toMatch(expected);
  });

  // Each entry of turns is one opening of the picker. In the last case nothing is known and
  // nothing is turned, so the field asks; the answer no opens the picker again, where 1938 is
  // chosen. A stored date, or one read from the identity number as 1952-06-15, is taken untouched
  // without a question.
  it.each<[string, string, string, Chosen[], string, number]>([
    ['opens at the stored one', '1948-03-02', '', [{}], '1948-03-02', 0],
    ['opens at that of the identity number', '', '110101195206153425', [{}], '1952-06-15', 0],
    ['takes the one that was turned to', '', '1101', [{ year: 1971 }], '1971-01-01', 0],
    ['asks whether the one that nobody has touched is right', '', '', [{}, { year: 1938 }], '1938-01-01', 1],
  ])('of a birthday %s', async (_title, value, idCode, turns, expected, questions) => {
    // Copied because each opening removes its entry, and the table's own list should stay whole.
    const turned = [...turns];
    const pick = async (columns: PickerColumns, chosen: Chosen) => {
      const { chosen: settled } = arrange(columns, { ...chosen, ...turned.shift() });
      return Object.fromEntries(Object.entries(settled).map(([name, part]) => [name, { value: part, text: '' }]));
    };
    // Answers no, which sends the field back to the picker for the second entry.
    const confirm = vi.fn().mockResolvedValue(false);
    TestBed.configureTestingModule({
      providers: [
        { provide: ColumnPicker, useValue: { pick } },
        { provide: AlertUtils, useValue: { confirm } },
      ],
    });
    const field = TestBed.runInInjectionContext(() => new DateFieldComponent());
    field.birthdayOf = idCode;
    field.writeValue(value);
    await field.open();
    expect(field.value).toBe(expected);
    // Also counts the cases without a question, where 0 shows that the field did not ask
    // needlessly.
    expect(confirm).toHaveBeenCalledTimes(questions);
  });
});
