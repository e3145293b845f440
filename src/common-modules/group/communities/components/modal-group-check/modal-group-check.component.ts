import { Component, Input } from '@angular/core';
import type { CircleApplication } from '../../membership';

/** Tells how an application to join was decided, or that there is one. A dialog that closes with 1 to show more. */
@Component({ selector: 'modal-group-check-component', template: '' })
export class ModalGroupCheckComponent {
  @Input() params?: Partial<CircleApplication> & {
    pageType?: string;
    doctorName?: string;
    circleLogoUrl?: string;
    message?: string;
  };
}
