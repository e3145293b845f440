import { Component, Input } from '@angular/core';
import abnormal from '@theme/icons/anomaly-abnormal.svg';
import high from '@theme/icons/anomaly-high.svg';
import low from '@theme/icons/anomaly-low.svg';

const pictures = new Map([
  ['high', { address: high, text: '偏高' }],
  ['low', { address: low, text: '偏低' }],
  ['abnormal', { address: abnormal, text: '异常' }],
]);

/** The mark of a lab value that is not normal; nothing for one that is. */
@Component({
  selector: 'index-abnormal-icon-component',
  templateUrl: './index-abnormal-icon.component.html',
  styleUrl: './index-abnormal-icon.component.css',
})
export class IndexAbnormalIconComponent {
  @Input() indexAnomaly?: string;

  get picture() {
    return pictures.get(this.indexAnomaly ?? '');
  }
}
