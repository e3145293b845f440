/*
 * Shows a plan's length in days, its target and its keynote side by side, with a dash where target
 * or keynote is empty.
 */
import { Component, Input } from '@angular/core';
import type { HmPlan } from '@shared/health-plan/health-plan';

/** What a plan takes and what it is for, in three figures. */
@Component({
  selector: 'plan-figures',
  template: `
    <div class="figures">
      <div>
        <strong>{{ plan.cycle }}天</strong>时长
      </div>
      <div>
        <strong>{{ plan.target || '—' }}</strong>目标
      </div>
      <div>
        <strong>{{ plan.keynote || '—' }}</strong>重点
      </div>
    </div>
  `,
  styles: `
    .figures > div {
      flex: 1 1 0;
      min-width: 0;
    }
    strong {
      font-size: var(--text-large);
      overflow-wrap: anywhere;
    }
  `,
})
export class PlanFiguresComponent {
  /**
   * Required, so the template compiler rejects a use without a plan; the template reads it
   * unguarded.
   */
  @Input({ required: true }) plan!: HmPlan;
}
