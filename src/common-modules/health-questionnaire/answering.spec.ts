/*
 * Plays taps on small questionnaires and compares what would be sent with what looks chosen. The
 * helpers build questions and options, tap options by name and reduce the answers to plain
 * strings, so each expectation reads as a list. The questions are changed in place by
 * chooseOption, so within a test each step builds on the taps and texts before it.
 */
import { OptionType } from '@shared/questionnaires/questionnaire-enums';
import { answersTo, chooseOption, isAnswered, isOpen, isSelected } from './answering';
import type { QuestionnaireOption, QuestionnaireQuestion } from './questionnaire';

let lastId = 0;
const question = (optionType: OptionType, options: QuestionnaireOption[] = []): QuestionnaireQuestion => ({
  questionId: ++lastId,
  questionName: '',
  optionType,
  options,
});
/**
 * The id equals the name, so the expected answers can be written as names. 都没有 is the exclusive
 * option: it clears the others, and any other clears it.
 */
const option = (optionName: string, ...childrenQuestion: QuestionnaireQuestion[]): QuestionnaireOption => ({
  optionId: optionName,
  optionName,
  uniqueness: optionName === '都没有' ? 1 : 0,
  childrenQuestion,
});

const tap = (asked: QuestionnaireQuestion, ...names: string[]) =>
  names.forEach((name) =>
    chooseOption(
      asked,
      asked.options!.find(({ optionName }) => optionName === name)!,
    ),
  );
/**
 * One string for each answered question, parents before what follows from them: the text, or the
 * chosen ids joined by commas.
 */
const sent = (asked: QuestionnaireQuestion) =>
  answersTo([{ name: '', questions: [asked] }]).map(({ optionIds, textAnswer }) => textAnswer ?? optionIds!.join());
const selected = (asked: QuestionnaireQuestion) =>
  asked.options!.filter((item) => isSelected(asked, item)).map(({ optionName }) => optionName);

it.each([
  [['甲', '乙'], ['甲,乙']],
  [['甲', '乙', '都没有'], ['都没有']],
  [['都没有', '甲'], ['甲']],
  [['甲', '甲'], []],
  [['都没有', '都没有'], []],
])('of several options, %o leave %o', (taps, answers) => {
  const asked = question(
    OptionType.Any,
    ['甲', '乙', '都没有'].map((name) => option(name)),
  );
  tap(asked, ...taps);
  expect(sent(asked)).toEqual(answers);
});

it('forgets what followed from an option that is no longer chosen, down to the last question', () => {
  const last = question(OptionType.Text);
  const below = question(OptionType.One, [option('深', last), option('浅')]);
  const asked = question(OptionType.One, [option('是', below), option('否')]);
  tap(asked, '是');
  // 是 looks chosen because it was tapped last, but the question counts as answered only once the
  // questions below it are.
  expect([isAnswered(asked), selected(asked)]).toEqual([false, ['是']]);
  tap(below, '深');
  last.textAnswer = '写了';
  expect(sent(asked)).toEqual(['是', '深', '写了']);
  // A second tap on the chosen option of a single choice clears only the other options, so
  // everything below it survives.
  tap(asked, '是');
  expect(sent(asked)).toEqual(['是', '深', '写了']);
  // 否 clears all that lies below 是, down to the text. Going back to 是 therefore starts with empty
  // questions, and nothing is sent.
  tap(asked, '否', '是');
  expect([sent(asked), last.textAnswer, selected(below)]).toEqual([[], '', []]);
});

it('shows every question that is sent, and ticks an option once all that follows from it is answered', () => {
  const [which, when] = [question(OptionType.Text), question(OptionType.Text)];
  const asked = question(OptionType.Any, [option('病', which, when), option('其他')]);
  tap(asked, '病');
  // 病 is open as the latest tap, but is not ticked before one of its questions has an answer.
  expect(selected(asked)).toEqual([]);
  which.textAnswer = '胃病';
  tap(asked, '其他');
  // The latest tap is now 其他, so 病 stays open only because one of its two questions is answered.
  expect([selected(asked), isOpen(asked, asked.options![0])]).toEqual([['病', '其他'], true]);
  // 病 itself is left out while its second question is empty, yet the text already given below it
  // is sent.
  expect(sent(asked)).toEqual(['其他', '胃病']);
  when.textAnswer = '去年';
  expect(sent(asked)).toEqual(['病,其他', '胃病', '去年']);
  // Among several options, a tap on one with questions below clears them whatever was answered,
  // which takes 病 and both texts out of the answers.
  tap(asked, '病');
  expect(sent(asked)).toEqual(['其他']);
});
