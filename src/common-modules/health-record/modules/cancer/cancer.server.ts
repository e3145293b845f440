/*
 * Sends the requests about a person's cancer, one method for each endpoint, and hands back the
 * observable that `reply` gives. The calls for the choice of a cancer and for the main record say
 * what the reply holds; the others leave its type to the default of `reply`. The HTTP verb does
 * not tell reading from writing: most reads are PUT, some are POST, and one save is PUT as well.
 * Saving, changing and deleting lab values also run their replies through `changesRecord`, which
 * the other writes here do not.
 */
import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import { changesRecord } from '@shared/health-record/entry-saved';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import type { OwnedBy } from '@shared/health-record/server/medical-history.server';

export interface CancerType {
  id: Id;
  name: string;
}

/**
 * One part of the body with its kinds of cancer. The list may be null or absent, so a reader has
 * to allow for a group without kinds.
 */
export interface CancerTypeGroup {
  name: string;
  cancerList?: CancerType[] | null;
}

/** Which cancer a person has, since when it is known, and how far it has gone. */
export interface CancerMainRecord {
  /**
   * Null or absent as long as nothing is stored. The editor sends undefined instead of null for a
   * new record, and the loaded id for an existing one.
   */
  id?: Id | null;
  /**
   * Goes together with `cancerName`: both are stored, so whoever changes one must change the
   * other, as the editor does from a single `CancerType`.
   */
  cancerId?: Id | null;
  cancerName?: string | null;
  /**
   * A day as text, such as '2026-03-01'. The editor refuses to save while it is empty.
   */
  confirmedDateStr?: string | null;
  /**
   * One of the labels of the editor's picker, such as 'ⅡA', or empty, since nobody has to give it.
   */
  staging?: string | null;
}

/** A person has one main record, and further ones about sizes, metastases, symptoms, treatments and lab values. */
@Injectable({ providedIn: 'root' })
export class CancerServerApis extends ServerApis {
  /**
   * Runs once, while the service is constructed, and gives a function that makes an operator for
   * each `pipe`. The methods must go through `this`: the bare name is the imported factory.
   */
  private readonly changesRecord = changesRecord();

  getCancerList() {
    return this.reply<CancerTypeGroup[]>('PUT', 'k', 'cancerInfo/read/list');
  }

  getSymptomList() {
    return this.reply('PUT', 'k', 'cancerInfo/read/symptomList');
  }

  getTreatmentList() {
    return this.reply('PUT', 'k', 'cancerTreatment/read/list');
  }

  getCancerIndexAllList() {
    return this.reply('POST', 'k', 'cancerIndex/getCancerIndexAllList');
  }

  /** The one main record, in spite of its name. */
  recCancerMainList(newPatientUserId: OwnerId) {
    // Asks by owner alone, without a record id. The reply may come without `data`, which the
    // editor takes to mean that no record exists yet.
    return this.reply<CancerMainRecord>('PUT', 'k', 'recCancerMain/read/cancerMain', { newPatientUserId });
  }

  /**
   * Serves for the first save as well as for later changes; what differs is whether the record
   * carries an `id`.
   */
  recCancerMain(record: OwnedBy<CancerMainRecord>) {
    return this.reply('POST', 'k', 'recCancerMain', record);
  }

  recCancerMainDetail(params: object) {
    return this.reply('PUT', 'k', 'recCancerMain/read/detail', params);
  }

  deleteRecCanceMain(params: object) {
    return this.reply('POST', 'k', 'deleteRecCancerMain', params);
  }

  recCancerSizeList(newPatientUserId: OwnerId) {
    return this.reply('PUT', 'k', 'recCancerSize/read/list', { newPatientUserId });
  }

  recCancerSizeChart(newPatientUserId: OwnerId) {
    return this.reply('PUT', 'k', 'recCancerSize/read/chart', { newPatientUserId });
  }

  recCancerSizeDetail(params: object) {
    return this.reply('PUT', 'k', 'recCancerSize/read/detail', params);
  }

  recCancerSize(record: object) {
    return this.reply('POST', 'k', 'recCancerSize', record);
  }

  deleteRecCancerSize(params: object) {
    return this.reply('POST', 'k', 'deleteRecCancerSize', params);
  }

  recCancerMetastasisList(newPatientUserId: OwnerId) {
    return this.reply('PUT', 'k', 'recCancerMetastasis/read/list', { newPatientUserId });
  }

  recCancerMetastasisDetail(params: object) {
    return this.reply('PUT', 'k', 'recCancerMetastasis/read/detail', params);
  }

  recCancerMetastasis(record: object) {
    return this.reply('POST', 'k', 'recCancerMetastasis', record);
  }

  deleteRecCancerMetastasis(params: object) {
    return this.reply('POST', 'k', 'deleteRecCancerMetastasis', params);
  }

  recCancerSymptomsList(newPatientUserId: OwnerId) {
    return this.reply('PUT', 'k', 'recCancerSymptoms/read/list', { newPatientUserId });
  }

  recCancerSymptomsDetail(params: object) {
    return this.reply('PUT', 'k', 'recCancerSymptoms/read/detail', params);
  }

  recCancerSymptoms(record: object) {
    return this.reply('POST', 'k', 'recCancerSymptoms', record);
  }

  deleteRecCancerSymptoms(params: object) {
    return this.reply('POST', 'k', 'deleteRecCancerSymptoms', params);
  }

  recCancerTreatmentList(newPatientUserId: OwnerId) {
    return this.reply('PUT', 'k', 'recCancerTreatment/read/list', { newPatientUserId });
  }

  recCancerTreatmentDetail(params: object) {
    return this.reply('PUT', 'k', 'recCancerTreatment/read/detail', params);
  }

  recCancerTreatment(record: object) {
    return this.reply('POST', 'k', 'recCancerTreatment', record);
  }

  deleteRecCancerTreatment(params: object) {
    return this.reply('POST', 'k', 'deleteRecCancerTreatment', params);
  }

  /**
   * The one list here that is read in pages, so the caller passes number and size each time.
   */
  recCancerIndexList(pageNum: number, pageSize: number) {
    return this.reply('POST', 'k', 'cancerIndex/getCancerRecordList', { pageNum, pageSize });
  }

  recCancerIndexDetail(examId: Id) {
    return this.reply('POST', 'k', 'cancerIndex/getCancerRecordDetail', { examId });
  }

  /**
   * Goes to an exam endpoint instead of a cancer one, and uses PUT where the update below uses
   * POST.
   */
  saveRecCancerIndex(record: object) {
    return this.reply('PUT', 'k', 'healthApp/saveExam', record).pipe(this.changesRecord());
  }

  updateRecCancerIndex(record: object) {
    return this.reply('POST', 'k', 'recExam/updateExam', record).pipe(this.changesRecord());
  }

  /**
   * Names its three ids one by one, so the compiler reports a missing one. The other deletions
   * pass on whatever object they are given.
   */
  deleteRecCancerIndex(examId: Id, newPatientUserId: OwnerId, basReportId: Id) {
    return this.reply('POST', 'k', 'recExam/deleteExamByReport', { examId, newPatientUserId, basReportId }).pipe(
      this.changesRecord(),
    );
  }

  /** This one and the following are for doctors. */
  getCancerInquiry(patientUserId: Id, expertCircleId: Id) {
    // Passes 'h' as second argument, where the other calls here pass 'k'.
    return this.reply('PUT', 'h', 'cancerForDoctor/read/indexPage', { patientUserId, expertCircleId });
  }

  diagnosisCancer(patientUserId: Id) {
    return this.reply('PUT', 'k', 'cancerForDoctor/read/diagnosisCancer', { patientUserId });
  }

  treatmentInfo(name: string) {
    return this.reply('PUT', 'k', 'cancerForDoctor/read/treatmentInfo', { name });
  }

  sideEffectInfo(name: string) {
    return this.reply('PUT', 'k', 'cancerForDoctor/read/sideEffectInfo', { name });
  }
}
