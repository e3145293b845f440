import { Component, Input } from '@angular/core';
import { IndexAbnormalIconComponent } from '../index-abnormal-icon/index-abnormal-icon.component';
import { unitText } from './unit-text';

/**
 * A lab value with its unit. Out of range it looks so wherever it stands, in colour and in sign:
 *
 *     <lab-value [value]="row.indexValue" [unit]="row.unit" [anomaly]="row.indexAnomaly" />
 */
@Component({
  selector: 'lab-value',
  imports: [IndexAbnormalIconComponent],
  template: `
    <span class="index-value" [attr.data-anomaly]="anomaly">{{ value }}</span>&ngsp;
    @if (unitText(unit); as text) {
      <small>{{ text }}</small>
    }
    &ngsp;<index-abnormal-icon-component [indexAnomaly]="anomaly ?? ''" />
  `,
  styles: `
    :host {
      display: inline-flex;
      flex-wrap: wrap;
      gap: 0 4px;
      align-items: baseline;
      overflow-wrap: anywhere;
    }
    small {
      color: var(--text-muted);
      font-size: var(--text-small);
    }
  `,
})
export class LabValueComponent {
  @Input({ required: true }) value?: string | number | null;
  @Input() unit?: string | null;
  /** "high", "low" or "abnormal"; anything else is a normal value. */
  @Input() anomaly?: string | null;

  readonly unitText = unitText;
}
