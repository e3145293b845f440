/*
 * Drives a questionnaire as its page would: the answer is first put into the question, then
 * reported through itemSelected(), which updates the questions on display and the groups of
 * further ones. The tests then read shownQuestions and childrens, or what collectAnswers() gives.
 * Whether the answers may be sent, and which question is marked as missing, is read after
 * collectAnswers() has run.
 */
import { tick } from '../components/questionnaire-options/checkbox.component';
import { type AnswersNeeded, Questionnaire, copyOf } from './questionnaire';
import { QuestionType, type TemplateOption, type TemplateQuestion } from './template';

/**
 * Number is renamed so that it does not hide the global of that name.
 */
const { SingleChoice, MultipleChoice, Text, Number: NumberType, ChoiceWithGroups, Count } = QuestionType;

/**
 * Shown, required and in the first summary unless `more`, which is spread last, says otherwise.
 */
const question = (
  questionId: number,
  questionType: string,
  more: Partial<TemplateQuestion> = {},
): TemplateQuestion => ({
  questionId,
  questionType,
  questionContent: `问题${questionId}`,
  summaryId: 1,
  isShow: '1',
  isRequired: '1',
  ...more,
});
/**
 * An object is turned into JSON as the server would send it; a string goes in unchanged, which
 * lets a test pass empty or broken JSON.
 */
const option = (optionId: number, relation?: object | string, more: Partial<TemplateOption> = {}): TemplateOption => ({
  optionId,
  optionContent: `选项${optionId}`,
  relationQuestionJson: typeof relation === 'object' ? JSON.stringify(relation) : relation,
  ...more,
});
const summaryList = [
  { summaryId: 1, summaryName: '一' },
  { summaryId: 2, summaryName: '二' },
];
const fill = (questionList: TemplateQuestion[], needed?: AnswersNeeded) =>
  new Questionnaire({ summaryList, questionList }, needed);
const shownIds = (questionnaire: Questionnaire) => questionnaire.shownQuestions.map(({ questionId }) => questionId);

/**
 * The answer has to stand in the question before itemSelected() is told of it, as when a user taps
 * an option.
 */
function choose(questionnaire: Questionnaire, chosen: TemplateQuestion, index: number) {
  const picked = chosen.options![index];
  chosen.answerId = picked.optionId;
  questionnaire.itemSelected({ question: chosen, option: picked });
}

function count(questionnaire: Questionnaire, counted: TemplateQuestion, textAnswer: number | string | null) {
  counted.textAnswer = textAnswer;
  questionnaire.itemSelected({ question: counted });
}

describe('a questionnaire of the server', () => {
  it('shows and hides questions by the answers, and takes back only what another answer takes back', () => {
    // The ids to show mix a number, a string and one that no question has; '3' must still find
    // question 3, and 99 must do no harm.
    const smoking = question(1, SingleChoice, {
      options: [option(10, { show: [2, '3', 99] }), option(11, { hide: [2] }), option(12, ''), option(13, '{broken')],
    });
    const questionnaire = fill([
      smoking,
      question(2, Text, { isShow: '0' }),
      question(3, Text, { isShow: '0' }),
      question(4, Text, { summaryId: 2 }),
    ]);
    const seen = [0, 1, 2, 3].map((index) => {
      choose(questionnaire, smoking, index);
      return shownIds(questionnaire);
    });
    // Option 11 hides question 2 but says nothing of 3, which therefore stays. Empty and broken
    // relations change nothing. Question 4 is in the second summary, which is not on display.
    expect(seen).toEqual([
      [1, 2, 3],
      [1, 3],
      [1, 3],
      [1, 3],
    ]);
  });

  it('shows what a ticked option brings up until it is unticked, or replaced by one that stands alone', () => {
    const options = [option(10, { show: [2], hide: [3] }), option(11, undefined, { uniqueness: 1 })];
    const symptoms = question(1, MultipleChoice, { options });
    const questionnaire = fill([symptoms, question(2, Text, { isShow: '0' }), question(3, Text)]);
    const steps: [TemplateOption, boolean][] = [
      [options[0], true],
      [options[0], false],
      [options[0], true],
      [options[1], true],
    ];
    const seen = steps.map(([ticked, isTicked]) => {
      tick(symptoms, ticked, isTicked);
      questionnaire.itemSelected({ question: symptoms, option: ticked });
      return shownIds(questionnaire);
    });
    // Unticking option 10 takes question 2 away again, but question 3, which the tick had hidden,
    // does not come back. In the last step option 11 replaces 10, with the same effect as
    // unticking it.
    expect(seen).toEqual([[1, 2], [1], [1, 2], [1]]);
  });

  it('lets an exclusive option stand alone', () => {
    const symptoms = question(1, MultipleChoice, {
      options: [option(10), option(11), option(12, undefined, { uniqueness: 1 })],
    });
    const [a, b, none] = symptoms.options!;
    const steps: [TemplateOption, boolean][] = [
      [b, true],
      [a, true],
      [none, true],
      [a, true],
      [a, false],
    ];
    const answers = steps.map(([ticked, isTicked]) => {
      tick(symptoms, ticked, isTicked);
      return symptoms.answerIds;
    });
    // The ids follow the order of the options, not of the ticks: 11 and then 10 gives '10,11'.
    // Option 12 clears the others and is itself cleared by the next tick; with nothing ticked the
    // answer is an empty string.
    expect(answers).toEqual(['11', '10,11', '12', '10', '']);
  });

  it('asks about each further one of several, and keeps what was answered when there are more', () => {
    const relatives = question(1, Count, { relationQuestionJson: '{"show":[2,3]}' });
    const illnesses = question(3, MultipleChoice, { options: [option(10), option(11)] });
    // The questions themselves hold the answers about the first relative; only further relatives
    // get groups in childrens.
    const questionnaire = fill([relatives, question(2, NumberType, { textAnswer: 60 }), illnesses]);
    tick(illnesses, illnesses.options![0], true);

    count(questionnaire, relatives, 2);
    // Two relatives make one group, a copy of questions 2 and 3. The tick made for the first
    // relative must not be copied along.
    const [, illnessesOfSecond] = relatives.childrens![0];
    expect(illnessesOfSecond.options!.some(({ selected }) => selected)).toBe(false);
    relatives.childrens![0][0].textAnswer = 70;
    count(questionnaire, relatives, 3);
    // Three relatives make two groups, hence groupNum 2 on the count itself. The 70 typed in group
    // 1 has survived the higher count, and questions without an answer, such as those of group 2,
    // are left out.
    expect(questionnaire.collectAnswers()).toEqual([
      { questionId: 1, textAnswer: 3, groupNum: 2 },
      { questionId: 2, textAnswer: 70, groupNum: 1 },
      { questionId: 2, textAnswer: 60 },
      { questionId: 3, optionId: '10' },
    ]);
    // Each round starts from one group, so that there is something to remove. One relative needs
    // no group, the next four values are no usable count, and 13800001001 would otherwise call for
    // over thirteen billion groups.
    for (const typed of [1, 0, -2, '很多', null, 13800001001]) {
      count(questionnaire, relatives, 2);
      expect(relatives.childrens).toHaveLength(1);
      count(questionnaire, relatives, typed);
      expect(relatives.childrens, String(typed)).toBeNull();
    }
  });

  it('asks in groups what a choice brings along, until the choice changes', () => {
    const illness = question(1, ChoiceWithGroups, {
      options: [option(10, { show: [2] }), option(11, { show: [99] }), option(12)],
    });
    const name = question(2, Text, { isShow: '0' });
    const questionnaire = fill([illness, name]);

    choose(questionnaire, illness, 0);
    expect(illness.childrens).toEqual([[name]]);
    illness.childrens![0][0].textAnswer = '高血压';
    // Adds a second group as a copy, so that the two do not share their answers.
    illness.childrens!.push(copyOf(illness.defaultChildren!));
    // Also a hidden question has to be answered where it is part of a group.
    questionnaire.collectAnswers();
    expect([questionnaire.enableSubmit, illness.childrens![1][0].error]).toEqual([false, true]);

    illness.childrens![1][0].textAnswer = '糖尿病';
    // Groups are numbered from 1, while the choice that brought them along carries no groupNum.
    expect(questionnaire.collectAnswers()).toEqual([
      { questionId: 1, optionId: '10' },
      { questionId: 2, groupNum: 1, textAnswer: '高血压' },
      { questionId: 2, groupNum: 2, textAnswer: '糖尿病' },
    ]);
    // Option 11 points only to a question that does not exist and option 12 to none, so neither
    // may leave groups behind.
    for (const index of [1, 2]) {
      choose(questionnaire, illness, index);
      expect([illness.childrens, illness.defaultChildren]).toEqual([null, null]);
    }
  });

  // An answerId of 0 counts as no choice, and a hidden question is never missing. The two modes
  // differ both ways: a number 0 passes only 'required', whereas an empty choice with groups or an
  // empty count passes only 'all'.
  it.each<[string, Partial<TemplateQuestion>, required: boolean, all: boolean]>([
    [SingleChoice, { answerId: 0 }, false, false],
    [SingleChoice, { answerId: 0, isRequired: '0' }, true, false],
    [SingleChoice, { answerId: 0, isShow: '0' }, true, true],
    [SingleChoice, { answerId: 10, options: [option(10)] }, true, true],
    [SingleChoice, { textAnswer: '农民' }, true, true],
    [MultipleChoice, {}, false, false],
    [MultipleChoice, { options: [option(10, '', { selected: true })] }, true, true],
    [Text, { textAnswer: '' }, false, false],
    [Text, { textAnswer: '0' }, true, true],
    [NumberType, { textAnswer: null }, false, false],
    [NumberType, { textAnswer: 0 }, true, false],
    [ChoiceWithGroups, {}, false, true],
    [Count, {}, false, true],
    [Count, { textAnswer: 0 }, true, true],
  ])('type %s with %o may be sent: %s; where all has to be answered: %s', (type, answer, required, all) => {
    const isSent = (needed: AnswersNeeded) => {
      // Each row is used twice, so the answer is cloned to keep one run from changing the other's
      // question.
      const questionnaire = fill([question(1, type, structuredClone(answer))], needed);
      questionnaire.collectAnswers();
      return questionnaire.enableSubmit;
    };
    expect([isSent('required'), isSent('all')]).toEqual([required, all]);
  });

  it.each<AnswersNeeded>(['required', 'all'])('leads to the first answer that is missing of those %s', (needed) => {
    const missing = question(2, Text, { summaryId: 2 });
    const questionnaire = fill([question(1, Text, { textAnswer: '有' }), missing], needed);
    questionnaire.collectAnswers();
    questionnaire.showMissing();
    // Question 1 is answered in the first summary, so showMissing() has to switch to the second,
    // where question 2 is then the only one shown and is marked.
    expect([shownIds(questionnaire), missing.error]).toEqual([[2], true]);
  });
});
