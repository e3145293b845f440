/*
 * Checks the two decisions taken at a step of a treatment plan, as pure functions on plain
 * records. The first table pins down which field wins when a step carries more than one. The
 * second runs a step through `withOnlyDrugs` and then `modeChoices`, since a drug filled in by the
 * first counts as chosen for the second.
 */
import { type TreatmentMode, type TreatmentStep, modeChoices, wayOn, withOnlyDrugs } from './treatment-step';

const index = [{ conditionTargetId: 'CREA', conditionTargetName: '肌酐' }];
/**
 * `id` 1 goes with `drugId` 701, so a choice that sent the wrong one of the two would not match.
 */
const drug = (id: number) => ({ id, drugId: 700 + id, drugName: `药${id}` });
const mode = (id: number, more: Partial<TreatmentMode> = {}): TreatmentMode => ({ id, remark: `方式${id}`, ...more });

it.each<[string, TreatmentStep, ReturnType<typeof wayOn>]>([
  ['indexes to supply end the plan, whatever else there is', { indexArray: index, treatmentList: ['甲'] }, 'finish'],
  ['a treatment may be sent as it is', { treatmentList: ['甲'], dataList: [mode(1)] }, 'askAboutPlan'],
  ['drugs with indexes to supply first', { dataList: [mode(1)], indexArray2: index }, 'askAboutIndexes'],
  ['drugs alone', { dataList: [mode(1)], treatmentMessage: '记录' }, 'sendModes'],
  ['a message', { treatmentMessage: '记录', indexArray2: index }, 'finish'],
  ['nothing to do', { disease: '贫血' }, 'next'],
])('%s', (_title, step, expected) => {
  expect(wayOn(step)).toBe(expected);
});

// In the first row mode 1 offers two drugs and has none, so the drug chosen in mode 2 is held back
// too. In the third, mode 3 is `multiple` without a drug and drops out, leaving modes 1 and 2.
it.each<[string, TreatmentMode[], ReturnType<typeof modeChoices>]>([
  ['a required drug is missing', [mode(1, { drugList: [drug(1), drug(2)] }), mode(2, { drug: drug(3) })], undefined],
  ['the only drug is chosen already', [mode(1, { drugList: [drug(1)] })], [{ modeId: 1, drugId: 1 }]],
  [
    'a required way without drugs goes along',
    [mode(1), mode(2, { drugList: [] }), mode(3, { multiple: true })],
    [{ modeId: 1 }, { modeId: 2 }],
  ],
  ['nothing is required, and nothing chosen', [mode(1, { multiple: true, drugList: [drug(1), drug(2)] })], undefined],
])('sends the choice of drugs: %s', (_title, dataList, expected) => {
  expect(modeChoices(withOnlyDrugs({ dataList }))).toEqual(expected);
});
