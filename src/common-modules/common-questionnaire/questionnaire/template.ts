import type { Id } from '@core/http/server-reply';

/** How a question is answered. A type that is not listed here is a line of text. */
export enum QuestionType {
  SingleChoice = '1',
  MultipleChoice = '2',
  Text = '3',
  Address = '4',
  Date = '5',
  Number = '6',
  /** A choice that brings further questions along, which can be answered more than once. */
  ChoiceWithGroups = '10',
  /** How many there are; the questions about the first one follow, and are repeated for each further one. */
  Count = '11',
  Disease = '12',
  OtherDisease = '13',
  Ethnicity = '14',
}

export interface TemplateOption {
  optionId: number;
  optionContent: string;
  /** 1: stands alone, as "以上都没有" does. */
  uniqueness?: number | null;
  selected?: boolean | null;
  relationQuestionJson?: string | null;
  questionType?: string;
}

/** A question as the server defines it, and what the user has answered: drafts keep both together. */
export interface TemplateQuestion {
  questionId: Id;
  questionType: string;
  questionContent: string;
  description?: string | null;
  summaryId?: Id;
  /** "1": shown. Answers to other questions change it. */
  isShow?: string;
  /** "1": has to be answered. */
  isRequired?: string;
  options?: TemplateOption[] | null;
  relationQuestionJson?: string | null;

  /** The chosen option, for a single choice. 0 is none. */
  answerId?: number | string | null;
  /** Those of a multiple choice, with commas between them. */
  answerIds?: string | null;
  textAnswer?: number | string | null;
  /** What the user has written where the list to choose from did not have it. */
  customInput?: string | null;
  /** Had no answer when the user wanted to send. */
  error?: boolean;
  /** Questions that belong to this one, a list for each time they are answered. */
  childrens?: TemplateQuestion[][] | null;
  /** What a further group begins with. */
  defaultChildren?: TemplateQuestion[] | null;
  /** Tells the copies of one question apart. */
  inputName?: string;
}

export interface QuestionnaireSummary {
  summaryId: Id;
  summaryName: string;
}

/** As the server sends a questionnaire: nobody has answered in groups yet. */
export interface UnansweredContent {
  summaryList?: QuestionnaireSummary[] | null;
  questionList?: Omit<TemplateQuestion, 'childrens' | 'defaultChildren'>[] | null;
}

export interface QuestionnaireContent {
  summaryList?: QuestionnaireSummary[] | null;
  questionList?: TemplateQuestion[] | null;
}

/** One answer, as the server reads it. */
export interface AnswerEntry {
  questionId: Id;
  /** Which group of a question it belongs to, from 1. For a count: how many groups follow. */
  groupNum?: number;
  optionId?: string;
  textAnswer?: number | string;
}

/** What an answer brings about: questions that appear, vanish, or are asked for each of several things. */
export interface Relation {
  show?: Id[];
  hide?: Id[];
  /** Names what a resident's basic information keeps of the answer. */
  baseInfoColumn?: string;
}

export function relationOf({ relationQuestionJson }: { relationQuestionJson?: string | null }): Relation {
  try {
    return (JSON.parse(relationQuestionJson || '{}') as Relation | null) ?? {};
  } catch {
    return {};
  }
}
