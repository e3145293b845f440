/*
 * Turns a state code into a coloured badge, and draws nothing at all when the lookup has no entry
 * to give.
 */
import { Component, Input } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { consultationState } from '../../mdt-codes';

/** How far a consultation has come: `<consultation-state [state]="task.patientInfoState" />`. */
@Component({
  selector: 'consultation-state',
  template: `
    @if (consultationState(state); as shown) {
      <span class="badge" [class]="shown.look">{{ shown.text }}</span>
    }
  `,
})
export class ConsultationStateComponent {
  @Input({ required: true }) state?: Id;

  /**
   * A template reaches only members of its class, not imports.
   */
  readonly consultationState = consultationState;
}
