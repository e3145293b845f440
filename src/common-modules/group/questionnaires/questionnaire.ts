import type { Id } from '@core/http/server-reply';

/** Where a template comes from. Whatever is not the cloud's belongs to the doctor. */
export enum TemplateType {
  Cloud = 1,
  Private = 2,
}

export enum QuestionnaireQuestionType {
  SingleChoice = 1,
  MultipleChoice = 2,
  FillIn = 3,
}

export interface QuestionnaireTemplate {
  id: Id;
  name: string;
  templateType: TemplateType | number;
  tagList?: QuestionnaireTemplateTag[];
  /** The choice on the screen. */
  checked?: boolean;
}

/** The cloud's templates are there to be read and copied. */
export const isOfCloud = ({ templateType }: Pick<QuestionnaireTemplate, 'templateType'>) =>
  Number(templateType) === TemplateType.Cloud;

export interface QuestionnaireTemplateTag {
  /** Missing until a template with a new tag is saved. */
  id?: Id;
  tagName: string;
  /** 1 the system's, 2 the doctor's own; may come as text. */
  type?: number | string;
  /** Made in this editing. */
  custom?: boolean;
  /** Chosen for the template. */
  active?: boolean;
}

export interface QuestionnaireOption {
  optionContent: string;
  /** In a questionnaire that was sent: the option's id, and whether the patient has chosen it. */
  id?: Id;
  selected?: boolean;
}

/** A question of a template. */
export interface QuestionnaireQuestion {
  questionContent: string;
  /** A `QuestionnaireQuestionType`, as a number or as text; a new question has none. */
  type?: number | string;
  options?: QuestionnaireOption[];
  /** Incomplete: shown in red. */
  errors?: boolean;
}

export interface QuestionnaireContent {
  questionnaireList?: QuestionnaireQuestion[] | null;
  tagList?: QuestionnaireTemplateTag[] | null;
}

export interface QuestionnaireTemplateForm {
  questionnaireContentList: QuestionnaireQuestion[];
  userId?: Id;
  templateName: string;
  /** Missing for a new template. */
  templateId?: Id;
  tagList?: QuestionnaireTemplateTag[];
}

export interface TemplateQuery {
  /** "" for all. */
  templateName: string;
  userId?: Id;
  pageNum: number;
  pageSize: number;
}

/** A question of a questionnaire that a patient has been sent, with the answers so far. */
export interface QuestionnaireHistoryItem {
  questionId: Id;
  questionContent: string;
  /** "1" one option, "2" any options, "3" to "5" a line of text. */
  type: number | string;
  options?: QuestionnaireOption[];
  textAnswer?: string;
}

export type QuestionnaireAnswer = { questionId: Id; optionIds: Id[] } | { questionId: Id; textAnswer: string };
