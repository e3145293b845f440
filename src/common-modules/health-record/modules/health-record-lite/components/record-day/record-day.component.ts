/*
 * Draws one card with the day on top and a row for each record below. It keeps no state: it splits
 * each `TypedRecord` into the detail and the type that the row wants, and hands on the state
 * provider untouched.
 */
import { Component, Input } from '@angular/core';
import type { HealthRecordStateProvider } from '@shared/health-record/health-record-state-provider';
import type { TypedRecord } from '../../lite.server';
import { RecordItemComponent } from '../record-item/record-item.component';

/** Records under the day they belong to, as all lists of the simplified record show them. */
@Component({
  selector: 'record-day-component',
  imports: [RecordItemComponent],
  template: `
    <section class="card">
      <time>{{ time }}</time>
      @for (record of records; track record.detail.id) {
        <record-item-component
          [record]="record.detail"
          [type]="record.type"
          [healthRecordStateProvider]="healthRecordStateProvider"
        />
      }
    </section>
  `,
  styles: `
    section {
      padding-block: 12px 0;
    }
    time {
      color: var(--text-muted);
    }
    record-item-component + record-item-component {
      border-top: 1px solid var(--line);
    }
  `,
})
export class RecordDayComponent {
  @Input() time?: string;
  @Input({ required: true }) records: TypedRecord[] | null | undefined;
  @Input({ required: true }) healthRecordStateProvider!: HealthRecordStateProvider;
}
