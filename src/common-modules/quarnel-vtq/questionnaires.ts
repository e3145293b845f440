import type { Id } from '@core/http/server-reply';
import type { HealthOption, HealthQuestion, HealthQuestionGroup } from '@shared/questionnaires/health-questions';

export type { HealthAnswer as HqAnswer } from '@shared/questionnaires/health-questions';

/** A questionnaire that the health house keeps beside the health assessment. */
export interface InvestigationTemplate {
  templateId: Id;
  templateName: string;
  /** The user has filled it in before. */
  saveBeforeFlag?: boolean | null;
  /** The user's latest record of it. */
  investigationRecordId?: Id | null;
}

export enum InvestigationQuestionType {
  Text = '1',
  LongText = '2',
  TrueOrFalse = '3',
  One = '4',
  Any = '5',
}

export interface InvestigationQuestion {
  questionId: Id;
  questionType: InvestigationQuestionType;
  questionContent: string;
  answerArray?: InvestigationChoice[] | null;
}

export interface InvestigationChoice {
  answerId: Id;
  answerContent: string;
}

/** An answer, as it is sent and as it is stored. */
export interface InvestigationAnswer {
  questionId: Id;
  /** Of the stored answer that this one replaces. */
  recordDetailId?: Id | null;
  answerContent?: string | null;
  answerIds?: Id | null;
}

export interface InvestigationRecord {
  qaArray?: InvestigationAnswer[] | null;
}

export interface InvestigationRecordSummary {
  recordId: Id;
  /** As it is shown. */
  time: string;
}

/** A section of the health assessment. */
export type HqSection = HealthQuestionGroup<HqQuestion>;

export interface HqQuestion extends HealthQuestion<HqOption> {
  /** The option that was chosen. */
  value?: Id | null;
  answerContent?: string | null;
}

/** Its questions stand below it, chosen or not. */
export interface HqOption extends HealthOption<HqQuestion> {
  hidden?: boolean;
}

/** An answer in words: a text, or the options that were chosen. */
export interface HqResultItem {
  question: string;
  answer?: string | null;
  options?: HqResultOption[] | null;
}

export interface HqResultOption {
  answer?: string | null;
  /** What followed from the option. */
  question?: string | null;
  options?: { answer?: string | null }[] | null;
  childrenQuestion?: { question?: string | null; options?: { answer?: string | null }[] | null }[] | null;
}
