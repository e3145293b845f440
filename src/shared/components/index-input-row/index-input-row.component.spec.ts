/*
 * Draws the editable row on a fake clock and checks when it reports a change, when a unit is
 * shown, which marks outlast a change and which keys it asks for. `show` builds a row around a
 * record and hands back helpers for typing and redrawing. The row writes into that same record, so
 * results are read from the record as well as from the page. `tapped` decides what the sheet of
 * choices answers, so it must be set before a selection method is called.
 */
import { TestBed } from '@angular/core/testing';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { type IndexInput, IndexInputRowComponent } from './index-input-row.component';

describe('index input row', () => {
  /** What the user taps in the sheet of choices. */
  let tapped: string;

  beforeEach(() => {
    // The row's 300 ms and 2 s timers must start on the fake clock, so it is set up before a row
    // is created.
    vi.useFakeTimers();
    // A text that is not among the choices gives undefined, which the row takes as no choice.
    const choose = async (_header: string, choices: { text: string; value: string }[]) =>
      choices.find(({ text }) => text === tapped)?.value;
    TestBed.configureTestingModule({ providers: [{ provide: ActionSheetUtils, useValue: { choose } }] });
  });
  afterEach(() => vi.useRealTimers());

  const show = async (indexRow: IndexInput) => {
    const fixture = TestBed.createComponent(IndexInputRowComponent<IndexInput>);
    const row = fixture.componentInstance;
    const element: HTMLElement = fixture.nativeElement;
    const told: string[] = [];
    row.indexRow = indexRow;
    // Value and unit are joined to a string at once, because the record itself may go on changing
    // after it was emitted.
    row.changeDelay.subscribe(({ indexValue, indexUnit = '' }) => told.push(indexValue + indexUnit));
    // A template-driven form writes the model into its field in a later microtask; the step of 0
    // ms lets that run before the second draw.
    const draw = async () => {
      fixture.detectChanges();
      await vi.advanceTimersByTimeAsync(0);
      fixture.detectChanges();
    };
    const type = async (text: string) => {
      const field = element.querySelector<HTMLInputElement>('.index-value')!;
      field.value = text;
      // Setting `value` from code fires no event, so the form would not hear of the text without
      // this one.
      field.dispatchEvent(new Event('input'));
      await draw();
    };
    const unit = () => element.querySelector('.unit')?.textContent?.trim();
    await draw();
    return { row, element, told, type, draw, unit };
  };

  it('tells of a burst of changes once, 2 s after the last, also of chosen values and units', async () => {
    const record: IndexInput = {
      indexType: 'digital',
      indexValue: '',
      unit: 'g',
      unitList: ['g', 'mg'],
      selectValueArray: [{ value: '7' }],
    };
    const { row, told, type, draw, unit } = await show(record);
    for (const text of ['1', '12', '12.5']) {
      await type(text);
      await vi.advanceTimersByTimeAsync(500);
    }
    // 500 ms have already passed since '12.5' was typed, so this makes 1999, one short of the
    // delay.
    await vi.advanceTimersByTimeAsync(1499);
    expect(told).toEqual([]);
    await vi.advanceTimersByTimeAsync(1);
    await vi.advanceTimersByTimeAsync(5000);
    expect(told).toEqual(['12.5']);

    tapped = '取消';
    await row.onSelect();
    await vi.advanceTimersByTimeAsync(2000);
    expect(told).toHaveLength(1);
    tapped = '7';
    await row.onSelect();
    tapped = 'mg';
    await row.showIndexUnitSelection();
    await draw();
    // A chosen unit goes into `indexUnit`; `unit` keeps its 'g', and the page shows the chosen
    // one.
    expect([record.indexValue, record.unit, unit()]).toEqual(['7', 'g', 'mg']);
    await vi.advanceTimersByTimeAsync(2000);
    expect(told).toEqual(['12.5', '7mg']);
  });

  it('shows a unit beside a number and the empty field, and none without one', async () => {
    const { type, unit } = await show({ indexValue: '阴性', unit: 'g/L' });
    // 阴性 still has its unit at first: without `selectValueArray` nothing checks the value until it
    // changes.
    const shown = [unit()];
    for (const text of ['阳性', '5.', '5', '']) {
      await type(text);
      shown.push(unit());
    }
    expect(shown).toEqual(['g/L', undefined, undefined, 'g/L', 'g/L']);
    expect((await show({ indexValue: '5', unitList: [] })).unit()).toBeUndefined();
    expect((await show({ indexValue: '5', indexUnit: 'mg' })).unit()).toBe('mg');

    const fixed = await show({ indexValue: '阴性', unit: 'g/L', selectValueArray: [{ value: '阴性' }] });
    await vi.advanceTimersByTimeAsync(300);
    expect(fixed.row.isIndexUnitHidden).toBe(true);
  });

  it('marks a doubtful value until it is another one, and as abnormal until it or its unit is', async () => {
    const unitList = ['g', 'mg'];
    const doubtful = { indexType: 'digital', indexValue: '1', unit: 'g', unitList, error_tip: '请核对' };
    const record: IndexInput = { ...doubtful, indexAnomaly: 'high' };
    const { row, element, type, draw } = await show(record);
    const marks = () => [!!element.querySelector('[alt="请核对"]'), record.indexAnomaly];
    const seen = [marks()];
    // The loop assigns the shared `tapped`. 'g' is already in use, so the row returns early and
    // both marks stay; 'mg' clears the anomaly but leaves the doubt, which goes with a new value.
    for (tapped of unitList) {
      await row.showIndexUnitSelection();
      await draw();
      seen.push(marks());
    }
    await type('12');
    expect([...seen, marks()]).toEqual([
      [true, 'high'],
      [true, 'high'],
      [true, ''],
      [false, ''],
    ]);
  });

  // The dash in 3.9-6.1 follows a digit, so it is no minus sign. A leading minus, even behind a
  // bracket, or a ± asks for the text keys, as does a missing range.
  it.each([
    ['3.9-6.1', 'decimal'],
    ['-3-3', 'text'],
    ['(－2.3)~2.3', 'text'],
    ['0±3', 'text'],
    [undefined, 'text'],
  ])('brings up the keys for a value that is normal at %s: %s', async (referenceValue, inputMode) => {
    const { element } = await show({ indexType: 'digital', indexValue: '', referenceValue });
    expect(element.querySelector('input')!.getAttribute('inputmode')).toBe(inputMode);
  });
});
