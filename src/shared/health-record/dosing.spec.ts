/*
 * Runs each dosing through both text functions and compares the pair.
 */
import { type Dosing, doseText, frequencyText } from './dosing';

describe('how much of a medicine is taken, and how often', () => {
  // qid has four usual times, so its 8mg is a day's total; qd has none, so 5mg is one intake.
  it.each<[Dosing, string, string]>([
    [{ dose: 8, doseUnit: 'mg', frequencyType: '每天四次qid' }, '8mg /天', '每天四次qid'],
    [{ dose: 5, doseUnit: 'mg', frequencyType: '每天一次qd' }, '5mg /次', '每天一次qd'],
    [{ dose: 2, frequencyType: '隔天一次qod' }, '2 /次', '隔天一次qod'],
    [{ dose: 1, doseUnit: '粒', frequencyUnit: '天', frequency: 3 }, '1粒 /次', '每天3 次'],
    [{ doseUnit: 'mg', frequencyType: '' }, '', ''],
  ])('%j', (dosing, dose, frequency) => {
    expect([doseText(dosing), frequencyText(dosing)]).toEqual([dose, frequency]);
  });
});
