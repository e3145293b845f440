import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import { map } from 'rxjs';
import { changesRecord } from '../entry-saved';

/** The fields from `diagnosis` on are about a transplanted kidney. Codes are 0 while nothing is chosen. */
export interface OperationRecord {
  id?: Id;
  operationName?: string;
  operationDateStr?: string;
  hospital?: string;
  operationTypeId?: number;
  /** The doctors, one a line. */
  operationDoc?: string;
  operationResult?: string;
  diagnosis?: string;
  antibody?: string;
  rejectionFlag?: number;
  infectionSituation?: string;
  doctors?: string;
  /** How long the patient had been ill, and on dialysis, before the transplantation. */
  diseaseYears?: string;
  dialysisYears?: string;
  organSourcesId?: number;
  organSourcesRelationship?: string;
  organSourcesRelatives?: string;
  transplantId?: number;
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

/** An entry that is in the record. */
type Stored<T> = T & { id: Id };

/** What the person has now, and what is over. */
export interface DiseaseHistories {
  list?: Stored<DiseaseHistory>[] | null;
  hisList?: Stored<DiseaseHistory>[] | null;
}

/** What is written names the record's owner as `newPatientUserId`. */
export type OwnedBy<T> = T & { newPatientUserId: OwnerId };

/** Servers take a day as "yyyy-MM-dd"; editors hold whole date texts. */
const day = (date?: string) => date?.slice(0, 10);

@Injectable({ providedIn: 'root' })
export class MedicalHistoryServerApis extends ServerApis {
  private readonly changesRecord = changesRecord();

  getOperationList(healthRecordUserId: OwnerId) {
    return this.reply<Stored<OperationRecord>[]>('PUT', 'k', 'recOperation/read/list', { healthRecordUserId });
  }

  /** Of an operation that has been deleted the server may send what is left: a record without name, date and type. */
  getOperationDetail(id: Id) {
    return this.data<OperationRecord>('PUT', 'k', 'recOperation/read/detail', { id }).pipe(
      map((record) => {
        const isThere = record?.operationName || record?.operationDateStr || record?.operationTypeId;
        return isThere ? record : null;
      }),
    );
  }

  updateOperation(record: OwnedBy<OperationRecord>) {
    return this.reply('POST', 'k', 'recOperation', { ...record, operationDateStr: day(record.operationDateStr) }).pipe(
      this.changesRecord(),
    );
  }

  deleteOperation(id: Id, newPatientUserId: OwnerId) {
    return this.reply('POST', 'k', 'recOperation/delete', { id, newPatientUserId }).pipe(this.changesRecord());
  }

  getDiseaseHistoryList(healthRecordUserId: OwnerId) {
    return this.data<DiseaseHistories>('PUT', 'k', 'recHistory/read/list', { healthRecordUserId });
  }

  getDiseaseHistoryDetail(id: Id) {
    return this.data<DiseaseHistory>('PUT', 'k', 'recHistory/read/detail', { id });
  }

  updateDiseaseHistory(record: OwnedBy<DiseaseHistory>) {
    const dates = { startDateStr: day(record.startDateStr), endDateStr: day(record.endDateStr) ?? '' };
    return this.reply('POST', 'k', 'recHistory', { ...record, ...dates }).pipe(this.changesRecord());
  }

  deleteDiseaseHistory(id: Id, newPatientUserId: OwnerId) {
    return this.reply('POST', 'k', 'recHistory/delete', { id, newPatientUserId }).pipe(this.changesRecord());
  }

  getFamilyDiseaseHistoryList(healthRecordUserId: OwnerId) {
    return this.rows<Stored<FamilyDiseaseHistory>>('PUT', 'k', 'recFamily/read/list', { healthRecordUserId });
  }

  getFamilyDiseaseHistoryDetail(id: Id) {
    return this.data<FamilyDiseaseHistory>('PUT', 'k', 'recFamily/read/detail', { id });
  }

  updateFamilyDiseaseHistory(record: OwnedBy<FamilyDiseaseHistory>) {
    return this.reply('POST', 'k', 'recFamily', { ...record, examDateStr: day(record.examDateStr) }).pipe(
      this.changesRecord(),
    );
  }

  deleteFamilyDiseaseHistory(id: Id, newPatientUserId: OwnerId) {
    return this.reply('POST', 'k', 'recFamily/delete', { id, newPatientUserId }).pipe(this.changesRecord());
  }
}
