import type { Id } from '@core/http/server-reply';
import type { OptionType } from '@shared/questionnaires/questionnaire-enums';

/** An entry of a list to choose from. */
export interface QuestionnaireDictEntry {
  dicKey: Id;
  dicValue: string;
}

/** Questions of one kind. */
export interface QuestionnaireGroup {
  name: string;
  questions?: QuestionnaireQuestion[] | null;
}

/** A question with what the user has answered: the page writes it into the record. */
export interface QuestionnaireQuestion {
  questionId: Id;
  questionName: string;
  optionType: OptionType;
  options?: QuestionnaireOption[] | null;
  textAnswer?: string | null;
  /** Which option was tapped last, counted from 1. */
  checkedIndex?: number;
}

export interface QuestionnaireOption {
  optionId: Id;
  optionName: string;
  /** 1: chosen alone, as "none of these" is. */
  uniqueness?: number;
  /** Asked once the option is chosen, and so on to any depth. */
  childrenQuestion?: QuestionnaireQuestion[] | null;
  /** Chosen, where nothing follows. */
  checked?: boolean;
}

export interface QuestionnaireAnswer {
  questionId: Id;
  optionIds?: Id[];
  textAnswer?: string;
}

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
