import { Component, Input } from '@angular/core';
import type { IndexValue } from '@shared/health-record/server/index-value';

/** What a lab index means: its reference value and clinical significance. */
@Component({
  selector: 'index-description-component',
  templateUrl: './index-description.component.html',
  styleUrl: './index-description.component.css',
})
export class IndexDescriptionComponent {
  @Input() indexRow?: Pick<IndexValue, 'referenceValue' | 'clinicalSignificance'>;
}
