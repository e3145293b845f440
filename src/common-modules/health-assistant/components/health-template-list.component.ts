/*
 * Turns a reminder into lines of period, days and time by means of timeGroups, and renders nothing
 * if there are none.
 */
import { Component, Input } from '@angular/core';
import { type TimeGroup, timeGroups } from '../health-time-helper';
import type { TreatmentRemind } from '../reminder';

/** When a reminder rings, on its card: a line for each time, with its days. */
@Component({
  selector: 'health-template-list-component',
  template: `
    @if (times.length) {
      <span>提醒时间</span>
      @for (time of times; track $index) {
        <span class="time">
          {{ time.period }}
          @for (day of time.days; track $index) {
            <span class="tag">{{ day }}</span>
          }
          <strong>{{ time.remindTime }}</strong>
        </span>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }
    :host > span:first-child {
      color: var(--text-muted);
    }
    .time {
      display: flex;
      flex-wrap: wrap;
      gap: 6px;
      align-items: center;
      margin-top: 4px;
    }
    .tag {
      padding: 0 10px;
    }
  `,
})
export class HealthTemplateListComponent {
  /**
   * A setter, so the lines are worked out once per reminder bound and not on each rendering. A
   * reminder changed in place does not update them; the parent has to bind a new object.
   */
  @Input({ required: true }) set item(reminder: TreatmentRemind) {
    this.times = timeGroups(reminder);
  }

  times: TimeGroup[] = [];
}
