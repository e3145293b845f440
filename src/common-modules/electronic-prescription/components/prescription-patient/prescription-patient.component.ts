import { Component, Input, inject } from '@angular/core';
import { patientText } from '../../prescription';
import { PrescriptionStorage } from '../../prescription-storage';

/** For whom the prescription is. */
@Component({
  selector: 'prescription-patient-component',
  template: `
    <section class="card">
      <h2>{{ patientText(patient, placeholder) }}</h2>
      <p class="muted">过敏史：{{ patient ? '未记录' : '无' }}</p>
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
  /** In place of a name. */
  @Input() placeholder?: string;

  readonly patientText = patientText;
  readonly patient = inject(PrescriptionStorage).getStorage('patientInfo');
}
