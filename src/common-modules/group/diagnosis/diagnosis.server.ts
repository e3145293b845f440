import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { TemplateNode } from '@shared/components/template-index-tree/template-index-tree.component';
import { changesRecord } from '@shared/health-record/entry-saved';
import type { LabDiagnosisResult } from '@shared/lab-diagnosis/lab-diagnosis';
import type { PageRequest } from '@shared/lists/paged-list';
import type { IndexAnomalyEntry, SuppliedExam, SuppliedValues, SupplyReport } from './index-entry';
import type { CourseOfTreatmentRecord, Disease, InquiryInfo, InquiryQuery, OperationRecord } from './inquiry';
import type { TreatmentStep, TreatmentStepRequest } from './treatment-step';

/** Smart diagnosis, treatment and what they need to know of a patient. */
@Injectable({ providedIn: 'root' })
export class DiagnosisServer extends ServerApis {
  private readonly changesRecord = changesRecord();

  getInquiryInfo(query: InquiryQuery) {
    return this.reply<InquiryInfo>('POST', 'g', 'circle/getInquiryInfo', query);
  }

  /** The diseases, tumours and hepatitis that the patient's lab values suggest. */
  diagnosisByLeboratory(query: { patientUserId: Id }) {
    return this.reply<LabDiagnosisResult>('POST', 'm', 'diagnosis/read/diagnosisByLeboratory', query);
  }

  /** The doctor confirms what the patient has. */
  doctorDiagnosis(diagnosis: { diseaseId: Id; patientUserId: Id }) {
    return this.reply('POST', 'g', 'circle/doctorDiagnosis', diagnosis);
  }

  treatmentDiseaseList() {
    return this.reply<Disease[]>('POST', 'g', 'circle/treatmentDiseaseList');
  }

  /** The step that the patient's treatment plan has come to. */
  underwayStep(query: { patientUserId: Id }) {
    return this.reply<TreatmentStep>('POST', 'g', 'circle/underwayStep', query);
  }

  nextStep(request: TreatmentStepRequest) {
    return this.reply<TreatmentStep>('POST', 'g', 'circle/nextStep', request);
  }

  treatmentStep(request: TreatmentStepRequest) {
    return this.reply<TreatmentStep>('POST', 'g', 'circle/treatmentStep', request);
  }

  resetBackTreatment(query: { patientUserId: Id }) {
    return this.reply('POST', 'g', 'circle/resetBackTreatment', query);
  }

  /** The templates of lab reports, flat. */
  getNewReportTree(query: { userId: Id; reportType: number; type: number }) {
    return this.reply<{ tree?: TemplateNode[] | null }>('POST', 'k', 'basReport/getNewReportTree', query);
  }

  /** The indexes of a report that the patient can supply. */
  reportAndIndexListForSupplement(query: { indexReportType: number; patientUserId: Id; reportId: Id }) {
    return this.reply<{ data?: { indexList: { indexId: Id; indexName: string }[] | null }[] }>(
      'POST',
      'g',
      'circle/reportAndIndexListForSupplement',
      query,
    );
  }

  getIndexAnomalyList(query: { patientUserId: Id }) {
    return this.reply<{ indexAnomalyShowList?: IndexAnomalyEntry[] | null }>(
      'POST',
      'g',
      'circle/getIndexAnomalyList',
      query,
    );
  }

  newOperationInfo(query: { patientUserId: Id }) {
    return this.reply<OperationRecord[]>('POST', 'g', 'circle/newOperationInfo', query);
  }

  /** The patient's course of treatment, page by page. */
  queryMessageRemindersHis(query: PageRequest & { patientUserId: Id }) {
    return this.reply<CourseOfTreatmentRecord[]>('POST', 'g', 'circle/queryMessageRemindersHis', query);
  }

  /** `ids` of indexes and `reportIds` are joined by ","; those of a smart diagnosis go back as they came. */
  findIndexByIds(query: { ids: unknown; reportIds?: string }) {
    return this.reply<{ obj?: SupplyReport[] | null }>('POST', 'g', 'circle/findIndexByIds', query);
  }

  saveExam(exam: SuppliedExam) {
    return this.reply('PUT', 'k', 'healthApp/saveExam', exam).pipe(this.changesRecord());
  }

  laboratoryExaminationReportDetailUpdate(values: SuppliedValues) {
    return this.reply('POST', 'g', 'circle/laboratoryExaminationReportDetailUpdate', values);
  }
}
