/*
 * Starts a fresh prescription, loads the patient from the health record and stores name, gender
 * and age for the later steps. Each time the page is entered it first makes its own prescription
 * the current one, then loads the patient if there is none yet. Data thus runs from the page
 * parameter through the server's reply into the storage.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { HealthRecordServerApis } from '@shared/health-record/server/health-record.server';
import { loaded } from '@shared/loading/loaded';
import { map, tap } from 'rxjs';
import { PrescribeProgressComponent } from '../../components/prescribe-progress/prescribe-progress.component';
import { PrescriptionPatientComponent } from '../../components/prescription-patient/prescription-patient.component';
import { PrescriptionStorage } from '../../prescription-storage';

/** The first step: the doctor makes sure of the patient. Every prescription begins here, and begins empty. */
@Component({
  selector: 'patient-disease-information-page',
  imports: [AppSharedModule, PrescribeProgressComponent, PrescriptionPatientComponent],
  templateUrl: './patient-disease-information.page.html',
})
export class PatientDiseaseInformationPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly healthRecordServer = inject(HealthRecordServerApis);
  private readonly prescriptionStorage = inject(PrescriptionStorage);

  /** Missing where nobody has said for whom the prescription is. */
  readonly patientId = this.appNavCtrl.getParams<'electronic-prescription/patient-disease-information'>()?.patientId;
  /**
   * Runs findPatient only when refreshed; ionViewWillEnter checks the id first, which the "!"
   * relies on.
   */
  readonly patient = loaded(() => this.findPatient(this.patientId!));
  private readonly takeUpPrescription: () => void;

  constructor() {
    // Must come before keep(): clearing puts a new pool in place, and keep() remembers the current
    // one. The other way round, coming back here would bring up the previous prescription.
    this.prescriptionStorage.clearStorage();
    this.takeUpPrescription = this.prescriptionStorage.keep();
  }

  ionViewWillEnter(): void {
    // Goes before the refresh, so that the patient is written into this page's pool and not into
    // that of another prescription.
    this.takeUpPrescription();
    if (this.patientId && !this.patient.value) void this.patient.refresh();
  }

  navToDiseaseDiagnosisForm() {
    return this.appNavCtrl.push('electronic-prescription/disease-diagnosis-form');
  }

  private findPatient(userId: Id) {
    return this.healthRecordServer.getBasicUserInfo(userId).pipe(
      map((info) => {
        // A reply without a record, or a record without a name, gives null. Nothing is then
        // stored, and patientText later says that no patient is chosen.
        const { name, gender, age } = info?.recMain ?? {};
        return name ? { name, gender, age } : null;
      }),
      tap((patient) => patient && this.prescriptionStorage.setStorage('patientInfo', patient)),
    );
  }
}
