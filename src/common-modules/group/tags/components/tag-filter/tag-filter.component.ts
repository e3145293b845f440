import { Component, Input } from '@angular/core';
import type { TagChoice } from '../../tag';

/** Picks the tags to filter patients by. A dialog that closes with a list of `TagChoice`, or with nothing. */
@Component({ selector: 'tag-filter-component', template: '' })
export class TagFilterComponent {
  @Input() tagArray?: TagChoice[];
}
