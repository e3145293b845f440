import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { Dosing } from '@shared/health-record/dosing';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import type { TreatmentType, VariationType } from '@shared/health-record/treatment-types';
import { changesRecord } from '../entry-saved';
import type { OwnedBy } from './medical-history.server';

/** One dose of a day. */
export interface PerDoseRow {
  dose?: number | string | null;
  doseUnit?: string | null;
  /** "HH:mm". The last dose of a day may be at "24:00". */
  useTime: string;
}

/** A medicine, or another way to treat, and its period. */
export interface TreatmentItem extends Dosing {
  type: TreatmentType;
  /** What is done; of a medicine its name and "治疗". */
  content?: string | null;
  drugId?: Id;
  drugName?: string | null;
  /** The doses of a day where there are several, in the order of the day. */
  detailTreatmentArray?: PerDoseRow[] | null;
  startTimeStr: string;
  /** Empty while it goes on. */
  endTimeStr?: string | null;
  /** The same days in the server's own form. */
  startTime?: unknown;
  endTime?: unknown;
  remark?: string | null;
}

export interface TreatmentPlan {
  id: Id;
  /** May hold the two characters backslash and n where a line was broken; lists show it without them. */
  name?: string | null;
  immunizationProgram?: boolean;
  /** The first day of the first item. */
  startTimeStr?: string;
  /** Empty while one of the items goes on. */
  endTimeStr?: string | null;
  recTreatmentList?: TreatmentItem[] | null;
}

/** What the editor sends. */
export type SentTreatmentPlan = OwnedBy<Omit<TreatmentPlan, 'id'> & { id?: Id }>;

/** An immunization program as its list shows it: cut into stages, with what has changed from one to the next. */
export interface ImmunizationProgramSummary {
  /** The id of the plan. */
  treatmentMainId: Id;
  /** 1 while the program is under way. */
  isUnderway?: number;
  treatmentStage?: string | null;
  /** For a stage without an end of its own. */
  endDateStr?: string | null;
  treatmentContent?: string | null;
  treatmentList?: ImmunizationStage[] | null;
}

export interface ImmunizationStage {
  id: Id;
  startTimeStr: string;
  endTimeStr?: string | null;
  variationType?: VariationType;
  valueList?: StageDrugLine[] | null;
}

export interface StageDrugLine extends Dosing {
  drugName?: string | null;
  variationType?: VariationType;
  /** By how much the dose has changed. */
  variation?: number | string | null;
}

export interface DrugSearchItem {
  id: Id;
  showName: string;
  /** Shown in place of the first name where there is one. Never stored. */
  showName2?: string | null;
  engName?: string | null;
}

export interface ImmunosuppressantCategory {
  id: Id;
  name: string;
  /** A category without any leads to its drugs. */
  children?: ImmunosuppressantCategory[] | null;
}

interface ImmunosuppressantQuery {
  name?: string;
  /** The category. */
  dictValue?: string;
  pageNum?: number;
  pageSize?: number;
}

@Injectable({ providedIn: 'root' })
export class TreatmentServerApis extends ServerApis {
  private readonly changesRecord = changesRecord();

  getTreatmentList(healthRecordUserId: OwnerId) {
    return this.rows<TreatmentPlan>('PUT', 'k', 'recTreatment/read/list', { healthRecordUserId });
  }

  getTreatmentDetail(id: Id) {
    return this.data<TreatmentPlan>('PUT', 'k', 'recTreatment/read/detail', { id });
  }

  /** After a success the caller copies the medicine reminders into the phone's calendar again. */
  updateTreatment(plan: SentTreatmentPlan) {
    return this.reply('POST', 'k', 'recTreatment', plan).pipe(this.changesRecord());
  }

  deleteTreatment(id: Id, newPatientUserId: OwnerId) {
    return this.reply('POST', 'k', 'recTreatment/delete', { id, newPatientUserId }).pipe(this.changesRecord());
  }

  getDrugByParam(name: string) {
    return this.rows<DrugSearchItem>('POST', 'k', 'basDrug/getByParam', { name });
  }

  /** The immunization programs. */
  getRecTreatmentList(healthRecordUserId: OwnerId) {
    const params = { healthRecordUserId };
    return this.rows<ImmunizationProgramSummary>('POST', 'k', 'healthRecords/getRecTreatmentList', params);
  }

  getImmunosuppressant() {
    return this.rows<ImmunosuppressantCategory>('PUT', 'k', 'basDict/read/immunosuppressant');
  }

  findDrugByImmunosuppressant(query: ImmunosuppressantQuery = {}) {
    const { name = '', dictValue = '', pageNum = 1, pageSize = 30 } = query;
    const params = { name, dictValue, pageNum, pageSize };
    return this.rows<DrugSearchItem>('POST', 'k', 'basDrug/findDrugByImmunosuppressant', params);
  }
}
