import { type Finding, type LabDiagnosisResult, findingsOf, mainFinding } from '@shared/lab-diagnosis/lab-diagnosis';
import type { AdvisedReport } from './advised-reports';
import type { Disease } from './inquiry';

/** A disease that the patient's lab values suggest, for the doctor to choose. */
export interface DiagnosedDisease extends Finding, Disease {
  /** The main one of its kind. It is chosen at first. */
  first: boolean;
}

/** What the doctor says that the patient has: one of each kind at most. */
export interface Diagnosis {
  disease?: Disease;
  tumor?: DiagnosedDisease;
  hepatitis?: DiagnosedDisease;
}

/** What the doctor has made of the suggestions. */
export interface AppliedDiagnosis {
  diagnosis: Diagnosis;
  /** Lab reports that would tell more. */
  advised: AdvisedReport[];
}

/** Suggestions of one kind, of which the doctor chooses one at most. */
interface DiagnosisSection {
  title: string;
  list: DiagnosedDisease[];
  groups: { heading?: string; entries: DiagnosedDisease[] }[];
}

const diagnosed = (findings: Finding[]): DiagnosedDisease[] =>
  findings.map((finding) => ({
    ...finding,
    first: finding.checked,
    diseaseId: finding.id,
    diseaseName: finding.name,
  }));

function section(title: string, findings: Finding[], mainText?: string, furtherText?: string): DiagnosisSection {
  const list = diagnosed(findings);
  const groups = [
    { heading: mainText, entries: list.filter(({ first }) => first) },
    { heading: furtherText, entries: list.filter(({ first }) => !first) },
  ];
  return { title, list, groups: groups.filter(({ entries }) => entries.length) };
}

/** What the doctor chooses from, all of which stands on the page: nothing else may be recorded for the patient. */
export class AssistedDiagnosis {
  readonly disease: DiagnosisSection;
  readonly tumor: DiagnosisSection;
  readonly hepatitis: DiagnosisSection;
  readonly sections: DiagnosisSection[];
  /** Lab reports that would tell more. */
  readonly advised;
  /** There are diseases of the transplant, which make no sense without the conclusion above them. */
  readonly lacksConclusion: boolean;

  constructor(readonly result: LabDiagnosisResult) {
    const { data, list, tumorResult, hepatitisResult }: LabDiagnosisResult = result.success ? result : {};
    this.lacksConclusion = !data && !!findingsOf(list).length;
    this.disease = section('肾移植疾病', data ? findingsOf(list) : [], data, list?.summaryA2Txt);
    this.tumor = section('癌症疾病', findingsOf(tumorResult), data, tumorResult?.summaryA2Txt);
    this.hepatitis = section('肝炎疾病', mainFinding(hepatitisResult), data);
    this.sections = [this.disease, this.tumor, this.hepatitis].filter(({ list }) => list.length);
    this.advised = list?.adviseReportDetail ?? [];
  }

  get isApplicable(): boolean {
    return !!(this.sections.length || this.advised.length);
  }

  /** The disease known before stays where the doctor has chosen none, unless it was offered here, too. */
  applied(known?: Disease): AppliedDiagnosis {
    const { disease, tumor, hepatitis, advised } = this;
    const isOffered = disease.list.some(({ diseaseId }) => String(diseaseId) === String(known?.diseaseId));
    const chosen = chosenDisease(disease) ?? (isOffered ? undefined : known);
    return {
      diagnosis: { disease: chosen, tumor: chosenDisease(tumor), hepatitis: chosenDisease(hepatitis) },
      advised,
    };
  }
}

/** Chooses an entry in place of the one before, or drops it when it was chosen. */
export function chooseDisease(list: DiagnosedDisease[], entry: DiagnosedDisease): void {
  const checked = !entry.checked;
  for (const other of list) other.checked = other === entry && checked;
}

export const chosenDisease = ({ list }: DiagnosisSection) => list.find(({ checked }) => checked);
