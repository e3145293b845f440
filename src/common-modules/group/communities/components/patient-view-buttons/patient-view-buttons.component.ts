import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { ExpertCircle } from '../../community';

/** Joins a community, renews a membership, and lets a member ask. Tells its page when the community has to be loaded again. */
@Component({ selector: 'patient-view-buttons-component', template: '' })
export class PatientViewButtonsComponent {
  @Input() groupInfo?: ExpertCircle;
  @Output() readonly update = new EventEmitter<void>();
}
