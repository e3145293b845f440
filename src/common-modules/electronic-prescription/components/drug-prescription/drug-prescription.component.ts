/*
 * Edits how a drug is taken and hands the result back when the dialog closes. `ngOnInit` merges
 * the given drug with defaults into `drugInfo`, and `updateDrugPool` dismisses the dialog with
 * that object. As `drugInfo` is a new object, setting its fields leaves those of `drug` as they
 * were.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import { QuantityFieldComponent } from '@shared/forms/quantity-field.component';
import type { Medication } from '../../medication';
import type { PrescribedDrug } from '../../prescription';

/**
 * The defaults in `ngOnInit` are taken from these three lists, so a renamed entry has to change
 * there too.
 */
const dosageUnits = ['mg/次', 'g/次', 'ml/次', '片/次', '粒/次', '袋/次', '滴/次', '单位/次'];
const frequencies = ['每日一次', '每日两次', '每日三次', '每日四次', '每晚一次', '隔日一次', '每周一次', '必要时'];
const usages = ['口服', '舌下含服', '外用', '吸入', '滴眼', '皮下注射', '肌内注射', '静脉滴注'];

/** A dialog for how a drug is taken. Closes with the drug and its dosage, also one that it was given with a dosage. */
@Component({
  selector: 'drug-prescription-component',
  imports: [AppSharedModule, DialogCardComponent, QuantityFieldComponent],
  templateUrl: './drug-prescription.component.html',
  styleUrl: './drug-prescription.component.css',
})
export class DrugPrescriptionComponent implements OnInit {
  private readonly dialog = inject(IonModalToken);

  @Input() drug!: Medication | PrescribedDrug;

  readonly dosageUnits = dosageUnits;
  readonly frequencies = frequencies;
  readonly usages = usages;
  drugInfo!: PrescribedDrug;

  ngOnInit(): void {
    // The drug is spread last, so its own values win: `usageDays` 7 stays 7, and a drug without
    // the field gets 1.
    this.drugInfo = {
      ...{ dosage: 0, dosageUnit: 'mg/次', freq: '每日两次', usage: '口服', usageDays: 1, totalDosage: 1, remark: '' },
      ...this.drug,
    };
  }

  updateDrugPool(): void {
    void this.dialog.dismiss(this.drugInfo);
  }
}
