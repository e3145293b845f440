import type { AdvisedReport } from './advised-reports';
import type { AppliedDiagnosis, Diagnosis } from './diagnosed-disease';
import type { GroupSubmitData } from './inquiry';
import { askedIndexes, diagnosisText, keepsDrug, treatmentText, typedText } from './inquiry-texts';
import { type TreatmentPlan, modeChoices } from './treatment-step';

/** What the doctor writes in a smart diagnosis. */
export class InquiryForm {
  diagnosis: Diagnosis = {};
  reports: AdvisedReport[] = [];
  ownText = '';
  /** A treatment plan in words, as long as the patient has the disease that it was made for. */
  recommended = '';
  /** What the doctor makes of it. */
  treatmentText = '';

  private plan: TreatmentPlan = { step: {} };

  diagnose(diagnosis: Diagnosis): void {
    const [former, present] = [this.diagnosis, diagnosis].map(({ disease }) => String(disease?.diseaseId));
    this.diagnosis = diagnosis;
    if (former === present) return;
    // What the doctor has written stays, with what it has of the plan.
    if (this.treatmentText === this.recommended) this.treat({ step: {} });
    this.recommended = '';
  }

  remove(kind: keyof Diagnosis): void {
    this.diagnose({ ...this.diagnosis, [kind]: undefined });
  }

  apply({ diagnosis, advised }: AppliedDiagnosis): void {
    this.diagnose(diagnosis);
    const listed = new Set(this.reports.map(({ reportId }) => String(reportId)));
    this.reports = [...this.reports, ...advised.filter(({ reportId }) => !listed.has(String(reportId)))];
  }

  treat(plan: TreatmentPlan): void {
    this.plan = plan;
    this.recommended = this.treatmentText = treatmentText(plan.step);
  }

  /** What the patient gets of the plan: no drug that the doctor has taken out of the text, or stops in it. */
  private get keptPlan(): TreatmentPlan {
    const { step, modes } = this.plan;
    // A mere name of an index may as well be the doctor's own.
    const lines = treatmentText({ ...step, indexNames: '', indexNames2: '' }).split('\n');
    if (!lines.some((line) => line && this.treatmentText.includes(line))) return { step: {} };
    const plan = treatmentText(step);
    return { step, modes: modes?.filter(({ drug }) => !drug || keepsDrug(plan, this.treatmentText, drug.drugName)) };
  }

  /** Made anew with every press, so that a refused answer leaves nothing behind. */
  answer() {
    const { disease, tumor, hepatitis } = this.diagnosis;
    const { step, modes } = this.keptPlan;
    const { indexList, isSettled } = askedIndexes(step);
    return {
      definitionContent: typedText(this.treatmentText),
      definitionDisease: diagnosisText(
        [disease?.diseaseName, tumor?.name, hepatitis?.name],
        this.reports,
        this.ownText,
      ),
      indexList,
      indexList2: step.indexList2,
      diseaseName: disease?.diseaseName ?? '',
      diseaseId: disease?.diseaseId ?? null,
      modeList: isSettled ? modeChoices({ dataList: modes }) : null,
      diseaseReportList: this.reports.map(({ reportId }) => reportId).join() || undefined,
    } satisfies Partial<GroupSubmitData>;
  }
}
