import { Component, EventEmitter, Input, Output } from '@angular/core';

/**
 * A block of a record's home under its heading. With an action the whole heading is its button:
 *
 *     <record-section header="基本信息" [action]="canEdit ? '编辑' : ''" (actionSelect)="edit()"> … </record-section>
 */
@Component({
  selector: 'record-section',
  template: `
    <h2 class="section-title">
      @if (action) {
        <button type="button" (click)="actionSelect.emit()">
          {{ header }}
          <span>{{ action }}</span>
        </button>
      } @else {
        {{ header }}
      }
    </h2>
    <ng-content />
  `,
  styles: ':host { display: block }',
})
export class RecordSectionComponent {
  @Input({ required: true }) header!: string;
  @Input() action = '';
  @Output() readonly actionSelect = new EventEmitter<void>();
}
