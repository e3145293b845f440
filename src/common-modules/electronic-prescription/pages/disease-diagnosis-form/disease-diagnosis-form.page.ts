/*
 * Lets the doctor write one or more diagnoses into a list that the prescription storage shares
 * with the later steps. The list is put there when the page is built, so changes to it need no
 * saving. Going on to the drugs takes at least one filled entry.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { PrescribeProgressComponent } from '../../components/prescribe-progress/prescribe-progress.component';
import { PrescriptionPatientComponent } from '../../components/prescription-patient/prescription-patient.component';
import type { WrittenDiagnosis } from '../../prescription';
import { PrescriptionStorage } from '../../prescription-storage';

/**
 * One tip for each diagnosis, in order; their number is also the limit that the page shows to its
 * template.
 */
const tips = [
  '请填写您的诊断结果，15字以内...',
  '请填写第二诊断结果（选填）',
  '请填写第三诊断结果（选填）',
  '请填写第四诊断结果（选填）',
  '请填写第五诊断结果（选填）',
] as const;

/** The second step: what the patient has. */
@Component({
  selector: 'disease-diagnosis-form-page',
  imports: [AppSharedModule, PrescribeProgressComponent, PrescriptionPatientComponent],
  templateUrl: './disease-diagnosis-form.page.html',
  styleUrl: './disease-diagnosis-form.page.css',
})
export class DiseaseDiagnosisFormPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly formChecks = inject(FormChecks);
  private readonly prescriptionStorage = inject(PrescriptionStorage);

  readonly maxDiagnosislength = tips.length;
  /**
   * Takes up the stored array itself, or starts with one empty entry.
   */
  readonly diagnosis: WrittenDiagnosis[] = this.prescriptionStorage.getStorage('diagnosis')?.value ?? [
    { index: 1, value: '' },
  ];

  /**
   * Remembers the pool of this moment. The constructor then writes the list into that same object,
   * so returning here brings the list back too.
   */
  readonly ionViewWillEnter = this.prescriptionStorage.keep();

  constructor() {
    this.prescriptionStorage.setStorage('diagnosis', { value: this.diagnosis });
  }

  transferTipsByIndex(index: number): string {
    // Indexes count from 1: index 2 gives tips[1], and one beyond the tips falls back to the
    // first.
    return tips[index - 1] ?? tips[0];
  }

  addDiagnosis(): void {
    this.diagnosis.push({ index: this.diagnosis.length + 1, value: '' });
  }

  navToPrescribeDrugs(): void {
    if (!this.formChecks.pass([[this.diagnosis.some(({ value }) => value), '请填写诊断信息']])) return;
    void this.appNavCtrl.push('electronic-prescription/prescribe-drugs');
  }
}
