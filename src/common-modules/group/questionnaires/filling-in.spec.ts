/*
 * Runs questions through the whole path of an answer: earlier choices are taken over, options are
 * ticked, and the result is what would be sent.
 */
import { filledInAnswers, tickOption, withEarlierChoices } from './filling-in';
import type { QuestionnaireHistoryItem } from './questionnaire';

/**
 * Ids start at 1, so a number in `ticks` is both the place of an option and its id.
 */
const options = (...selected: boolean[]) =>
  selected.map((each, index) => ({ id: index + 1, optionContent: `选项${index + 1}`, selected: each }));

describe('what a patient sends back', () => {
  it.each<[string, Partial<QuestionnaireHistoryItem>, ticks: number[], answer?: object]>([
    ['the last of several earlier choices', { type: '1', options: options(true, true) }, [], { optionIds: [2] }],
    ['earlier before new choices', { type: 2, options: options(false, true, false) }, [3, 1], { optionIds: [2, 3, 1] }],
    ['nothing, once all choices are taken back', { type: '2', options: options(true, false) }, [1]],
    ['a text', { type: '5', textAnswer: '头晕' }, [], { textAnswer: '头晕' }],
    ['no empty text', { type: '3', textAnswer: '' }, []],
    ['nothing to a question that offers no way to answer', { type: '9', options: options(true) }, []],
  ])('%s', (_title, fields, ticks, answer) => {
    const question = withEarlierChoices({ questionId: 7, questionContent: '', type: '', ...fields });
    for (const tick of ticks) {
      // A tick turns the option over. With option 2 chosen before, ticks 3 and 1 make the ids [2],
      // [2, 3] and then [2, 3, 1].
      const option = question.options![tick - 1]!;
      tickOption(question, option, !option.selected);
    }
    expect(filledInAnswers([question])).toEqual(answer ? [{ questionId: 7, ...answer }] : []);
  });
});
