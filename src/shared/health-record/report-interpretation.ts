import type { Id } from '@core/http/server-reply';
import type { KeywordEntry } from '@shared/keyword-links/keyword-link-provider';

/** What the platform makes of one or more lab sheets and imaging reports. */
export interface ReportInterpretation {
  /** One entry for each group of abnormal values. */
  adviseArray?: AdviceGroup[] | null;
  /** What to note in each sheet; empty when everything that was checked is in its normal range. */
  checkedOverview?: OverviewEntry[] | null;
  templateList?: InterpretedTemplate[] | null;
  dicomArray?: ImagingResult[] | null;
  /** The stored report that the interpretation belongs to. */
  mrMedicalReport?: Id;
}

export interface AdviceGroup {
  abnormalIndexTitle: string;
  abnormalIndexDetail?: AbnormalIndex[] | null;
  diagnosisAdvise?: DiagnosisAdvice[] | null;
}

/** A measured value with the platform's remark on it. */
export interface JudgedValue {
  /** Empty where nothing was measured. */
  indexValue?: string;
  indexUnit?: string;
  /** A word such as "偏高". */
  prompt?: string;
  /** Whether the value is coloured by its `promptState`. */
  promptFlag?: boolean | number;
  promptState?: PromptState | number;
}

export enum PromptState {
  Red = 1,
  Green = 2,
  /** With a warning sign in place of the word. */
  Yellow = 3,
}

export interface AbnormalIndex extends JudgedValue {
  /** Stands in `templateList` as well, with the same type. */
  indexId: Id;
  name: string;
  referenceValue?: string;
  /** Markup. */
  clinicalSignificance?: string;
  keywords?: KeywordEntry[] | null;
}

export interface DiagnosisAdvice {
  no: number | string;
  /** Markup. */
  advise: string;
  keywords?: KeywordEntry[] | null;
}

interface OverviewEntry {
  templateName: string;
  indexNames?: { indexName: string }[] | null;
  /** Where a tap on the entry leads. */
  indexId: Id;
}

export interface InterpretedTemplate {
  templateName: string;
  indexList?: InterpretedIndex[] | null;
}

export interface InterpretedIndex extends JudgedValue {
  indexId: Id;
  indexName: string;
  referenceValue?: string;
  /** Markup. */
  clinicalSignificance?: string;
}

export interface ImagingResult {
  /** The part of the body. */
  reportName: string;
  /** The day of the examination. */
  jcrq?: string;
  reportArray?: { name: string; value: string }[] | null;
}
