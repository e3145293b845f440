import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, type Outcome, required } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import { map } from 'rxjs';

/** A category of diseases, or a disease. */
export interface MedicationDisease {
  id: Id;
  diseaseName: string;
  /** A category's short name. */
  cnAbbreviation?: string;
}

export interface Symptom {
  id: Id;
  name: string;
  /** Explains it. */
  interpretation?: string;
}

/** 0 mild, 1 severe. */
export interface SymptomChoice {
  symptomId: Id;
  degree?: number;
}

export interface MatchedDrug {
  drugName: string;
  picUrl?: string;
  /** Markup. */
  description?: string;
  /** 0 Chinese medicine, 1 western medicine, 2 dietary supplement. */
  drugType?: number;
  drugPrice?: number | string;
  /** How well it matches, as a fraction of 1. */
  score?: number;
  /** The records behind the match, in a form that only the server knows. */
  drugIds?: unknown;
}

export interface DrugRecord {
  id: Id;
  showName: string;
  /** "是": sold without a prescription. */
  otc?: string;
  approveCode?: string;
  companyName?: string;
}

export interface DrugDetail {
  showName: string;
  component?: string;
  dosage?: string;
  indication?: string;
  precautions?: string;
  contraindications?: string;
  adversereactions?: string;
  companyName?: string;
}

/** Its lists fail where the server sends none; an empty list is an answer. */
@Injectable({ providedIn: 'root' })
export class SelfMedicationServer extends ServerApis {
  findDiseaseTypeList() {
    return this.data<MedicationDisease[]>('PUT', 'b', 'medicationCorrespondDrug/findDiseaseTypeList').pipe(
      map(required),
    );
  }

  /** Of a category. */
  findDiseaseList(medicationDiseaseId?: Id) {
    const url = 'medicationCorrespondDrug/findDiseaseList';
    return this.data<MedicationDisease[]>('PUT', 'b', url, { medicationDiseaseId }).pipe(map(required));
  }

  /** Of a disease. */
  findSymptomList(medicationDiseaseId?: Id) {
    const url = 'medicationCorrespondDrug/findSymptomList';
    return this.data<Symptom[]>('PUT', 'b', url, { medicationDiseaseId }).pipe(map(required));
  }

  /** The best match first. */
  findCorrespondDrugByMap(params: PageRequest & { symptomList: SymptomChoice[] }) {
    const url = 'medicationCorrespondDrug/findCorrespondDrugByMap';
    return this.data<MatchedDrug[]>('PUT', 'b', url, params).pipe(map(required));
  }

  findDrugListByIds(drugIds: MatchedDrug['drugIds']) {
    return this.data<DrugRecord[]>('PUT', 'q', 'drug/findDrugListByIds', { drugIds }).pipe(map(required));
  }

  getDrugById(drugId?: Id) {
    const isFound = ({ success }: Outcome) => success === true;
    return this.outcome<{ obj?: DrugDetail | null }>('PUT', 'q', 'drug/getDrugById', { drugId }, isFound);
  }
}
