import { Component, Input } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { MdtDoctorState, answerName, isCode } from '../../mdt-codes';

/** Whether a doctor takes part in a consultation: `<doctor-answer [state]="doctor.state" />`. */
@Component({
  selector: 'doctor-answer',
  template: `
    @if (answerName(state); as name) {
      <span class="badge" [class.hue-amber]="isInvited" [class.refused]="isRefused">{{ name }}</span>
    }
  `,
  styles: `
    .refused {
      --hue: var(--text-muted);
      --hue-soft: var(--ground);
    }
  `,
})
export class DoctorAnswerComponent {
  @Input({ required: true }) state?: Id;

  readonly answerName = answerName;

  get isInvited(): boolean {
    return isCode(this.state, MdtDoctorState.Invited);
  }

  get isRefused(): boolean {
    return isCode(this.state, MdtDoctorState.Refused);
  }
}
