/*
 * Checks the rules for the items of a plan on plain data, without a page or a server. Most cases
 * vary one valid medicine item, so that a single field decides the result. Validation is read
 * through the first check that fails, as its message is the one expected.
 */
import type { TreatmentItem } from '@shared/health-record/server/treatment.server';
import { chooseDrug, datedPlan, dosesTwice, isUntouched, planChecks } from './treatment-plan';

const drug: TreatmentItem = {
  type: 2,
  drugId: 701,
  drugName: '氨氯地平片',
  content: '氨氯地平片治疗',
  frequencyType: '每天一次qd',
  dose: 5,
  doseUnit: 'mg',
  startTimeStr: '2021-03-01',
  endTimeStr: '',
};
/**
 * The time is the same in each row, so these cases turn on dose and unit alone.
 */
const row = (dose: number | null, doseUnit = 'mg') => ({ dose, doseUnit, useTime: '08:00' });
const twice = { ...drug, frequencyType: '每天两次bid' } as const;
const walk: TreatmentItem = { type: 1, content: '散步', startTimeStr: '2021-03-01' };

describe('a treatment plan', () => {
  // Doses of 5 and -2 still add up to 3, so the total alone would pass; each row has to be
  // positive. Text counts by its number: '0.5' passes, while '一片' gives NaN, which is not above 0.
  it.each<[TreatmentItem[], string | undefined]>([
    [[], '请添加治疗方式！'],
    [[drug, walk], undefined],
    [[{ ...walk, content: '' }], '请填写治疗内容！'],
    [[{ ...drug, drugId: undefined }], '药物信息未填写完整！'],
    [[{ ...drug, frequencyType: '' }], '药物信息未填写完整！'],
    [[{ ...drug, dose: 0 }], '药物信息未填写完整！'],
    [[{ ...drug, dose: null }], '药物信息未填写完整！'],
    [[{ ...drug, dose: '一片' }], '药物信息未填写完整！'],
    [[{ ...drug, dose: '0.5' }], undefined],
    [[{ ...drug, doseUnit: '' }], '请选择剂量单位！'],
    [[{ ...twice, dose: 3, detailTreatmentArray: [row(5), row(-2)] }], '药物信息未填写完整！'],
    [[{ ...twice, dose: 3, detailTreatmentArray: [row(3), row(null)] }], '药物信息未填写完整！'],
    [[{ ...twice, dose: 3, detailTreatmentArray: [row(3)] }], '药物信息未填写完整！'],
    [[{ ...twice, dose: 3 }], undefined],
    [[{ ...twice, dose: 4, detailTreatmentArray: [row(2), row(2)] }], undefined],
    [[{ ...twice, dose: 4, detailTreatmentArray: [row(2, 'g'), row(2, 'g')] }], '请选择剂量单位！'],
    // One item after the other.
    [
      [
        { ...walk, startTimeStr: '' },
        { ...drug, drugId: undefined },
      ],
      '治疗时间未填写！',
    ],
  ])('%j: %s', (items, message) => {
    expect(planChecks(items).find(([test]) => !test)?.[1]).toBe(message);
  });

  // Choosing 701 again keeps the doses 2 + 2 = 4. Choosing 702 empties the total and both rows, so
  // the check for doses fails.
  it.each([
    [701, undefined],
    [702, '药物信息未填写完整！'],
  ])('with the medicine %i chosen for 701 can be saved, or wants its own doses: %s', (id, message) => {
    const item = { ...twice, dose: 4, detailTreatmentArray: [row(2), row(2)] };
    chooseDrug(item, { id, showName: '缬沙坦胶囊' });
    expect(planChecks([item]).find(([test]) => !test)?.[1]).toBe(message);
  });

  // 24:00 and 00:00 count as the same time. The walk has no doses and adds nothing to the text.
  it.each([
    [['08:00', '18:00'], ''],
    [['08:00', '08:00'], '氨氯地平片的第1次和第2次'],
    [['24:00', '00:00'], '氨氯地平片的第1次和第2次'],
  ])('with doses at %j has two at once: "%s"', (times, expected) => {
    const detailTreatmentArray = times.map((useTime) => ({ dose: 1, doseUnit: 'mg', useTime }));
    expect(dosesTwice([walk, { ...twice, detailTreatmentArray }])).toBe(expected);
  });

  // The plan runs from the earliest start to the latest end, but one open end, empty or undefined,
  // leaves the whole plan open. Times behind the day are cut off.
  it.each([
    [['2021-03-01', '2021-06-30'], ['2021-01-15', ''], '2021-01-15', ''],
    [['2021-03-01', '2021-06-30'], ['2021-01-15', undefined], '2021-01-15', ''],
    [['2021-03-01', '2021-06-30'], ['2021-03-02', '2021-05-01'], '2021-03-01', '2021-06-30'],
    [['2021-03-01 08:00:00', '2021-06-30T00:00'], ['2021-04-01', '2021-05-01'], '2021-03-01', '2021-06-30'],
  ])('of %j and %j goes from %s to "%s"', (one, other, startTimeStr, endTimeStr) => {
    const items = [one, other].map(([start, end]) => ({ ...drug, startTimeStr: start!, endTimeStr: end }));
    // The snapshot proves that datedPlan works on copies and leaves the page's items alone.
    const before = structuredClone(items);
    const plan = datedPlan(items);
    expect(plan).toMatchObject({ startTimeStr, endTimeStr });
    expect(plan.recTreatmentList.map((item) => item.startTimeStr.length)).toEqual([10, 10]);
    expect(items).toEqual(before);
  });

  // An end, a remark, a unit or a dose of 0 is not worth a question; a start, a content or a real
  // dose is.
  it.each<[Partial<TreatmentItem>, boolean]>([
    [{}, true],
    [{ endTimeStr: '2021-06-30', remark: '饭后', doseUnit: 'g', dose: 0 }, true],
    [{ startTimeStr: '2021-03-01' }, false],
    [{ content: '氨氯地平片治疗' }, false],
    [{ dose: 5 }, false],
  ])('with only %j is untouched: %s', (fields, expected) => {
    expect(isUntouched([{ type: 2, startTimeStr: '', ...fields }])).toBe(expected);
  });
});
