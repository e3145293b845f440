import { Component, Input } from '@angular/core';

/** A bar that moves ahead by itself, and ends once the page has its data. */
@Component({ selector: 'cmpt-progress-component', template: '' })
export class CmptProgressComponent {
  @Input() success = false;
}
