/*
 * Fetches the lists behind the three diagnosis pages. The calls build on one another: the id of a
 * type finds its diseases, the id of a disease its symptoms, and the weighed symptoms the drugs.
 */
import { Injectable } from '@angular/core';
import type {
  MatchedDrug,
  MedicationDisease,
  Symptom,
  SymptomChoice,
} from '@common-modules/self-medication/self-medication.server';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';

/** Asks as the self-medication does. Here a list that does not come is an empty one. */
@Injectable({ providedIn: 'root' })
export class GeneralDiagnosisServer extends ServerApis {
  findDiseaseTypeList() {
    return this.rows<MedicationDisease>('PUT', 'b', 'medicationCorrespondDrug/findDiseaseTypeList');
  }

  /** Of a type. */
  findDiseaseList(params: { medicationDiseaseId: Id }) {
    return this.rows<MedicationDisease>('PUT', 'b', 'medicationCorrespondDrug/findDiseaseList', params);
  }

  /** Of a disease. */
  findSymptomList(params: { medicationDiseaseId: Id }) {
    // The parameter has the same name as in findDiseaseList, but here it carries the id of a
    // disease, not of a type.
    return this.rows<Symptom>('PUT', 'b', 'medicationCorrespondDrug/findSymptomList', params);
  }

  /**
   * The only call of the four that takes a page number and size.
   */
  findCorrespondDrugByMap(params: PageRequest & { symptomList: SymptomChoice[] }) {
    return this.rows<MatchedDrug>('PUT', 'b', 'medicationCorrespondDrug/findCorrespondDrugByMap', params);
  }
}
