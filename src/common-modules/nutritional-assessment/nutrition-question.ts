import type { Id } from '@core/http/server-reply';

/** A chosen option by its id, or a written text: the other of the two is empty. */
export interface NutritionAnswerEntry {
  optionId: Id;
  content: string;
}

export interface NutritionOption {
  optionId: Id;
  optionName: string;
  /** 2: it has a text field of its own, as "others" has. */
  optionType?: number | string;
  /** Chosen from the beginning, where one option can be. */
  checkbox?: boolean;
  /** Ticked, where any number can be. */
  checked?: boolean;
  /** What is written in the option's own field. */
  content?: string | null;
  answerArray?: NutritionAnswerEntry[] | null;
}

/** A question with what the user has answered: the page writes it into the record, and the server reads it from there. */
export interface NutritionQuestion {
  questionName: string;
  /** 1: one option. 2: any of them. 3: a text. */
  questionType: number | string;
  optionArray?: NutritionOption[] | null;
  questionChildArray?: NutritionQuestion[] | null;
  unit?: string | null;
  /** Where to look or feel, from 1 to 7: there is a picture of it. */
  positionType?: number | string | null;
  /** The one option that is chosen. */
  optionId?: Id | null;
  /** What is written. */
  content?: string | null;
  answerArray?: NutritionAnswerEntry[] | null;
  /** It is answered. */
  checked?: boolean;
  /** It is complete, with the questions below it. */
  isQuest?: boolean;
}
