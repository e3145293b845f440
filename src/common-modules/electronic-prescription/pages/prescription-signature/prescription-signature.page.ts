/*
 * Gathers the patient, the diagnoses and the drugs from the prescription storage into one sheet,
 * with the doctor from the app's state and today's date. All this is read once, while the page is
 * built, so it has no need to bring its prescription back on entering. Nothing is sent from here:
 * signing only shows a message.
 */
import { Component, inject } from '@angular/core';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { PrescribeProgressComponent } from '../../components/prescribe-progress/prescribe-progress.component';
import { PrescriptionPatientComponent } from '../../components/prescription-patient/prescription-patient.component';
import { doubtsAbout, patientText, piecesText, usageText } from '../../prescription';
import { PrescriptionStorage } from '../../prescription-storage';

/** The last step: the sheet as the doctor would sign it. */
@Component({
  selector: 'prescription-signature-page',
  imports: [AppSharedModule, PrescribeProgressComponent, PrescriptionPatientComponent],
  templateUrl: './prescription-signature.page.html',
  styleUrl: './prescription-signature.page.css',
})
export class PrescriptionSignaturePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  /**
   * Has to stand above the fields that read from it, since class fields are set in the order they
   * are written.
   */
  private readonly prescriptionStorage = inject(PrescriptionStorage);

  readonly usageText = usageText;
  readonly doubtsAbout = doubtsAbout;
  readonly piecesText = piecesText;
  readonly today = new Date();
  readonly doctor = inject(StateService).getState(userDetailInfoState.stateName);
  /**
   * A finished text such as "周建国 男 68岁", with absent parts left out.
   */
  readonly patient = patientText(this.prescriptionStorage.getStorage('patientInfo'));
  readonly drugs = this.prescriptionStorage.getStorage('drugs')?.value ?? [];
  /**
   * Blank entries drop out, as only one diagnosis has to be filled: "高血压", " " and "糖尿病 " become
   * "高血压、糖尿病".
   */
  readonly diagnoses = (this.prescriptionStorage.getStorage('diagnosis')?.value ?? [])
    .map(({ value }) => value.trim())
    .filter(Boolean)
    .join('、');

  navBack(): void {
    this.appNavCtrl.pop();
  }

  /** The platform takes no signed prescriptions yet, and nobody may believe that this one counts. */
  navToPrescriptionSignature(): void {
    void this.toastUtils.showToast('电子签章暂未开通，处方尚未生效');
  }
}
