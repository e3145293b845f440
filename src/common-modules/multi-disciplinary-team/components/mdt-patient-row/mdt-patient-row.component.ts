/*
 * Draws one patient with a face, a name and a button, and reports a press on that button to the
 * parent. The row is kept light for long lists: it is built without Ionic items, and its pictures
 * load lazily, so the browser can put off those far from view.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { isCode } from '@core/http/codes';
import { AppSharedModule } from '@shared/app-shared.module';
import type { MdtPatient } from '../../mdt-launch';

/**
 * A patient for whom a consultation can begin: `<mdt-patient-row [patient]="patient" (begin)="choose(patient)" />`. Plain
 * elements, for there may be a thousand.
 */
@Component({
  selector: 'mdt-patient-row',
  imports: [AppSharedModule],
  template: `
    <img loading="lazy" [src]="patient.faceUrl_" fallback="assets/imgs/userFace.png" alt="" />
    <span>{{ isOpen ? '' : '[未公开] ' }}{{ patient.name }}</span>
    <button type="button" class="tag" (click)="begin.emit()">开始会诊</button>
  `,
  styles: `
    :host {
      display: flex;
      gap: 12px;
      align-items: center;
      padding: 10px var(--gap);
      border-bottom: 1px solid var(--line);
      background: var(--surface);
    }
    :host(:last-child) {
      border-bottom: 0;
    }
    img {
      flex: none;
      width: 48px;
      height: 48px;
      border-radius: 50%;
      object-fit: cover;
    }
    span {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }
    button {
      flex: none;
      padding-inline: 12px;
      color: var(--accent);
    }
  `,
})
export class MdtPatientRowComponent {
  @Input({ required: true }) patient!: MdtPatient;
  /**
   * Carries no value, because the parent that set `patient` already knows whom the row is for.
   */
  @Output() readonly begin = new EventEmitter<void>();

  /** Whether doctors may read the patient's health record. */
  get isOpen(): boolean {
    // Decides only on the "[未公开]" mark before the name. The button is there either way.
    return isCode(this.patient.healthRecordOpen, 1);
  }
}
