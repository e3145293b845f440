/*
 * Taps one sample question on each of three pages and checks that the chat is opened with the
 * expected text and kind of answer.
 */
import { setStage } from '@core/testing/stage';
import { PelkinDrugCheckPage } from '../pages/pelkin-drug-check/pelkin-drug-check.page';
import { PelkinIndexCheckPage } from '../pages/pelkin-index-check/pelkin-index-check.page';
import { PelkinQaCheckPage } from '../pages/pelkin-qa-check/pelkin-qa-check.page';

const fruit = '肾移植术后患者，吃什么水果比较好？';

// The first two are sent in other words than they are shown: one loses its question mark, the
// other its alternatives after the slash.
it.each([
  [
    PelkinDrugCheckPage,
    '哺乳期妇女能服用他克莫司么?',
    { defaultInput: '哺乳期妇女能服用他克莫司么', defaultType: 'drug' },
  ],
  [PelkinIndexCheckPage, '肌酐增高/上升/降低/下降怎么办？', { defaultInput: '肌酐增高怎么办', defaultType: undefined }],
  [PelkinQaCheckPage, fruit, { defaultInput: fruit, defaultType: 'qa' }],
])('a tapped sample is asked in the chat as it is understood best', async (page, title, params) => {
  const stage = setStage<object>(page);
  await stage.tap(title);
  expect(stage.opened).toEqual([['pelkin-bot/pelkin-bot-home', params]]);
});
