import type { Id } from '@core/http/server-reply';
import type { HealthOption, HealthQuestion, HealthQuestionGroup } from '@shared/questionnaires/health-questions';

export type { HealthAnswer as QuestionnaireAnswer } from '@shared/questionnaires/health-questions';

/** An entry of a list to choose from. */
export interface QuestionnaireDictEntry {
  dicKey: Id;
  dicValue: string;
}

/** Questions of one kind. */
export type QuestionnaireGroup = HealthQuestionGroup<QuestionnaireQuestion>;

/** A question with what the user has answered: the page writes it into the record. */
export interface QuestionnaireQuestion extends HealthQuestion<QuestionnaireOption> {
  textAnswer?: string | null;
  /** Which option was tapped last, counted from 1. */
  checkedIndex?: number;
}

/** Its questions are asked once it is chosen, and so on to any depth. It is `checked` where none follow. */
export type QuestionnaireOption = HealthOption<QuestionnaireQuestion>;

export interface ExaminationItem {
  name: string;
  description?: string | null;
}

export interface ExaminationEntry {
  categoryName: string;
  examinationList?: ExaminationItem[] | null;
}

/** The examinations that come of the answers: those for everybody, and those for this user. */
export interface ExaminationRecommendation {
  baseExamination?: ExaminationEntry[] | null;
  recommendExamination?: ExaminationEntry[] | null;
}
