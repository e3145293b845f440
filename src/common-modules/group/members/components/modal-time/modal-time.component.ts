import { Component, Input } from '@angular/core';
import type { Id } from '@core/http/server-reply';

/** Extends a membership. A dialog. */
@Component({ selector: 'modal-time-component', template: '' })
export class ModalTimeComponent {
  @Input() expertCircleId?: Id;
  @Input() patientUserId?: Id;
}
