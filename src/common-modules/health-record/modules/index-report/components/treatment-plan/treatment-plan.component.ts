import { Component, Input } from '@angular/core';
import { doseText } from '@shared/health-record/dosing';
import type { TreatmentPlan, TreatmentPlanItem } from '../../index-report.server';

const [NEW, RAISED, LOWERED, STOPPED] = ['1', '2', '3', '4'];

/** The drugs of an immunization programme as they were taken on one day, and what that day changed. */
@Component({
  selector: 'treatment-plan-component',
  template: `
    @for (item of plan.recTreatmentList; track $index) {
      <span class="drug" [class.stopped]="isStopped(item)">
        <span class="name">{{ item.drugName }}</span>
        <span class="muted">{{ item.frequencyType }}</span>
        <span>
          {{ doseText(item) }}
          @if (markOf(item); as mark) {
            <span class="badge">{{ mark }}</span>
          }
          @if (isStopped(item)) {
            <span class="for-readers">已停药</span>
          }
        </span>
      </span>
    }
  `,
  styleUrl: './treatment-plan.component.css',
})
export class TreatmentPlanComponent {
  @Input({ required: true }) plan!: TreatmentPlan;

  /** Says whether it is the dose of a whole day. */
  readonly doseText = doseText;

  isStopped({ variationType }: TreatmentPlanItem): boolean {
    return String(variationType) === STOPPED;
  }

  markOf({ variationType, variation }: TreatmentPlanItem): string | undefined {
    const marks = { [NEW]: 'new', [RAISED]: `↑ ${variation ?? ''}`, [LOWERED]: `↓ ${variation ?? ''}` };
    return marks[String(variationType)];
  }
}
