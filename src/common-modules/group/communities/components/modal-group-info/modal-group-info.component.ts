import { Component, Input } from '@angular/core';
import type { ExpertCircle } from '../../community';

/** The card of a community as a dialog, where a member can leave. Closes with 1 when the community has to be loaded again. */
@Component({ selector: 'modal-group-info-component', template: '' })
export class ModalGroupInfoComponent {
  @Input() groupInfo?: ExpertCircle;
  @Input() isRole = false;
}
