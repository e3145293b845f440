import type { Id } from '@core/http/server-reply';

/** A disease, a tumour or a hepatitis that the server reads from a patient's lab values. */
export interface DiagnosisEntry {
  id: Id;
  name: string;
  /** Its page among the bot's knowledge. */
  diseaseDetailId: Id;
}

/** The server sends an empty record where it has found nothing. */
type Found = DiagnosisEntry | Record<string, never> | null;

interface Diagnoses {
  /** The main one, and the further ones. */
  summaryA1Detail?: Found;
  summaryA2Detail?: DiagnosisEntry[] | null;
  /** What leads over to the further ones. */
  summaryA2Txt?: string;
}

/** What the server makes of the lab values in a patient's record. */
export interface LabDiagnosisResult {
  /** A text about the patient, for the patient. */
  patientData?: string;
  /** The conclusion, for a doctor; without `success` the reason why there is none. */
  data?: string;
  success?: boolean;
  list?:
    | (Diagnoses & {
        /** Lab reports that the patient should still have done, and the indexes that they would supply. */
        adviseReportDetail?: { reportId: Id; reportName: string }[] | null;
        adviseIndexDetail?: { id: Id; name: string }[] | null;
        adviseTxt?: string;
        summaryA1Content?: string;
      })
    | null;
  tumorResult?: Diagnoses | null;
  hepatitisResult?: Found;
}

/** The patient's main doctor; a record without a name where there is none. */
export interface MainDoctor {
  doctorName?: string;
}

export interface Finding extends DiagnosisEntry {
  /** The main finding of its list. */
  checked: boolean;
}

/** The main finding first, then the further ones. */
export function findingsOf(diagnoses?: Diagnoses | null): Finding[] {
  const further = (diagnoses?.summaryA2Detail ?? []).map((entry) => ({ ...entry, checked: false }));
  return [...mainFinding(diagnoses?.summaryA1Detail), ...further];
}

/** A list of the one finding, or an empty one. */
export function mainFinding(found?: Found): Finding[] {
  return found && Object.keys(found).length ? [{ ...(found as DiagnosisEntry), checked: true }] : [];
}
