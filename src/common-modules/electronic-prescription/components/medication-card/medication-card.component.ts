/*
 * Puts one medication onto the prescription or takes it off. The card keeps no list of its own:
 * the drugs live in `PrescriptionStorage`, and `isAdded` looks the medication up there by id at
 * each read. Adding goes through the dosage dialog first, while removing edits the list directly.
 */
import { Component, Input, inject } from '@angular/core';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import pill from '@icons/medkit-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { Medication } from '../../medication';
import { type PrescribedDrug, maxDrugsLength } from '../../prescription';
import { PrescriptionStorage } from '../../prescription-storage';
import { DrugPrescriptionComponent } from '../drug-prescription/drug-prescription.component';

/** A drug of the catalogue, which goes onto the prescription from here, and off it. */
@Component({
  selector: 'medication-card-component',
  imports: [AppSharedModule],
  templateUrl: './medication-card.component.html',
  styleUrl: './medication-card.component.css',
})
export class MedicationCardComponent {
  private readonly modalUtils = inject(ModalUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly prescriptionStorage = inject(PrescriptionStorage);

  @Input({ required: true }) medication!: Medication;

  readonly pill = pill;

  get isAdded(): boolean {
    return this.drugs.some(({ id }) => id === this.medication.id);
  }

  private get drugs(): PrescribedDrug[] {
    return this.prescriptionStorage.getStorage('drugs')?.value ?? [];
  }

  async updatePrescriptionModal(): Promise<void> {
    // The list is read once, so the same array is counted, pushed to and stored. With nothing
    // stored yet, each read of `drugs` makes a new empty array, and a drug pushed onto that would
    // be lost.
    const { medication: drug, drugs } = this;
    const added = await this.modalUtils.openDialog<PrescribedDrug>(DrugPrescriptionComponent, { drug });
    if (drugs.length >= maxDrugsLength) return this.toastUtils.showToast('单张处方最多开具5个药品');
    if (!added) return;
    drugs.push(added);
    // There is no list yet where the drugs were opened without the prescription below them.
    this.prescriptionStorage.setStorage('drugs', { value: drugs });
  }

  removeDrugPool(): void {
    const place = this.drugs.findIndex(({ id }) => id === this.medication.id);
    // Without the check, -1 would make `splice` remove the last drug instead of none.
    if (place >= 0) this.drugs.splice(place, 1);
  }
}
