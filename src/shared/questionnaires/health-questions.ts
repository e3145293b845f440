import type { Id } from '@core/http/server-reply';
import type { OptionType } from './questionnaire-enums';

/**
 * The questions about somebody's health, as the server sends them. Each questionnaire that asks them adds to a question
 * and to its options what it notes there of the answers:
 *
 *     interface NotedQuestion extends HealthQuestion<NotedOption> { typed?: string }
 *     type NotedOption = HealthOption<NotedQuestion>;
 */
export interface HealthQuestion<Option> {
  questionId: Id;
  questionName: string;
  optionType: OptionType;
  /** Behind the text of a question that follows from an option, as a unit is. */
  optionName?: string | null;
  options?: Option[] | null;
}

export interface HealthOption<Question> {
  optionId: Id;
  optionName: string;
  /** 1: chosen alone, as "none of these" is. */
  uniqueness?: number | null;
  /** What is asked about the option. */
  childrenQuestion?: Question[] | null;
  checked?: boolean;
}

/** Questions of one kind. */
export interface HealthQuestionGroup<Question> {
  name: string;
  questions?: Question[] | null;
}

/** An answer, as it is sent and as it is stored. */
export interface HealthAnswer {
  questionId: Id;
  optionIds?: Id[] | null;
  textAnswer?: string | null;
}
