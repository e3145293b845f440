import { Component, Input } from '@angular/core';
import type { TagNode } from '../../tag';

/** Picks among the tags below one. A dialog that closes with the list, ticked in place, or with `false`. */
@Component({ selector: 'tags-select-list-component', template: '' })
export class TagsSelectListComponent {
  @Input() items?: TagNode[];
}
