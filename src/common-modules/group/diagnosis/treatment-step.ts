import type { Id } from '@core/http/server-reply';

export interface TreatmentDrug {
  id: Id;
  drugId: Id;
  drugName: string;
}

/** A way to treat, for which the doctor picks the drug. */
export interface TreatmentMode {
  id: Id;
  remark: string;
  /** May be left out. */
  multiple?: boolean;
  drugList?: TreatmentDrug[];
  /** The doctor's choice. */
  drug?: TreatmentDrug;
}

export interface ModeChoice {
  modeId: Id;
  /** The `id` of the drug among the mode's, not its `drugId`. */
  drugId?: Id;
}

export interface ConditionTarget {
  conditionTargetId: Id;
  conditionTargetName: string;
}

/** A step of a patient's treatment plan. What it carries decides what it shows and how it goes on. */
export interface TreatmentStep {
  treatmentMainId?: Id;
  /** -1: the last one. */
  dataType?: number;
  remark?: string;
  treatmentTime?: string;
  disease?: string;
  treatmentMessage?: string;
  treatmentList?: string[];
  /** Indexes that the patient must supply, and those that they may. */
  indexArray?: ConditionTarget[];
  indexArray2?: ConditionTarget[];
  dataList?: TreatmentMode[];
  selectList?: { id: Id; name: string }[];
  manual?: string;
  indexList?: string;
  indexNames?: string;
  indexList2?: string;
  indexNames2?: string;
}

export interface TreatmentStepRequest {
  treatmentMainId?: Id;
  patientUserId: Id;
  modeList?: ModeChoice[];
}
