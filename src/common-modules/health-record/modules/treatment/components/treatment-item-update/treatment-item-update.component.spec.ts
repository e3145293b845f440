/*
 * Checks how an item's frequency, unit, doses and total change together while a user edits it. A
 * case gives the stored fields, the steps of the user and the expected outcome. The helper plays
 * the steps on the component's class without drawing its template, and then reads the item, since
 * the component changes the object it was given.
 */
import { TestBed } from '@angular/core/testing';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import type { PerDoseRow, TreatmentItem } from '@shared/health-record/server/treatment.server';
import { TreatmentItemUpdateComponent } from './treatment-item-update.component';

/**
 * These must be the very texts of the component's own frequencies, as the stored value and the
 * chosen one are compared as texts.
 */
const qd = '每天一次qd';
const bid = '每天两次bid';
const tid = '每天三次tid';
const qid = '每天四次qid';

/** A menu in which the user chooses, or closes it without a choice. */
type Step = { frequency?: string } | { unit?: string } | { type: number; into: number } | 'same' | 'different';

describe('the doses of a treatment’s item', () => {
  // The times, such as 01:15 and 02:15, differ from the usual ones, 08:00 and 18:00. So a result
  // shows whether stored rows were kept or new ones were made.
  const rows = (...doses: PerDoseRow['dose'][]): PerDoseRow[] =>
    doses.map((dose, index) => ({ dose, doseUnit: 'mg', useTime: `0${index + 1}:15` }));

  // The steps run one after the other on the same item, so a later one starts from what the
  // earlier ones left.
  async function edit(fields: Partial<TreatmentItem>, steps: Step[]) {
    // Shared with the menu below, which reads it when it is opened. It must therefore be set
    // before a choice is asked for.
    let answer: string | undefined;
    const choose = async () => answer;
    TestBed.configureTestingModule({ providers: [{ provide: ActionSheetUtils, useValue: { choose } }] });
    // The class calls inject in a field, which fails outside an injection context.
    const card = TestBed.runInInjectionContext(() => new TreatmentItemUpdateComponent());
    // Given fields come last and win over the defaults, so a doseUnit of '' replaces 'mg'. The
    // copy is deep because the component writes into the rows, which would otherwise change the
    // table of cases.
    const item: TreatmentItem = { type: 2, startTimeStr: '', doseUnit: 'mg', ...structuredClone(fields) };
    // This setter works out the rows and whether they are the same, so it must come before the
    // first step.
    card.recTreatment = item;
    for (const step of steps) {
      // The two words are dealt with first, since the operator 'in' throws on a plain string.
      if (step === 'same') card.enableSyncStatus();
      else if (step === 'different') card.disableSyncStatus();
      else if ('into' in step) {
        // Does what a bound field would: the value is in its row before the component hears of it.
        // With different doses the component doesn't copy it to the rows, so the sum would miss it
        // otherwise.
        card.doseRows[step.into].dose = step.type;
        card.onDetailTreatmentChange(step.type);
      } else {
        // The key tells which menu is meant, not its value. So { unit: undefined } still opens the
        // menu of units, and closes it without a choice.
        answer = 'unit' in step ? step.unit : (step as { frequency?: string }).frequency;
        await ('unit' in step ? card.chooseDoseUnit() : card.chooseFrequency());
      }
    }
    // Taken from the item and not from the shown rows, because the item is what gets stored. Rows
    // that are merely shown don't appear here.
    const { frequencyType, dose, doseUnit, detailTreatmentArray } = item;
    // An empty dose becomes '-', as in '08:00 -mg'. Without stored rows the result is undefined
    // and not an empty list.
    const stored = detailTreatmentArray?.map((row) => `${row.useTime} ${row.dose ?? '-'}${row.doseUnit ?? ''}`);
    return { frequencyType, dose, doseUnit, rows: stored, isSame: card.syncStatus };
  }

  // Totals can be followed by hand. Three doses a day with 2 entered for all give 6; doses of 2
  // and 3 give 5; twice 0.3333 is 0.6666, which is rounded to 0.667.
  it.each<[string, Partial<TreatmentItem>, Step[], object]>([
    [
      'several doses a day begin empty, at the usual times',
      { frequencyType: qd, dose: 5 },
      [{ frequency: bid }],
      { frequencyType: bid, dose: 0, rows: ['08:00 -mg', '18:00 -mg'], isSame: true },
    ],
    [
      'the last of four is at 24:00, and none has a unit that nobody chose',
      { doseUnit: '' },
      [{ frequency: qid }],
      { doseUnit: '', rows: ['06:00 -', '12:30 -', '18:00 -', '24:00 -'] },
    ],
    [
      'the same frequency again keeps them',
      { frequencyType: bid, dose: 5, detailTreatmentArray: rows(2, 3) },
      [{ frequency: bid }],
      { dose: 5, rows: ['01:15 2mg', '02:15 3mg'], isSame: false },
    ],
    [
      'another number of doses replaces them',
      { frequencyType: bid, dose: 4, detailTreatmentArray: rows(2, 2) },
      [{ frequency: tid }],
      { dose: 0, rows: ['08:00 -mg', '11:30 -mg', '18:00 -mg'] },
    ],
    [
      'one dose a day has no rows',
      { frequencyType: tid, dose: 6, detailTreatmentArray: rows(2, 2, 2) },
      [{ frequency: qd }],
      { frequencyType: qd, dose: 6, rows: undefined, isSame: true },
    ],
    [
      'the total of empty doses is no dose: a typed 5 would stand before its 0',
      {},
      [{ frequency: bid }, { frequency: qd }],
      { frequencyType: qd, dose: null, rows: undefined },
    ],
    [
      'a menu closed without a choice changes nothing',
      { frequencyType: bid, dose: 4, detailTreatmentArray: rows(2, 2) },
      [{ frequency: undefined }, { unit: undefined }],
      { frequencyType: bid, dose: 4, doseUnit: 'mg', rows: ['01:15 2mg', '02:15 2mg'] },
    ],
    [
      'one dose is entered for all',
      {},
      [{ frequency: tid }, { type: 2, into: 1 }],
      { dose: 6, rows: ['08:00 2mg', '11:30 2mg', '18:00 2mg'] },
    ],
    [
      'different doses are added up',
      {},
      [{ frequency: bid }, { type: 2, into: 0 }, 'different', { type: 3, into: 1 }],
      { dose: 5, rows: ['08:00 2mg', '18:00 3mg'], isSame: false },
    ],
    [
      'the first dose becomes that of all',
      { frequencyType: bid, dose: 5, detailTreatmentArray: rows(2, 3) },
      ['same'],
      { dose: 4, rows: ['01:15 2mg', '02:15 2mg'], isSame: true },
    ],
    [
      'sums have three decimals',
      { frequencyType: bid, detailTreatmentArray: rows(0.3333, 1) },
      [{ type: 0.3333, into: 1 }],
      { dose: 0.667 },
    ],
    [
      'a unit holds for every dose',
      { frequencyType: tid, dose: 3, detailTreatmentArray: rows(1, 1, 1) },
      [{ unit: 'g' }],
      { dose: 3, doseUnit: 'g', rows: ['01:15 1g', '02:15 1g', '03:15 1g'] },
    ],
    [
      'a stored total gives way to the sum of its doses',
      { frequencyType: bid, dose: 5, detailTreatmentArray: rows(2, 2) },
      ['same'],
      { dose: 4, rows: ['01:15 2mg', '02:15 2mg'], isSame: true },
    ],
    [
      'three equal doses of four are not the same',
      { frequencyType: qid, dose: 5, detailTreatmentArray: rows(1, 1, 1, 2) },
      [],
      { dose: 5, isSame: false },
    ],
    [
      'texts and numbers of one size are the same',
      { frequencyType: bid, dose: 4, detailTreatmentArray: rows('2.0', 2) },
      [],
      { dose: 4, isSame: true },
    ],
    [
      'a total of which a dose is missing stays until one is entered',
      { frequencyType: bid, dose: 6, detailTreatmentArray: rows(3) },
      [{ frequency: bid }, 'different'],
      { dose: 6, rows: ['01:15 3mg'], isSame: false },
    ],
    [
      'a missing dose counts as nothing once another is entered',
      { frequencyType: bid, dose: 6, detailTreatmentArray: rows(3) },
      [{ type: 4, into: 0 }],
      { dose: 4 },
    ],
    [
      'a total without its doses stays until one is entered',
      { frequencyType: bid, dose: 4 },
      ['different', 'same', { frequency: bid }],
      { dose: 4, rows: undefined },
    ],
    [
      'a total without its doses gives way to the first one entered',
      { frequencyType: bid, dose: 4 },
      [{ type: 3, into: 0 }],
      { dose: 6, rows: ['08:00 3mg', '18:00 3mg'] },
    ],
  ])('%s', async (_title, fields, steps, expected) => {
    // Compares only the keys that a case names, so a case can leave out what it isn't about.
    // Naming rows as undefined does check that there are none.
    expect(await edit(fields, steps)).toMatchObject(expected);
  });
});
