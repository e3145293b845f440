/*
 * Keeps the list of prescribed drugs, which the doctor can change or shorten here and which other
 * pages read from the storage. The array is shared, not copied, so it has to be changed in place.
 * Changes to one drug come back from a dialog and are merged into the object already in the list.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { DrugPrescriptionComponent } from '../../components/drug-prescription/drug-prescription.component';
import { PrescribeProgressComponent } from '../../components/prescribe-progress/prescribe-progress.component';
import { PrescriptionPatientComponent } from '../../components/prescription-patient/prescription-patient.component';
import { type PrescribedDrug, doubtsAbout, maxDrugsLength, usageText } from '../../prescription';
import { PrescriptionStorage } from '../../prescription-storage';

/** The third step: the drugs, which are looked for on pages of their own. */
@Component({
  selector: 'prescribe-drugs-page',
  imports: [AppSharedModule, PrescribeProgressComponent, PrescriptionPatientComponent],
  templateUrl: './prescribe-drugs.page.html',
  styleUrl: './prescribe-drugs.page.css',
})
export class PrescribeDrugsPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly modalUtils = inject(ModalUtils);
  private readonly prescriptionStorage = inject(PrescriptionStorage);

  /**
   * This and the next two are fields so that the template can reach them.
   */
  readonly maxDrugsLength = maxDrugsLength;
  readonly usageText = usageText;
  readonly doubtsAbout = doubtsAbout;
  /**
   * The stored array if this prescription has one already, else a new one that the constructor
   * stores.
   */
  readonly drugs: PrescribedDrug[] = this.prescriptionStorage.getStorage('drugs')?.value ?? [];

  /**
   * Brings this prescription back when the page is entered again, even if another was begun above
   * it.
   */
  readonly ionViewWillEnter = this.prescriptionStorage.keep();

  constructor() {
    // The pages above this one add to the very list.
    this.prescriptionStorage.setStorage('drugs', { value: this.drugs });
  }

  async updateDrugInfo(drug: PrescribedDrug): Promise<void> {
    const changed = await this.modalUtils.openDialog<PrescribedDrug>(DrugPrescriptionComponent, { drug });
    // Merges into the same object, so the drug keeps its place and whoever holds the list sees the
    // change. A dialog closed without a result changes nothing.
    if (changed) Object.assign(drug, changed);
  }

  deleteDrugInfo(index: number): void {
    // Removes in place: a new array would leave the stored one as it was. Later drugs move up, so
    // after index 1 of three is deleted, the third has index 1.
    this.drugs.splice(index, 1);
  }

  navToSearchMedicationMode() {
    return this.appNavCtrl.push('electronic-prescription/add-medication-mode');
  }

  navToMedicationChannel() {
    return this.appNavCtrl.push('electronic-prescription/medication-channel');
  }

  navToPrescriptionSignature() {
    return this.appNavCtrl.push('electronic-prescription/prescription-signature');
  }
}
