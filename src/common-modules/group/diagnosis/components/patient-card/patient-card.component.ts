/*
 * Shows a patient's picture, name and circle from data that the parent has already loaded. Only
 * the picture reacts to a tap, and the card merely reports it: opening the health record is the
 * parent's part.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { InquiryInfo } from '../../inquiry';

/** Whom a smart diagnosis is about. The picture leads to the health record. */
@Component({
  selector: 'patient-card',
  imports: [AppSharedModule],
  template: `
    <ion-list class="card" lines="none">
      <ion-item>
        <button slot="start" type="button" aria-label="查看健康档案" (click)="recordWanted.emit()">
          <img [src]="faceUrl || circleInfo.patientFaceUrl" fallback="assets/imgs/userFace.png" alt="" />
        </button>
        <ion-label class="ion-text-wrap">
          <h3>{{ circleInfo.patientUserName }}</h3>
          <p>{{ circleInfo.expertCircleName }}</p>
        </ion-label>
      </ion-item>
    </ion-list>
  `,
  styles: `
    button {
      width: 48px;
      height: 48px;
      margin: 10px 12px 10px 0;
    }
    img {
      display: block;
      width: 100%;
      height: 100%;
      border-radius: 50%;
      object-fit: cover;
    }
    h3,
    p {
      display: inline;
      padding-inline-end: 12px;
    }
  `,
})
export class PatientCardComponent {
  /**
   * Non-null because the template reads its fields without a check; a parent has to hold the card
   * back until the inquiry has brought `circleInfo`. An empty `faceUrl` counts as missing, too,
   * since the template uses `||`.
   */
  @Input({ required: true }) circleInfo!: NonNullable<InquiryInfo['circleInfo']>;
  /** In preference to the picture in `circleInfo`. */
  @Input() faceUrl?: string;
  @Output() readonly recordWanted = new EventEmitter<void>();
}
