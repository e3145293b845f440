import type { Id } from '@core/http/server-reply';
import type { TemplateNode } from '@shared/components/template-index-tree/template-index-tree.component';
import type { LabDiagnosisResult } from '@shared/lab-diagnosis/lab-diagnosis';
import type { PageRequest } from '@shared/lists/paged-list';
import { ConversationApis } from '../conversation/conversation.apis';
import type { IndexAnomalyEntry, SuppliedExam, SuppliedValues, SupplyReport } from './index-entry';
import type { CourseOfTreatmentRecord, Disease, InquiryInfo, InquiryQuery, OperationRecord } from './inquiry';
import type { TreatmentStep, TreatmentStepRequest } from './treatment-step';

/** The part of `GroupServer` about smart diagnosis, treatment and what they need to know of a patient. */
export abstract class DiagnosisApis extends ConversationApis {
  /** Without `data` the reply says why in `msg`. */
  getInquiryInfo(query: InquiryQuery) {
    return this.circle<InquiryInfo>('getInquiryInfo', query);
  }

  /** The diseases, tumours and hepatitis that the patient's lab values suggest. */
  diagnosisByLeboratory(query: { patientUserId: Id }) {
    return this.reply<LabDiagnosisResult>('POST', 'm', 'diagnosis/read/diagnosisByLeboratory', query);
  }

  /** The doctor confirms what the patient has. */
  doctorDiagnosis(diagnosis: { diseaseId: Id; patientUserId: Id }) {
    return this.circle('doctorDiagnosis', diagnosis);
  }

  treatmentDiseaseList() {
    return this.circle<Disease[]>('treatmentDiseaseList');
  }

  /** The step that the patient's treatment plan has come to. */
  underwayStep(query: { patientUserId: Id }) {
    return this.circle<TreatmentStep>('underwayStep', query);
  }

  nextStep(request: TreatmentStepRequest) {
    return this.circle<TreatmentStep>('nextStep', request);
  }

  treatmentStep(request: TreatmentStepRequest) {
    return this.circle<TreatmentStep>('treatmentStep', request);
  }

  resetBackTreatment(query: { patientUserId: Id }) {
    return this.circle('resetBackTreatment', query);
  }

  /** The templates of lab reports, flat. */
  getNewReportTree(query: { userId: Id; reportType: number; type: number }) {
    return this.reply<{ tree?: TemplateNode[] | null }>('POST', 'k', 'basReport/getNewReportTree', query);
  }

  /** The indexes of a report that the patient can supply. */
  reportAndIndexListForSupplement(query: { indexReportType: number; patientUserId: Id; reportId: Id }) {
    return this.circle<{ data?: { indexList: { indexId: Id; indexName: string }[] | null }[] }>(
      'reportAndIndexListForSupplement',
      query,
    );
  }

  getIndexAnomalyList(query: { patientUserId: Id }) {
    return this.circle<{ indexAnomalyShowList?: IndexAnomalyEntry[] | null }>('getIndexAnomalyList', query);
  }

  newOperationInfo(query: { patientUserId: Id }) {
    return this.circle<OperationRecord[]>('newOperationInfo', query);
  }

  /** The patient's course of treatment, page by page. */
  queryMessageRemindersHis(query: PageRequest & { patientUserId: Id }) {
    return this.circle<CourseOfTreatmentRecord[]>('queryMessageRemindersHis', query);
  }

  /** `ids` of indexes and `reportIds` are joined by ","; those of a smart diagnosis go back as they came. */
  findIndexByIds(query: { ids: unknown; reportIds?: string }) {
    return this.circle<{ obj?: SupplyReport[] | null }>('findIndexByIds', query);
  }

  saveExam(exam: SuppliedExam) {
    return this.reply('PUT', 'k', 'healthApp/saveExam', exam);
  }

  laboratoryExaminationReportDetailUpdate(values: SuppliedValues) {
    return this.circle('laboratoryExaminationReportDetailUpdate', values);
  }
}
