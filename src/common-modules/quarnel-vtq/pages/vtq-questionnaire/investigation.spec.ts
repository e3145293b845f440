/*
 * Pins down how answers to an investigation are chosen, filled in from a record and turned into
 * what is sent. The tests share three questions, one of each type, with the choices 7, 8 and 9.
 * They change these objects in place and then compare the outgoing answers.
 */
import {
  type AnsweredQuestion,
  answerInvestigation,
  investigationAnswers,
  fillInInvestigation,
  isInvestigationAnswered,
} from './investigation';
import { InvestigationQuestionType } from '../../questionnaires';

const { Text, TrueOrFalse, Any } = InvestigationQuestionType;

/**
 * A function rather than a constant, because answering changes the questions and each test needs
 * fresh ones.
 */
const questions = (): AnsweredQuestion[] =>
  [Text, TrueOrFalse, Any].map((questionType, place) => ({
    ...{ questionId: place + 1, questionType, questionContent: '' },
    answerArray: [7, 8, 9].map((answerId) => ({ answerId, answerContent: '' })),
  }));

it('sends one choice as its id, several with commas, and nothing for what has no answer', () => {
  const [text, one, any] = questions();
  // Goes by the place of a choice, not by its id: place 0 is answer 7.
  const tap = (question: AnsweredQuestion, ...places: number[]) =>
    places.forEach((place) => answerInvestigation(question, question.answerArray![place]));
  // A text of blanks counts as unanswered, so question 1 is missing from the result.
  text.answerContent = ' ';
  tap(one, 0, 1);
  // Tapping again takes a choice back: 9, 8 and 7 are chosen, then 8 goes. What remains is sent as
  // offered, "7,9", not in the order of tapping.
  tap(any, 2, 1, 0, 1);
  expect(investigationAnswers([text, one, any])).toEqual([
    { questionId: 2, answerIds: 8 },
    { questionId: 3, answerIds: '7,9' },
  ]);
  // Takes back the remaining 7 and 9, which leaves the question unanswered.
  tap(any, 0, 2);
  expect(isInvestigationAnswered(any)).toBe(false);
});

it('takes over a record, and leaves alone what it says nothing about', () => {
  const asked = questions();
  asked[0].answerContent = '花生';
  // The id "2" has to match the number 2, and "9" becomes the number 9. From "8,7,1" the unknown 1
  // drops out and the rest follows the order of the choices. Question 1 is not in the record and
  // keeps its text.
  fillInInvestigation(asked, [
    { questionId: '2', recordDetailId: 52, answerIds: '9' },
    { questionId: 3, recordDetailId: 53, answerIds: '8,7,1' },
  ]);
  expect(investigationAnswers(asked)).toEqual([
    { questionId: 1, answerContent: '花生' },
    { questionId: 2, recordDetailId: 52, answerIds: 9 },
    { questionId: 3, recordDetailId: 53, answerIds: '7,8' },
  ]);
});

it('makes no answer of an entry without one, or with a choice that is no longer offered', () => {
  const asked = questions();
  // Covers a null text, an entry with no answer field at all, and the choice 1, which is not among
  // 7, 8 and 9.
  fillInInvestigation(asked, [
    { questionId: 1, answerContent: null },
    { questionId: 2 },
    { questionId: 3, answerIds: 1 },
  ]);
  expect(investigationAnswers(asked)).toEqual([]);
});
