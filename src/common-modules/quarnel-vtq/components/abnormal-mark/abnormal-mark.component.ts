import { Component, Input } from '@angular/core';
import { IndexAbnormalIconComponent } from '@shared/components/index-abnormal-icon/index-abnormal-icon.component';

const texts: Partial<Record<string, string>> = { high: '偏高', low: '偏低' };

/** How a value looks that the server has marked: "high", "low", or any other code. Nothing for one without a mark. */
export function anomalyOf(mark: number | string | null | undefined): 'high' | 'low' | 'abnormal' | undefined {
  if (mark === null || mark === undefined || mark === '') return undefined;
  return mark === 'high' || mark === 'low' ? mark : 'abnormal';
}

/** Says in words and with a sign that a value is not as it should be. */
@Component({
  selector: 'abnormal-mark',
  imports: [IndexAbnormalIconComponent],
  template: `
    @if (anomaly; as look) {
      <span class="index-value" [attr.data-anomaly]="look">
        <index-abnormal-icon-component aria-hidden="true" [indexAnomaly]="look" />{{ texts[look] ?? '异常' }}
      </span>
    }
  `,
  styles: `
    :host,
    span {
      display: inline-flex;
      gap: 4px;
      align-items: center;
      white-space: nowrap;
    }
  `,
})
export class AbnormalMarkComponent {
  @Input({ required: true }) mark?: number | string | null;

  readonly texts = texts;

  get anomaly() {
    return anomalyOf(this.mark);
  }
}
