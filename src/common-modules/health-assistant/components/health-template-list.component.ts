import { Component, Input } from '@angular/core';
import { type TimeGroup, timeGroups } from '../health-time-helper';
import type { TreatmentRemind } from '../reminder';

/** When a reminder rings, on its card: a line for each time, with its days. */
@Component({
  selector: 'health-template-list-component',
  template: `
    @if (times.length) {
      <h3>提醒时间</h3>
      @for (time of times; track $index) {
        <p>
          {{ time.period }}
          @for (day of time.days; track $index) {
            <span class="tag">{{ day }}</span>
          }
          <strong>{{ time.remindTime }}</strong>
        </p>
      }
    }
  `,
  styles: `
    :host {
      display: block;
    }
    h3 {
      margin: 0;
      color: var(--text-muted);
      font-size: 1rem;
      font-weight: 400;
    }
    p {
      display: flex;
      flex-wrap: wrap;
      gap: 6px;
      align-items: center;
      margin: 4px 0 0;
    }
    .tag {
      padding: 0 10px;
    }
  `,
})
export class HealthTemplateListComponent {
  @Input({ required: true }) set item(reminder: TreatmentRemind) {
    this.times = timeGroups(reminder);
  }

  times: TimeGroup[] = [];
}
