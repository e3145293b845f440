import type { Id } from '@core/http/server-reply';

export interface EvaluationOption {
  answerId: Id;
  content: string;
  /** A JSON text, on the option that opens another question: `questionId` names that one. */
  remark?: string | null;
  /** The question that the option belongs to. */
  questionId?: Id;
  /** Ticked, where any number can be. */
  checked?: boolean;
}

/** "FILL_IN_THE_BLANKS" is a text. There is no field for any other type. */
type QuestionType =
  | 'SINGLE_ELECTION'
  | 'MULTIPLE_SELECTION'
  | 'FILL_IN_THE_BLANKS'
  | 'FILL_IN_THE_BLANKS_NUMBER'
  | 'FILL_IN_THE_BLANKS_DATE'
  | (string & {});

/** A question, with the answer that the user has given: the page writes it into the record. */
export interface EvaluationQuestion {
  questionId: Id;
  type: QuestionType;
  content: string;
  unit?: string;
  /** Also where something is filled in: without any there is nothing to answer with. */
  answers?: EvaluationOption[] | null;
  /** The one option that is chosen. */
  answerId?: Id | null;
  /** What is filled in. A date is "yyyy-MM-dd". */
  answerContent?: string | number | null;
  /** May be left open, as an earlier answer has it. */
  isQuestion?: boolean;
}
