import type { AdvisedReport } from './advised-reports';
import type { AppliedDiagnosis, Diagnosis } from './diagnosed-disease';
import type { GroupSubmitData } from './inquiry';
import { askedIndexes, diagnosisText, treatmentText, typedText } from './inquiry-texts';
import type { TreatmentPlan } from './treatment-step';

/**
 * What the doctor writes in a smart diagnosis. A treatment plan stands here as a whole, with its drugs and the indexes that
 * it asks for: it leaves with the disease that it was made for, and nothing of it is sent once its text has been erased.
 */
export class InquiryForm {
  diagnosis: Diagnosis = {};
  reports: AdvisedReport[] = [];
  ownText = '';

  private plan?: TreatmentPlan;
  private followsPlan = false;
  private treatment = '';

  /** The plan in words. */
  get recommended(): string {
    return this.plan ? treatmentText(this.plan.step) : '';
  }

  /** What the doctor makes of the plan. */
  get treatmentText(): string {
    return this.treatment;
  }
  set treatmentText(text: string) {
    this.treatment = text;
    if (!text.trim()) this.followsPlan = false;
  }

  diagnose(diagnosis: Diagnosis): void {
    const [former, present] = [this.diagnosis, diagnosis].map(({ disease }) => String(disease?.diseaseId));
    this.diagnosis = diagnosis;
    if (former === present) return;
    // The doctor's own words stay, and the plan as long as lines of it stand among them.
    if (this.treatment === this.recommended) this.treatment = '';
    this.followsPlan = false;
    if (!this.holdsPlan) this.plan = undefined;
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
    this.followsPlan = true;
    this.treatmentText = this.recommended;
  }

  /** A line of the plan stands in the text. A mere name of an index may as well be the doctor's own. */
  private get holdsPlan(): boolean {
    if (!this.plan) return false;
    const written = this.treatment.split('\n');
    const lines = treatmentText({ ...this.plan.step, indexNames: '', indexNames2: '' }).split('\n');
    // Where the plan is one remark, the doctor's words go on in the same line.
    return lines.some((line) => line && written.some((own) => own.startsWith(line)));
  }

  /** Made anew with every press, so that a refused answer leaves nothing behind. */
  answer() {
    const { disease, tumor, hepatitis } = this.diagnosis;
    const { step, modeList }: TreatmentPlan = ((this.followsPlan || this.holdsPlan) && this.plan) || { step: {} };
    const { indexList, isSettled } = askedIndexes(step);
    return {
      definitionContent: typedText(this.treatment),
      definitionDisease: diagnosisText(
        [disease?.diseaseName, tumor?.name, hepatitis?.name],
        this.reports,
        this.ownText,
      ),
      indexList,
      indexList2: step.indexList2,
      diseaseName: disease?.diseaseName ?? '',
      diseaseId: disease?.diseaseId ?? null,
      modeList: isSettled ? modeList : null,
      diseaseReportList: this.reports.map(({ reportId }) => reportId).join() || undefined,
    } satisfies Partial<GroupSubmitData>;
  }
}
