import { Component, Input } from '@angular/core';
import type { Id } from '@core/http/server-reply';

/** Picks the doctor who is to answer. A dialog that closes with the user id as text, or with nothing. */
@Component({ selector: 'transfer-doctor-component', template: '' })
export class TransferDoctorComponent {
  @Input() circleId?: Id | null;
}
