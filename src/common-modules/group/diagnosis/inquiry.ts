import type { Id } from '@core/http/server-reply';
import type { IndexAnomalyEntry } from './index-entry';
import type { ModeChoice } from './treatment-step';

/** What a doctor has answered in an earlier step of a smart diagnosis. */
export interface CourseOfTreatmentRecord {
  createTime: number | string;
  content?: string;
  contentJson?: { definitionDisease?: string | null; definitionContent?: string | null } | null;
}

/** An operation from the patient's medical history. */
export interface OperationRecord {
  id: Id;
  operationDate: number | string;
  operationName: string;
}

/** A smart diagnosis ("智慧诊疗") as it stands. */
export interface InquiryTreatment {
  patientUserId?: Id;
  diseaseId?: Id;
  diseaseName?: string;
  /** What the patient has, and what is to be done. */
  definitionDisease?: string;
  definitionContent?: string;
  /** Indexes that the patient is to supply for the diagnosis and for the treatment: ids, passed on as they come. */
  diseaseIndexList?: unknown;
  indexList?: unknown;
  enableUpdateIndex?: boolean;
  indexAnomalyShowList?: IndexAnomalyEntry[];
  operationInfo?: OperationRecord[];
  /** Those that the patient has supplied. */
  diseaseIndexListContent?: IndexAnomalyEntry[];
  treatmentIndexListContent?: IndexAnomalyEntry[];
}

export interface InquiryInfo {
  circleInfo?: { patientFaceUrl?: string; patientUserName: string; expertCircleName: string; doctorName: string };
  courseOfTreatment?: CourseOfTreatmentRecord[];
  treatment?: InquiryTreatment;
  submit?: { expertCircleId: Id; doctorUserId: Id };
}

export interface InquiryQuery {
  patientUserId: Id;
  /** Missing for a new smart diagnosis. */
  messageReminderId?: Id | null;
  expertCircleId?: Id;
}

/** The doctor's smart diagnosis, as it is sent. */
export interface GroupSubmitData {
  expertCircleId: Id | null;
  patientUserId: Id;
  definitionContent: string;
  definitionDisease: string;
  message: string;
  indexList?: unknown;
  indexList2?: unknown;
  isNewMessage: boolean;
  diseaseName: string;
  diseaseId: Id | null;
  modeList?: ModeChoice[] | null;
  /** Ids of the advised reports, joined by ",". */
  diseaseReportList?: string;
  messageId?: Id | null;
  doctorUserId: Id | null;
}

/** A smart diagnosis as the answer to a question. */
export interface InquiryAnswer {
  params: GroupSubmitData;
  questionId: Id;
  plan: string;
  result: string;
}

export interface Disease {
  diseaseId: Id;
  diseaseName: string;
}
