/*
 * Checks how taps, typed texts and stored answers travel through a small tree of questions. The
 * helpers build the tree, look an option up by its id, and put the tap into the tree before
 * itemSelected works out what follows for the other options. Results come back through
 * assessmentAnswers as short texts, while hidden options are read from the tree itself. The tested
 * functions change the questions in place, so each case builds its own.
 */
import { type HqSelection, assessmentAnswers, completion, fillInAssessment, itemSelected } from './health-assessment';
import type { HqOption, HqQuestion, HqSection } from './questionnaires';

const option = (optionId: number, ...childrenQuestion: HqQuestion[]): HqOption => ({
  ...{ optionId, optionName: `${optionId}` },
  childrenQuestion,
});
/**
 * Options are a list even for a text question, where it is empty; ids double as names, so a case
 * needs nothing but numbers.
 */
const question = (optionType: number, questionId: number, ...options: HqOption[]): HqQuestion => ({
  ...{ questionId, optionType, questionName: `${questionId}` },
  options,
});
/**
 * These have to agree with OptionType, by which the tested code tells the kinds of question apart.
 */
const [One, Any, Text] = [1, 2, 3];

/** Question 1 takes one option, question 2 any of them unless it is 29, and question 3 a text. */
const sections = (): HqSection[] => [
  {
    name: '习惯',
    questions: [
      question(
        One,
        1,
        option(11, question(One, 111, option(1111), option(1112))),
        option(12, question(Any, 121, option(1211), option(1212)), question(Text, 122)),
      ),
    ],
  },
  {
    name: '疾病',
    questions: [
      question(
        Any,
        2,
        option(21, question(Any, 211, option(2111), option(2112)), question(One, 212, option(2121))),
        option(22, question(Text, 221)),
        { ...option(29), uniqueness: 1 },
      ),
      question(Text, 3),
    ],
  },
];

type Place = Omit<HqSelection, 'type'>;

/**
 * Searches depth first and returns the first match, so an id that occurs twice is found only at
 * its first place. At the top, preParent and supParentItem stay missing, which is how itemSelected
 * recognises a question that stands below no option.
 */
function find(id: number, questions: HqQuestion[], above: Partial<Place> = {}): Place | undefined {
  for (const parentItem of questions) {
    for (const item of parentItem.options ?? []) {
      if (item.optionId === id) return { ...above, item, parentItem };
      // Only the nearest option and its question are handed down, as itemSelected looks one level
      // up. For 1111 the place is item 1111 in question 111, with preParent 11 and supParentItem
      // 1.
      const below = find(id, item.childrenQuestion ?? [], { preParent: item, supParentItem: parentItem });
      if (below) return below;
    }
  }
  return undefined;
}

/** As the controls do it. */
function tap(asked: HqSection[], id: number): void {
  const place = find(
    id,
    asked.flatMap(({ questions }) => questions ?? []),
  )!;
  // The value or tick has to change before itemSelected runs: weighTick reads the new state of the
  // box to decide whether to clear what is below it or to untick others.
  const isOne = place.parentItem.optionType === One;
  if (isOne) place.parentItem.value = id;
  else place.item.checked = !place.item.checked;
  itemSelected({ type: isOne ? 'radio' : 'checkbox', ...place });
}

/**
 * Reaches the top questions and those directly below their options, no deeper. It returns the
 * question itself, so a case can write into its answerContent.
 */
const textOf = (asked: HqSection[], id: number) =>
  asked
    .flatMap(({ questions }) => questions ?? [])
    .flatMap((top) => [top, ...(top.options ?? []).flatMap(({ childrenQuestion }) => childrenQuestion ?? [])])
    .find(({ questionId }) => questionId === id)!;

/**
 * Several ids are joined by commas, so boxes 2111 and 2112 of question 211 read "211:2111,2112".
 */
const answersOf = (asked: HqSection[]) =>
  assessmentAnswers(asked).map(({ questionId, optionIds, textAnswer }) => `${questionId}:${optionIds ?? textAnswer}`);
/**
 * Looks at question 2 alone, the one with the exclusive option 29.
 */
const hiddenOf = (asked: HqSection[]) =>
  asked[1].questions![0].options!.filter(({ hidden }) => hidden).map(({ optionId }) => optionId);

// Each row gives the taps in order, the answers left after them and the options then hidden, none
// by default. With 2111 tapped twice, the first tap ticks 21 as well; the second leaves question
// 211 without an answer, so 21 loses its tick and nothing is sent.
it.each<[string, number[], string[], number[]?]>([
  ['an answer below an option chooses that option', [1111], ['1:11', '111:1111']],
  ['another single choice clears what was chosen below the first', [1111, 12], ['1:12']],
  ['a box below an option chooses it, and keeps it without a tick', [1211, 1211], ['1:12']],
  ['boxes below one option are ticked freely', [2111, 2112], ['2:21', '211:2111,2112']],
  ['the last box that goes below an option unticks it', [2111, 2111], []],
  ['an option stays as long as another question below it is answered', [2111, 2121, 2111], ['2:21', '212:2121']],
  ['an unticked option loses what was chosen below it', [2111, 21], []],
  ['an exclusive option replaces all others, and hides them', [2111, 22, 29], ['2:29'], [21, 22]],
  ['they come back without their ticks', [2111, 22, 29, 29], []],
])('%s', (_name, taps, answers, hidden = []) => {
  const asked = sections();
  taps.forEach((id) => tap(asked, id));
  expect(answersOf(asked)).toEqual(answers);
  expect(hiddenOf(asked)).toEqual(hidden);
});

// Filling in sets ticks but leaves hidden alone, so 21 and 22 can still be tapped beside a stored
// 29. The tap on 22 then unticks 29, as weighTick does with exclusive options.
it('has any option replace an exclusive one that was filled in, and does not hide it before', () => {
  const asked = sections();
  fillInAssessment(asked, [{ questionId: 2, optionIds: [29] }]);
  expect(hiddenOf(asked)).toEqual([]);
  tap(asked, 22);
  expect(answersOf(asked)).toEqual(['2:22']);
});

// Being in sight counts here, not being chosen: 122 is sent although its option 12 is not the
// chosen one. Ticking 29 hides 22, so 221 drops out of the answers while its text stays in the
// tree.
it('sends the texts that the user sees, and none below an option that is out of sight', () => {
  const asked = sections();
  textOf(asked, 122).answerContent = '十年';
  textOf(asked, 221).answerContent = '痛风';
  tap(asked, 11);
  expect(answersOf(asked)).toEqual(['1:11', '122:十年', '221:痛风']);
  tap(asked, 29);
  expect(answersOf(asked)).toEqual(['1:11', '122:十年', '2:29']);
});

it('finds every answer again, with ids as numbers or as texts', () => {
  const asked = sections();
  [1211, 1212, 2112, 2121, 22].forEach((id) => tap(asked, id));
  for (const id of [122, 221, 3]) textOf(asked, id).answerContent = `答${id}`;
  const answers = assessmentAnswers(asked);
  const asTexts = answers.map(({ questionId, optionIds, textAnswer }) => ({
    questionId: `${questionId}`,
    optionIds: optionIds?.map(String),
    textAnswer,
  }));
  // The trip through JSON drops undefined fields, as storing would. Ids kept as texts still give
  // numbers at the end, because write takes over the optionId of the question's own option.
  for (const kept of [answers, asTexts]) {
    const again = sections();
    fillInAssessment(again, JSON.parse(JSON.stringify(kept)));
    expect(assessmentAnswers(again)).toEqual(answers);
  }
});

// Question 4 has to be filled first: only once 42 is chosen does questionsBelow leave out the copy
// of question 5 below 41. Otherwise that copy would use up the single answer.
it('gives a question that stands below several options its answer below the chosen one', () => {
  const repeated = () => question(One, 5, option(51), option(52));
  const asked = () => [{ name: '', questions: [question(One, 4, option(41, repeated()), option(42, repeated()))] }];
  const again = asked();
  fillInAssessment(again, [
    { questionId: 4, optionIds: [42] },
    { questionId: 5, optionIds: [52] },
  ]);
  expect(again[0].questions[0].options!.map(({ childrenQuestion }) => childrenQuestion![0].value)).toEqual([
    undefined,
    52,
  ]);
});

it('sends only the text below the chosen option where the same question stands below several', () => {
  const asked = () => [
    { name: '', questions: [question(One, 4, option(41, question(Text, 5)), option(42, question(Text, 5)))] },
  ];
  const [before, after] = [asked(), asked()];
  const below = (of: HqSection[]) => of[0].questions![0].options!.map(({ childrenQuestion }) => childrenQuestion![0]);
  below(before)[0].answerContent = '五年';
  below(before)[1].answerContent = '十年';
  tap(before, 42);
  expect(answersOf(before)).toEqual(['4:42', '5:十年']);
  fillInAssessment(after, assessmentAnswers(before));
  expect(below(after).map(({ answerContent }) => answerContent)).toEqual([undefined, '十年']);
});

// Question 82 stands out of reach in both places: two levels below question 7, and below an option
// of the text question 9, whose options are not looked at. Its old answer is therefore dropped.
it('neither takes over nor sends what no control shows', () => {
  const unseen = option(81, question(Text, 82));
  const asked = [
    { name: '', questions: [question(One, 7, option(71, question(One, 8, unseen))), question(Text, 9, unseen)] },
  ];
  fillInAssessment(asked, [
    { questionId: 7, optionIds: [71] },
    { questionId: 8, optionIds: [81] },
    { questionId: 82, textAnswer: '旧的' },
    { questionId: 9, textAnswer: '新的' },
  ]);
  expect(answersOf(asked)).toEqual(['7:71', '8:81', '9:新的']);
});

// The tap on 1111 answers question 1 through option 11. Blanks do not answer question 3, and a
// text below the unticked 22 does not answer question 2, which leaves 1 of 3.
it('counts the questions that stand at the top', () => {
  const asked = sections();
  expect(completion(asked)).toEqual({ answered: 0, all: 3 });
  tap(asked, 1111);
  textOf(asked, 3).answerContent = '  ';
  textOf(asked, 221).answerContent = '痛风';
  expect(completion(asked)).toEqual({ answered: 1, all: 3 });
});
