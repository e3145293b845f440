import type { ExamItemCategory } from '@common-modules/mall/modules/medical-exam-package/exam-items';
import type { Id } from '@core/http/server-reply';

/** What an interpretation is made from. */
export enum VtqPageType {
  /** All that is known of the user. */
  Init = 0,
  /** One examination. */
  Examination = 1,
  /** The health assessment, with the examination it belongs to. */
  HealthQuestion = 2,
  /** One investigation questionnaire. */
  ElderlyQuestion = 3,
}

/** A measured value. */
export interface VtqItemResult {
  vtqExaminationItemDetailName: string;
  vtqPhysicalExaminationMainDetailValue?: number | string | null;
  vtqExaminationItemDetailUnit?: string | null;
  /** Which mark it gets in an interpretation; none where it is as it should be. */
  abnormalResult?: number | string | null;
  /** What the value says about the body. */
  indexSignificance?: string | null;
}

/** As a record shows it, where nothing says what it means. */
export const valueText = ({ vtqPhysicalExaminationMainDetailValue: value }: VtqItemResult): string =>
  String(value ?? '') || '--';

export interface VtqExamRecord {
  vtqPhysicalExaminationMainId: Id;
  /** As it is shown. */
  vtqPhysicalExaminationMainTime: string;
  /** Where it was. */
  org?: string | null;
}

export interface VtqExamRecordDetail {
  list?: VtqExamRecordItem[] | null;
  org?: string | null;
  vtqPhysicalExaminationMainTime?: string | null;
}

export interface VtqExamRecordItem {
  vtqExaminationItemName: string;
  detailList?: VtqItemResult[] | null;
}

export interface HealthAdvice {
  type?: string | null;
  advise: string;
}

export interface TemplateResultScore {
  templateResultScoreType: string;
  templateResultScore?: number | string | null;
  /** In words. */
  abnormalResult?: string | null;
}

/** What came of a questionnaire. */
export interface TemplateAssessment {
  templateName: string;
  templateResultList?: TemplateResultScore[] | null;
  healthAdvises?: HealthAdvice[] | null;
  /** Its box is open, in a list of several. */
  showActive?: boolean;
}

/** What came of one kind of measurement. */
export interface VtqItemInterpretation {
  vtqExaminationItemName: string;
  vtqExaminationItemDetailList?: VtqItemResult[] | null;
  healthAdvises?: HealthAdvice[] | null;
  /** Its box is open. */
  showActive?: boolean;
}

export interface VtqInterpretation {
  investigationTemplateList?: TemplateAssessment[] | null;
  vtqExaminationItemList?: VtqItemInterpretation[] | null;
  healthAssessment?: TemplateAssessment | null;
  /** The answers behind the assessment. */
  questionnaireHistoryId?: Id | null;
  /** The latest examination, in the whole record only. */
  examMainId?: Id | null;
}

/** 1: male. 2: female. 3: unknown. */
export interface VtqBodyInfo {
  gender?: number | null;
  age?: number | null;
  /** cm */
  height?: number | string | null;
  /** kg */
  weight?: number | string | null;
}

export interface VtqBodyIndex {
  indexName: string;
  /** 0 to 100. */
  persentage?: number | null;
  level?: number | string | null;
  result?: string | null;
}

export interface VtqAbnormalIndex {
  indexName: string;
  indexUnit?: string | null;
  indexResult?: number | string | null;
  /** Which mark it gets. */
  result?: number | string | null;
}

/** The packages that an examination leads to. Prices are in yuan. */
export interface VtqRecommendation {
  baseExamination?: ExamItemCategory[] | null;
  baseExaminationActualPrice?: number | string | null;
  baseExaminationPackageName?: string | null;
  baseExaminationPackageId?: Id | null;
  recommendExamination?: ExamItemCategory[] | null;
  recommendExaminationActualPrice?: number | string | null;
  recommendExaminationPackageName?: string | null;
  recommendExaminationPackageId?: Id | null;
}

/** A package as the interpretation offers it, and as the mall takes it over. */
export interface RecommendedPackageSlot {
  eName: 'baseExamination' | 'recommendExamination';
  name: string;
  /** For the mall; the offer itself has a picture of its own. */
  pic: string;
  packages: ExamItemCategory[];
  /** Missing where the recommendation names none. */
  price?: number | string | null;
  packageCommodityId: Id;
  hidden: boolean;
}
