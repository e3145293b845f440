import { Component, Input } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { stateName } from '../../mdt-codes';

/** How far a consultation has come: `<consultation-state [state]="task.patientInfoState" />`. */
@Component({
  selector: 'consultation-state',
  template: `
    @if (stateName(state); as name) {
      <span [class]="'badge tags' + state">{{ name }}</span>
    }
  `,
  styles: `
    .tags0,
    .tags1,
    .tags8,
    .tags9,
    .tags10 {
      --hue: var(--hue-amber);
      --hue-soft: #f8ecdd;
    }
    .tags3 {
      --hue: var(--hue-blue);
      --hue-soft: #e2ecf8;
    }
    .tags4 {
      --hue: var(--hue-green);
      --hue-soft: #e1f1e8;
    }
    .tags2,
    .tags5 {
      --hue: var(--text-muted);
      --hue-soft: var(--ground);
    }
  `,
})
export class ConsultationStateComponent {
  @Input({ required: true }) state?: Id;

  readonly stateName = stateName;
}
