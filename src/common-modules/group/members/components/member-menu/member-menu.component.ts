import { Component, Input } from '@angular/core';
import type { MemberMenuItem } from '../../member';

/** What can be done with members, or the entries that the page passes. A popover that closes with the chosen one. */
@Component({ selector: 'member-menu-component', template: '' })
export class MemberMenuComponent {
  @Input() items?: MemberMenuItem[];
  @Input() circleType?: number;
}
