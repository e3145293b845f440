import { askingTerms } from './asking-terms';
import type { AskFreeCondition } from './question';

describe('the price of a question', () => {
  it.each<[string, Partial<AskFreeCondition>, number | string]>([
    ['a follow-up within its time', { freeAgainQuestions: 2, askFreeTime: '48小时' }, 0],
    ['a follow-up whose time is not told', { freeAgainQuestions: 2, askFreeTime: '0' }, 0],
    ['a follow-up after its time', { freeAgainQuestions: 2, askFreeTime: '' }, 5],
    ['no follow-up left', { askFreeTime: '48小时' }, 5],
    ['an included question', { freeNewQuestions: '1' }, 0],
    ['a community that asks nothing', { extraFeePerQuestion: '0.00' }, 0],
  ])('%s', (_title, condition, money) => {
    const nothingFree = { expertCircleId: 501, freeNewQuestions: 0, freeAgainQuestions: 0, extraFeePerQuestion: 5 };
    expect(askingTerms({ ...nothingFree, ...condition }).money).toBe(money);
  });
});
