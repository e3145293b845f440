import { Component, Input } from '@angular/core';
import { unitText } from '@shared/components/lab-value/unit-text';
import type { IndexValue } from '@shared/health-record/server/index-value';

/** What a lab index means: its reference value and clinical significance. */
@Component({
  selector: 'index-description-component',
  templateUrl: './index-description.component.html',
  styleUrl: './index-description.component.css',
})
export class IndexDescriptionComponent {
  /** The reference value gets a unit where it may be another one than that of the value beside it. */
  @Input() indexRow?: Pick<IndexValue, 'referenceValue' | 'clinicalSignificance'> & { referenceUnit?: string };

  readonly unitText = unitText;
}
