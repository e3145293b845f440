import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { OwnerId } from '@shared/health-record/health-record-page-state';

export interface OperationRecord {
  id?: Id;
  operationName?: string;
  operationDateStr?: string;
  hospital?: string;
  operationTypeId?: Id;
  /** The doctors, one a line. */
  operationDoc?: string;
  operationResult?: string;
  diagnosis?: string;
  antibody?: string;
  rejectionFlag?: string;
  infectionSituation?: string;
  doctors?: string;
  diseaseYears?: number | string;
  dialysisYears?: number | string;
  organSourcesId?: Id;
  organSourcesRelationship?: string;
  organSourcesRelatives?: string;
  transplantId?: Id;
}

export interface DiseaseHistory {
  id?: Id;
  diseaseName?: string;
  diseaseDesc?: string;
  startDateStr?: string;
  endDateStr?: string;
  treatment?: string;
}

export interface FamilyDiseaseHistory {
  id?: Id;
  content?: string;
  examDateStr?: string;
  familyRelation?: string;
  remark?: string;
}

/** Diseases, and the histories of them that doctors have written. */
export interface DiseaseHistories {
  list?: DiseaseHistory[] | null;
  hisList?: DiseaseHistory[] | null;
}

/** What is written names the record's owner as `newPatientUserId`. */
export type OwnedBy<T> = T & { newPatientUserId: OwnerId };

/** Servers take a day as "yyyy-MM-dd"; editors hold whole date texts. */
const day = (date?: string) => date?.slice(0, 10);

@Injectable({ providedIn: 'root' })
export class MedicalHistoryServerApis extends ServerApis {
  getOperationList(healthRecordUserId: OwnerId) {
    return this.reply<OperationRecord[]>('PUT', 'k', 'recOperation/read/list', { healthRecordUserId });
  }

  /** A record without name, date and type has been deleted. */
  getOperationDetail(id: Id) {
    return this.data<OperationRecord>('PUT', 'k', 'recOperation/read/detail', { id });
  }

  updateOperation(record: OwnedBy<OperationRecord>) {
    return this.reply('POST', 'k', 'recOperation', { ...record, operationDateStr: day(record.operationDateStr) });
  }

  deleteOperation(id: Id, newPatientUserId: OwnerId) {
    return this.reply('POST', 'k', 'recOperation/delete', { id, newPatientUserId });
  }

  getDiseaseHistoryList(healthRecordUserId: OwnerId) {
    return this.data<DiseaseHistories>('PUT', 'k', 'recHistory/read/list', {
      healthRecordUserId,
    });
  }

  getDiseaseHistoryDetail(id: Id) {
    return this.data<DiseaseHistory>('PUT', 'k', 'recHistory/read/detail', { id });
  }

  updateDiseaseHistory(record: OwnedBy<DiseaseHistory>) {
    const dates = { startDateStr: day(record.startDateStr), endDateStr: day(record.endDateStr) ?? '' };
    return this.reply('POST', 'k', 'recHistory', { ...record, ...dates });
  }

  deleteDiseaseHistory(id: Id, newPatientUserId: OwnerId) {
    return this.reply('POST', 'k', 'recHistory/delete', { id, newPatientUserId });
  }

  getFamilyDiseaseHistoryList(healthRecordUserId: OwnerId) {
    return this.rows<FamilyDiseaseHistory>('PUT', 'k', 'recFamily/read/list', { healthRecordUserId });
  }

  getFamilyDiseaseHistoryDetail(id: Id) {
    return this.data<FamilyDiseaseHistory>('PUT', 'k', 'recFamily/read/detail', { id });
  }

  updateFamilyDiseaseHistory(record: OwnedBy<FamilyDiseaseHistory>) {
    return this.reply('POST', 'k', 'recFamily', { ...record, examDateStr: day(record.examDateStr) });
  }

  deleteFamilyDiseaseHistory(id: Id, newPatientUserId: OwnerId) {
    return this.reply('POST', 'k', 'recFamily/delete', { id, newPatientUserId });
  }
}
