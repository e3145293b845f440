/*
 * Pins down how a questionnaire's answers are judged missing and packed for sending, how choosing
 * one answer opens another question, and where the body-mass index changes its label.
 */
import { answerSheet, followCondition, isMissing } from './answer-sheet';
import { bmiState } from './bmi-state';
import type { EvaluationQuestion } from './evaluation-question';

/**
 * Answer ids are the question id times ten plus the place, so question 3 offers 31 and 32.
 */
const question = (questionId: number, type: string, answer: Partial<EvaluationQuestion> = {}): EvaluationQuestion => ({
  questionId,
  type,
  content: '',
  answers: [1, 2].map((place) => ({ answerId: questionId * 10 + place, questionId, content: '' })),
  ...answer,
});

it('sends ids and texts as they came, and takes neither 0 nor a blank for an answer', () => {
  const ticked = question(3, 'MULTIPLE_SELECTION');
  ticked.answers!.forEach((option) => (option.checked = true));
  const questions = [
    question(1, 'SINGLE_ELECTION', { answerId: 12 }),
    question(2, 'FILL_IN_THE_BLANKS', { answerContent: '午睡' }),
    ticked,
    question(4, 'FILL_IN_THE_BLANKS_NUMBER', { answerContent: 0 }),
    question(5, 'FILL_IN_THE_BLANKS_NUMBER', { answerContent: 61.5 }),
    question(6, 'SOMETHING_NEW'),
    question(7, 'FILL_IN_THE_BLANKS', { answerContent: ' ' }),
  ];
  // Missing are the number 0 in 4, the type in 6 that comes without an answer, and the lone space
  // in 7.
  expect(questions.filter(isMissing).map(({ questionId }) => questionId)).toEqual([4, 6, 7]);
  // Chosen and ticked ids share one list, while written answers go as JSON in which 61.5 stays a
  // number.
  expect(answerSheet(questions)).toEqual({
    answerIds: '12,31,32',
    answerContent: '[{"questionId":2,"answerContent":"午睡"},{"questionId":5,"answerContent":61.5}]',
  });
  expect(answerSheet([])).toEqual({ answerIds: '', answerContent: '[]' });
});

describe('a question that another one opens', () => {
  const [smokes, howMuch, later] = [1, 2, 3].map((id) => question(id, 'SINGLE_ELECTION'));
  const questions = [smokes, howMuch, later];
  // A remark may be plain text, which opens nothing, or JSON naming the question to open, with its
  // id as text or number.
  smokes.answers![0].remark = '只是备注';
  smokes.answers![1].remark = '{"questionId":"2"}';
  later.answers![0].remark = '{"questionId":1}';

  it.each([
    ['any other answer', smokes.answers![0], false, undefined],
    ['the answer that opens it', smokes.answers![1], true, undefined],
    ['an answer to a later question', later.answers![0], false, 21],
  ])('%s', (_title, chosen, mustBeAnswered, kept) => {
    // The cases share these objects, so each starts again with answer 21 and no mark from the case
    // before.
    Object.assign(howMuch, { answerId: 21, isQuestion: undefined });
    followCondition(questions, chosen);
    expect([isMissing(howMuch), howMuch.answerId]).toEqual([mustBeAnswered, kept]);
  });
});

// The values sit on the edges: 18.5, 24 and 28 already belong to the higher label, and text is
// read as a number.
it.each([
  [18.4, '偏瘦'],
  [18.5, '正常'],
  ['23.9', '正常'],
  [24, '过重'],
  [28, '偏高'],
  [undefined, undefined],
  ['', undefined],
  [0, undefined],
])('a body-mass index of %s reads %s', (BMI, text) => {
  expect(bmiState(BMI)?.text).toBe(text);
});
