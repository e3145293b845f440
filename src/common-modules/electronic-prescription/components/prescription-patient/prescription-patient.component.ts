/*
 * Shows for whom the prescription is, above a fixed note that no allergies are recorded.
 */
import { Component, inject } from '@angular/core';
import { patientText } from '../../prescription';
import { PrescriptionStorage } from '../../prescription-storage';

/** For whom the prescription is. */
@Component({
  selector: 'prescription-patient-component',
  template: `
    <section class="card">
      <h2>{{ patient }}</h2>
      <p class="muted">过敏史：未记录</p>
    </section>
  `,
  styles: `
    h2,
    p {
      margin: 0;
    }
    h2 {
      font-size: var(--text-large);
      font-weight: 600;
    }
  `,
})
export class PrescriptionPatientComponent {
  /**
   * Worked out once, when the component is created; a patient stored later does not change the
   * text.
   */
  readonly patient = patientText(inject(PrescriptionStorage).getStorage('patientInfo'));
}
