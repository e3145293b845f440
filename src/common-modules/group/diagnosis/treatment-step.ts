import { isCode } from '@core/http/codes';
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

/** What a way through the steps has come to. */
export interface TreatmentPlan {
  /** The last one. */
  step: TreatmentStep;
  /** With the drugs chosen on the way there. */
  modes?: TreatmentMode[];
}

/** By the id of each step that they have led to: who leaves there comes back to it, and not past the drugs again. */
export type ChosenDrugs = Map<string, TreatmentMode[] | undefined>;

export const isLast = ({ dataType }: TreatmentStep): boolean => isCode(dataType, -1);

/** What the doctor does next at a step. */
export type WayOn = 'finish' | 'askAboutPlan' | 'askAboutIndexes' | 'sendModes' | 'next';

export function wayOn({ indexArray, treatmentList, dataList, indexArray2, treatmentMessage }: TreatmentStep): WayOn {
  if (indexArray) return 'finish';
  if (treatmentList) return 'askAboutPlan';
  if (dataList) return indexArray2 ? 'askAboutIndexes' : 'sendModes';
  return treatmentMessage ? 'finish' : 'next';
}

/** Where there is only one drug, it is chosen. */
export function withOnlyDrugs(step: TreatmentStep): TreatmentStep {
  for (const mode of step.dataList ?? []) {
    if (mode.drugList?.length === 1) mode.drug = mode.drugList[0];
  }
  return step;
}

/** What the doctor has chosen; nothing while a drug is missing, or where nothing has been chosen at all. */
export function modeChoices({ dataList }: TreatmentStep): ModeChoice[] | undefined {
  const modes = dataList ?? [];
  if (modes.some(({ multiple, drugList, drug }) => !multiple && drugList?.length && !drug)) return undefined;
  const choices = modes
    .filter(({ multiple, drug }) => drug || !multiple)
    .map(({ id, drug }): ModeChoice => (drug ? { modeId: id, drugId: drug.id } : { modeId: id }));
  return choices.length ? choices : undefined;
}
