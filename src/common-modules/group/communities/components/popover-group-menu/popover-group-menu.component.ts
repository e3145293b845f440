import { Component, Input } from '@angular/core';
import type { GroupType } from '../../group-menu';

/** The menu of the communities’ home. A popover that closes with the id of the chosen entry. */
@Component({ selector: 'popover-group-menu-component', template: '' })
export class PopoverGroupMenuComponent {
  @Input() groupType?: GroupType;
}
