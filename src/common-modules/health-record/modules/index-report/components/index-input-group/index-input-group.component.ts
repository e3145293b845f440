import { Component, Input } from '@angular/core';
import type { ReportIndexGroup } from '../../report-form/report-form';

/** The name of a group of the report form, over its rows. A group without rows shows nothing. */
@Component({
  selector: 'index-input-group-component',
  template: `
    @if (indexGroup.indexSequence.length) {
      <h2 class="section-title">{{ indexGroup.groupName }}</h2>
      <ng-content />
    }
  `,
})
export class IndexInputGroupComponent {
  @Input({ required: true }) indexGroup!: ReportIndexGroup;
}
