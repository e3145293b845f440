import { Component, Input } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { doctorAnswer } from '../../mdt-codes';

/** Whether a doctor takes part in a consultation: `<doctor-answer [state]="doctor.state" />`. */
@Component({
  selector: 'doctor-answer',
  template: `
    @if (doctorAnswer(state); as shown) {
      <span class="badge" [class]="shown.look">{{ shown.text }}</span>
    }
  `,
})
export class DoctorAnswerComponent {
  @Input({ required: true }) state?: Id;

  readonly doctorAnswer = doctorAnswer;
}
