/*
 * Shows the name and text of a finding, keeping the line breaks of the text and wrapping long
 * words.
 */
import { Component, Input } from '@angular/core';
import type { IndexValue } from '@shared/health-record/server/index-value';

/** One finding of an examination: a name over its text. */
@Component({
  selector: 'accessory-examination-item-row-component',
  template: `
    <strong>{{ indexRow.indexName }}</strong>
    <p>{{ indexRow.indexValue }}</p>
  `,
  styles: `
    :host {
      display: block;
      padding-block: var(--gap-small);
      overflow-wrap: anywhere;
    }
    p {
      margin: 4px 0 0;
      white-space: pre-line;
    }
  `,
})
export class AccessoryExaminationItemRowComponent {
  /**
   * The empty default lets the template read its fields before a value is bound; both then show as
   * blank.
   */
  @Input() indexRow: IndexValue = {};
}
