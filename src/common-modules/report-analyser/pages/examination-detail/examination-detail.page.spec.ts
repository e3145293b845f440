/*
 * Tests which sheets of an interpretation are open and how a judged value looks. Each case sets
 * the page up with its parameters and reads the rendered elements, so the list and the value
 * component are tested along with the page.
 */
import { TestBed } from '@angular/core/testing';
import { setStage } from '@core/testing/stage';
import type { JudgedValue } from '@shared/health-record/report-interpretation';
import { ExaminationDetailPage } from './examination-detail.page';

const templateList = [
  { templateName: '血脂', indexList: [{ indexId: 1, indexName: '甘油三酯', indexValue: '' }] },
  { templateName: '血糖', indexList: [{ indexId: 2, indexName: '空腹血糖', indexValue: '7.1', indexUnit: 'mmol/L' }] },
];

describe('the values of an interpretation', () => {
  // The parameters come last, so a case can replace the default sheets with its own.
  const open = (params: object) =>
    setStage(ExaminationDetailPage, { params: { pageInfo: { templateList }, ...params } });

  // Position 0 must not be taken for a missing one: without a position the first sheet is closed,
  // with 0 it is open. Two taps then close and reopen it, while the second sheet stays closed. The
  // empty value shows as a dash.
  it('open at the sheet that was asked for, the first one included, and change with each tap', async () => {
    expect(open({}).text).not.toContain('甘油三酯');
    // A second stage in the same test needs a fresh testing module.
    TestBed.resetTestingModule();
    const stage = open({ tempIndex: 0 });
    const shown = [stage.text.includes('甘油三酯 ——')];
    for (let tap = 0; tap < 2; tap++) {
      await stage.tap('血脂');
      shown.push(stage.text.includes('甘油三酯'));
    }
    expect(shown).toEqual([true, false, true]);
    expect(stage.text).not.toContain('空腹血糖');
  });

  // Colour needs both a flag and a known state: flag 0 with state 1 keeps the remark but no
  // colour, and so does state 8. For state 3 the icon replaces the remark, which is why the text
  // is only '7'.
  it.each<[string, JudgedValue, string, string | null, boolean]>([
    ['high', { promptFlag: 1, promptState: 1, prompt: '偏高' }, '7 偏高', 'high', false],
    ['low', { promptFlag: true, promptState: 2, prompt: '偏低' }, '7 偏低', 'low', false],
    ['abnormal, which a sign says', { promptFlag: true, promptState: 3, prompt: '异常' }, '7', 'abnormal', true],
    ['abnormal without a remark', { promptFlag: true, promptState: 3, prompt: '' }, '7', 'abnormal', false],
    ['remarked on, and not coloured', { promptFlag: 0, promptState: 1, prompt: '偏高' }, '7 偏高', null, false],
    ['of an unknown state', { promptFlag: true, promptState: 8, prompt: '复查' }, '7 复查', null, false],
  ])('%s', (_title, judgement, text, anomaly, hasSign) => {
    const indexList = [{ indexId: 1, indexName: '尿酸', indexValue: '7', ...judgement }];
    const stage = open({ pageInfo: { templateList: [{ templateName: '肾功能', indexList }] }, tempIndex: 0 });
    const value = stage.element.querySelector('judged-value .index-value')!;
    expect(value.textContent!.replace(/\s+/g, ' ').trim()).toBe(text);
    expect(value.getAttribute('data-anomaly')).toBe(anomaly);
    expect(!!value.querySelector('ion-icon')).toBe(hasSign);
  });
});
