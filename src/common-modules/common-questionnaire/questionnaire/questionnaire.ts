import { isCode } from '@core/http/codes';
import type { Id } from '@core/http/server-reply';
import {
  type AnswerEntry,
  QuestionType,
  type QuestionnaireContent,
  type QuestionnaireSummary,
  type TemplateOption,
  type TemplateQuestion,
  relationOf,
} from './template';

/** An answer that other questions may depend on: to a choice with its option, to a count without one. */
export interface AnswerEvent {
  question: TemplateQuestion;
  option?: TemplateOption;
}

/** Which questions have to be answered before anything is sent: those that say so, or all that are asked. */
export type AnswersNeeded = 'required' | 'all';

/** Whoever enters more has mistaken the field, as for that of a phone number. */
const MOST_GROUPS = 99;

/**
 * A questionnaire while it is filled in. Answers stand in the records of its questions, where the components write them;
 * this applies what they bring about, and collects them in the end.
 */
export class Questionnaire {
  readonly summaryList: QuestionnaireSummary[];
  readonly questionList: TemplateQuestion[];
  selectedSummary?: QuestionnaireSummary;
  /** Nothing that has to be answered was missing when the answers were last collected. */
  enableSubmit = true;

  private readonly questions: Map<string, TemplateQuestion>;

  constructor(
    { summaryList, questionList }: QuestionnaireContent,
    private readonly needed: AnswersNeeded = 'required',
  ) {
    this.summaryList = summaryList ?? [];
    this.questionList = questionList ?? [];
    this.selectedSummary = this.summaryList[0];
    this.questions = new Map(this.questionList.map((question) => [String(question.questionId), question]));
    this.questionList.forEach(takeStoredChoice);
  }

  /** What all sections ask now. */
  get askedQuestions(): TemplateQuestion[] {
    return this.questionList.filter(({ isShow }) => isShow === '1');
  }

  /** What the selected section asks now. */
  get shownQuestions(): TemplateQuestion[] {
    const { selectedSummary } = this;
    if (!selectedSummary) return [];
    return this.askedQuestions.filter(({ summaryId }) => String(summaryId) === String(selectedSummary.summaryId));
  }

  itemSelected({ question, option }: AnswerEvent): void {
    if (option) this.optionSelected(question, option);
    else this.questionSelected(question);
  }

  /** All answers to what is asked, in the order in which the server reads them. Marks what is missing. */
  collectAnswers(): AnswerEntry[] {
    this.enableSubmit = true;
    return this.askedQuestions.flatMap((question) => this.answersTo(question));
  }

  /** Turns to the section in which the first answer is missing. */
  showMissing(): void {
    const missing = this.askedQuestions.find(hasMissing);
    const summary = this.summaryList.find(({ summaryId }) => String(summaryId) === String(missing?.summaryId));
    this.selectedSummary = summary ?? this.selectedSummary;
  }

  private optionSelected(question: TemplateQuestion, option: TemplateOption): void {
    const { show = [], hide = [] } = relationOf(option);
    if (question.questionType === QuestionType.ChoiceWithGroups) {
      const group = this.questionsOf(show);
      question.childrens = group.length ? [group] : null;
      question.defaultChildren = group.length ? structuredClone(group) : null;
      return;
    }
    const isMultiple = question.questionType === QuestionType.MultipleChoice;
    const isChosen = !isMultiple || !!option.selected;
    // Nobody has to say how long he has coughed once he has ticked "以上都没有".
    for (const replaced of isMultiple && isChosen ? replacedBy(question, option) : []) {
      this.toggleShow(relationOf(replaced).show, false);
    }
    this.toggleShow(show, isChosen);
    this.toggleShow(hide, false);
  }

  /** The questions themselves ask about the first one, so there is a group less than the count says. */
  private questionSelected(question: TemplateQuestion): void {
    const count = Math.trunc(Number(question.textAnswer)) - 1;
    const group = this.questionsOf(relationOf(question).show);
    const isUsable = group.length && count > 0 && count < MOST_GROUPS;
    const { childrens } = question;
    const groupAt = (_: unknown, index: number) => childrens?.[index] ?? unansweredCopyOf(group, index + 1);
    question.childrens = isUsable ? Array.from({ length: count }, groupAt) : null;
  }

  private toggleShow(ids: Id[] | undefined, isShow: boolean): void {
    for (const question of this.questionsOf(ids)) question.isShow = isShow ? '1' : '0';
  }

  private questionsOf(ids: Id[] = []): TemplateQuestion[] {
    return ids.map((id) => this.questions.get(String(id))).filter((question) => question !== undefined);
  }

  private answersTo(question: TemplateQuestion, groupNum?: number): AnswerEntry[] {
    const { questionId, questionType, childrens } = question;
    question.error = false;
    const place = groupNum ? { questionId, groupNum } : { questionId };
    const answer = this.answerOf(question);
    if (childrens?.length) {
      const groups = childrens.flatMap((group, index) => group.flatMap((child) => this.answersTo(child, index + 1)));
      const count = questionType === QuestionType.Count ? { groupNum: childrens.length } : {};
      return [{ ...place, ...answer, ...count }, ...groups];
    }
    if (answer) return [{ ...place, ...answer }];
    question.error =
      this.needed === 'required'
        ? question.isRequired === '1'
        : !isOneOf(questionType, QuestionType.ChoiceWithGroups, QuestionType.Count);
    this.enableSubmit &&= !question.error;
    return [];
  }

  /** Without options, a choice is a line of text. */
  private answerOf({ questionType, options, answerId, answerIds, textAnswer }: TemplateQuestion) {
    if (options && isOneOf(questionType, QuestionType.SingleChoice, QuestionType.ChoiceWithGroups)) {
      return Number(answerId) ? { optionId: String(answerId) } : undefined;
    }
    if (options && questionType === QuestionType.MultipleChoice) return answerIds ? { optionId: answerIds } : undefined;
    const isAnswered = (textAnswer ?? '') !== '' && (this.needed === 'required' || !!textAnswer);
    return isAnswered ? { textAnswer: textAnswer! } : undefined;
  }
}

/** The options that cannot hold beside this one, since it or they stand alone. */
export const replacedBy = ({ options }: TemplateQuestion, option: TemplateOption): TemplateOption[] =>
  (options ?? []).filter((other) => other !== option && (isCode(option.uniqueness, 1) || isCode(other.uniqueness, 1)));

/**
 * Further answers to the same questions, each with its own choices. They begin with what the questions hold now. Several
 * groups that are made at once differ by their number.
 */
export function copyOf(group: TemplateQuestion[], groupNum = 0): TemplateQuestion[] {
  const inputName = String(Date.now() + groupNum);
  return structuredClone(group).map((question) => ({ ...question, inputName, error: false }));
}

/** Those about another one of several: nothing is known of it yet. */
const unansweredCopyOf = (group: TemplateQuestion[], groupNum: number): TemplateQuestion[] =>
  copyOf(group, groupNum).map((question) => ({
    ...question,
    answerId: null,
    answerIds: '',
    textAnswer: null,
    customInput: null,
    childrens: null,
    defaultChildren: null,
    options: question.options?.map((option) => ({ ...option, selected: false })),
  }));

const isOneOf = (type: string, ...types: string[]) => types.includes(type);

const hasMissing = ({ error, childrens }: TemplateQuestion): boolean =>
  !!error || !!childrens?.some((group) => group.some(hasMissing));

/** What the server has on file of a choice stands in its options alone. */
function takeStoredChoice(question: TemplateQuestion): void {
  const chosen = (question.options ?? []).filter(({ selected }) => selected).map(({ optionId }) => optionId);
  if (question.questionType === QuestionType.SingleChoice)
    question.answerId = Number(question.answerId) || chosen[0] || 0;
  else question.answerIds = chosen.join(',');
}
