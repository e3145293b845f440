import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { isCode } from '../../mdt-codes';
import type { MdtPatient } from '../../mdt-launch';

/** A patient for whom a consultation can begin: `<mdt-patient-row [patient]="patient" (begin)="choose(patient)" />`. */
@Component({
  selector: 'mdt-patient-row',
  imports: [AppSharedModule],
  template: `
    <ion-item>
      <ion-avatar slot="start"><img [src]="patient.faceUrl_" fallback="assets/imgs/userFace.png" alt="" /></ion-avatar>
      <ion-label>{{ isOpen ? '' : '[未公开] ' }}{{ patient.name }}</ion-label>
      <ion-button slot="end" fill="outline" (click)="begin.emit()">开始会诊</ion-button>
    </ion-item>
  `,
})
export class MdtPatientRowComponent {
  @Input({ required: true }) patient!: MdtPatient;
  @Output() readonly begin = new EventEmitter<void>();

  /** Whether doctors may read the patient's health record. */
  get isOpen(): boolean {
    return isCode(this.patient.healthRecordOpen, 1);
  }
}
