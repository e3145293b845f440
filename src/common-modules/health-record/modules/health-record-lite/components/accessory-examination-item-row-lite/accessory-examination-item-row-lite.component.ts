import { Component, Input } from '@angular/core';
import type { IndexValue } from '@shared/health-record/server/index-value';

/** One finding of an examination, imaging or pathology report: mostly a few sentences. */
@Component({
  selector: 'accessory-examination-item-row-lite-component',
  template: `
    <span class="muted">{{ indexRow.indexName }}</span>
    <p>{{ indexRow.indexValue }}</p>
  `,
  styles: `
    :host {
      display: block;
      padding-block: var(--gap-small);
      overflow-wrap: anywhere;
    }
    p {
      margin: 0;
      white-space: pre-line;
    }
  `,
})
export class AccessoryExaminationItemRowLiteComponent {
  @Input({ required: true }) indexRow!: IndexValue;
}
