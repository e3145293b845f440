/*
 * Splits one server result into separate lists of findings and of advised reports as soon as it
 * arrives at the `diagnosis` input. `findings` reads those lists, while `supplyIndex` also goes
 * back to the stored result for the advised indexes. Each new result replaces all of these
 * together, so nothing of the one before stays. The other methods only lead on to further pages.
 */
import { Component, Input, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { type Finding, type LabDiagnosisResult, type MainDoctor, findingsOf, mainFinding } from './lab-diagnosis';

/** The one advised index that the platform computes itself, from the operations in the record. */
const TIME_SINCE_TRANSPLANT = '移植术后时间';

/**
 * The diagnosis that the server makes from the patient's lab values: what it has found, which reports would make it more
 * precise, and who follows it up.
 */
@Component({
  selector: 'lab-diagnosis-component',
  imports: [AppSharedModule],
  templateUrl: './lab-diagnosis.component.html',
  styleUrl: './lab-diagnosis.component.css',
})
export class LabDiagnosisComponent {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly knowledgePages = inject(KnowledgePages);

  leboratory?: LabDiagnosisResult | null;
  assistDiagnoseLIST: Finding[] = [];
  assistDiagnoseTUMORRESULT: Finding[] = [];
  assistDiagnoseHEPATITISRESULT: Finding[] = [];
  assistDiagnoseINDEX: { reportId: Id; reportName: string }[] = [];

  @Input() doctorInfo?: MainDoctor | null;

  @Input() set diagnosis(result: LabDiagnosisResult | null | undefined) {
    this.leboratory = result;
    // A missing result gives empty lists here and below, so callers never meet null.
    this.assistDiagnoseLIST = findingsOf(result?.list);
    this.assistDiagnoseTUMORRESULT = findingsOf(result?.tumorResult);
    // The hepatitis result is one record and not a main finding with further ones, hence
    // `mainFinding`; an empty record gives no finding.
    this.assistDiagnoseHEPATITISRESULT = mainFinding(result?.hepatitisResult);
    this.assistDiagnoseINDEX = result?.list?.adviseReportDetail ?? [];
  }

  /**
   * Lists without a finding drop out, since a length of 0 counts as false: with two tumour
   * findings and nothing else, this is one list of two.
   */
  get findings(): Finding[][] {
    return [this.assistDiagnoseLIST, this.assistDiagnoseTUMORRESULT, this.assistDiagnoseHEPATITISRESULT].filter(
      ({ length }) => length,
    );
  }

  supplyIndex() {
    const indexes = this.leboratory?.list?.adviseIndexDetail ?? [];
    // Only where it is the sole advised index. Beside another one, its id goes to the page with
    // the rest.
    if (indexes.length === 1 && indexes[0]?.name === TIME_SINCE_TRANSPLANT) {
      const message = '请在您的健康档案-手术信息中维护您的最近一次肾移植手术信息，我们会为您计算出您的移植术后时间。';
      void this.toastUtils.showToast(message, 2500, 'bottom');
      return;
    }
    // Ids travel as text joined by commas, such as "3,8"; an empty list becomes an empty text.
    void this.appNavCtrl.push('group/supply-index', {
      ids: indexes.map(({ id }) => id).join(','),
      reportIds: this.assistDiagnoseINDEX.map(({ reportId }) => reportId).join(','),
    });
  }

  diseaseSelected({ name, diseaseDetailId }: Finding) {
    this.knowledgePages.open({ show_msg: name, show_id: diseaseDetailId, type: 'disease' });
  }

  router() {
    void this.appNavCtrl.startModule('group/patient-group-list');
  }
}
