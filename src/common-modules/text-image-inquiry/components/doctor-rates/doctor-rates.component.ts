/*
 * Shows up to three figures about a doctor in a row that wraps. A rate that is empty or the number
 * 0 is left out with its label, while the count of inquiries stays and falls back to 0.
 */
import { Component, Input } from '@angular/core';
import type { InquiryDoctor } from '../../inquiry';

/** How patients have fared with a doctor: `<doctor-rates [doctor]="doctor" />`. */
@Component({
  selector: 'doctor-rates',
  template: `
    @if (doctor.goodCommentRate) {
      <span>好评率 {{ doctor.goodCommentRate }}</span>
    }
    @if (doctor.consultRate) {
      <span>接诊率 {{ doctor.consultRate }}</span>
    }
    <span>接诊量 {{ doctor.consultNum || 0 }}</span>
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 0 12px;
      margin-top: 4px;
      color: var(--accent);
      font-size: var(--text-small);
    }
    span {
      white-space: nowrap;
    }
  `,
})
export class DoctorRatesComponent {
  /**
   * Required, because the template reads its fields without a check.
   */
  @Input({ required: true }) doctor!: InquiryDoctor;
}
