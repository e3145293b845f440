import type { Id } from '@core/http/server-reply';

/**
 * An item of a questionnaire, which may have others below it. One with a `specialAnswer` opens these by that answer alone;
 * a single choice without options is the heading over them.
 */
export interface RiskQuestionItem {
  questionId?: Id;
  question: string;
  /** 1: one of the answers. 2: a text. */
  type?: number;
  answerList?: { answer: string }[] | null;
  children?: RiskQuestionItem[] | null;
  specialAnswer?: string | null;
  /** It is not sent itself. */
  isNotCollection?: boolean;
  /** What the user has answered: the page writes it into the record. */
  answer?: string | null;
}

export interface RiskAnswerEntry {
  questionId?: Id;
  answerName?: string | null;
  type?: number;
}

/** How likely a disease is, and when to be examined for it. */
export interface DiseaseRiskItem {
  degree: string;
  name: string;
  advice: string;
}

export interface RiskEvaluationResult {
  age: number;
  /** 2: male. Any other: female. */
  sex?: number | string;
  diseaseRiskResult?: DiseaseRiskItem[] | null;
}
