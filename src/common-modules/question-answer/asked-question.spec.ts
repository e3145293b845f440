/*
 * Checks the rules for answers without a page: questions are built with `askedQuestion`, changed
 * with `chooseAnswer` and `rate`, and read back through `answerTo` or `isShown`. The functions
 * change the question they are given, so every case needs one of its own.
 */
import {
  type AskedQuestion,
  OTHER_OPTION,
  answerTo,
  askedQuestion,
  chooseAnswer,
  isShown,
  rate,
} from './asked-question';

const asked = (layout_type: string, ...names: string[]) =>
  askedQuestion({ qid: 1, name: '', layout_type, hide: '0', options: names.map((name) => ({ name })) });

/**
 * Replays the taps in order. The list holds just the question itself, since 甲 and 乙 have no effect
 * on others.
 */
const chosen = (layout: string, ...taps: string[]) => {
  const question = asked(layout, '甲', '乙');
  for (const name of taps) chooseAnswer(question, name, [question]);
  return question;
};

// `undefined` means incomplete, which is not the same as the empty text that layout 11 may send.
// With all taken back, `answer` still holds 甲, but layout 2 reads `multiData` alone.
it.each<[string, AskedQuestion, string | undefined]>([
  ['nothing chosen', asked('1'), undefined],
  ['one option', chosen('1', '甲', '乙'), '乙'],
  ['a layout that nobody knows', chosen('99', '甲'), '甲'],
  ['several, in the order of the taps', chosen('2', '乙', '甲'), '乙,甲'],
  ['one taken back', chosen('2', '甲', '乙', '甲'), '乙'],
  ['all taken back', chosen('2', '甲', '甲'), undefined],
  ['blanks in place of a text', { ...asked('3'), answer: ' ' }, undefined],
  ['half a blood pressure', { ...asked('5'), pressureHigh: '120' }, undefined],
  ['a blood pressure', { ...asked('5'), pressureHigh: '120', pressureLow: '80' }, '120,80'],
  ['nothing where that will do', asked('11'), ''],
  ['another option without words', chosen('11', OTHER_OPTION), undefined],
  ['another option', { ...chosen('11', OTHER_OPTION), otherOptionData: '丙' }, '丙'],
  ['no rating', asked('12', '甲'), undefined],
])('sends %s', (_title, question, expected) => {
  expect(answerTo(question)).toBe(expected);
});

it('rates each option as good, as poor, or not at all', () => {
  const question = asked('12', '甲', '乙', '丙');
  const [one, two, three] = question.options!;
  // 乙 goes from good to poor, and 丙 loses its mark at the second tap. The result follows the order
  // of the options, although 乙 was rated first.
  rate(two, 'type0');
  rate(two, 'type1');
  rate(one, 'type0');
  rate(three, 'type1');
  rate(three, 'type1');
  expect(answerTo(question)).toBe('甲良好,乙欠佳');
});

it('asks only women about a pregnancy', () => {
  const sex = asked('1', '男', '女');
  const pregnancy = { ...asked('1', '是', '否'), name: '您是孕妇吗？' };
  // The same question passes through both choices, so 女 has to undo the hiding that 男 has caused.
  const shown = ['男', '女'].map((name) => {
    chooseAnswer(sex, name, [sex, pregnancy]);
    return isShown(pregnancy);
  });
  expect(shown).toEqual([false, true]);
});
