import { Component, Input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import type { IndexValue } from '@shared/health-record/server/index-value';

/** One finding of an examination such as an ultrasound, in the user's own words. It writes into the page's own record. */
@Component({
  selector: 'accessory-examination-input-row-component',
  imports: [FormsModule],
  template: `
    <label>
      {{ indexRow.indexName }}
      <textarea placeholder="请输入..." [(ngModel)]="indexRow.indexValue"></textarea>
    </label>
  `,
  styles: `
    label {
      display: block;
      overflow-wrap: anywhere;
    }
    textarea {
      display: block;
      width: 100%;
      height: 5rem;
      min-height: 80px;
      margin-top: var(--gap-small);
      padding: 10px 12px;
      border: 0;
      border-radius: var(--radius-small);
      background: var(--ground);
      resize: vertical;
    }
  `,
})
export class AccessoryExaminationInputRowComponent {
  @Input() indexRow: IndexValue = {};
}
