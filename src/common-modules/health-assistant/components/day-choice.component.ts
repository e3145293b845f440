import { Component, Input } from '@angular/core';
import { ChosenDirective } from '@shared/lists/chosen.directive';
import type { DayChoice } from '../health-time-helper';

/** Days to tick. A week fills a line, as in a calendar, where the screen leaves the thumb room for it. */
@Component({
  selector: 'day-choice-component',
  imports: [ChosenDirective],
  template: `
    @for (day of days; track day.value) {
      <button [chosen]="day.checked" (click)="day.checked = !day.checked">
        {{ day.text }}
      </button>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: repeat(auto-fill, minmax(44px, 1fr));
      gap: 4px;
    }
    .tag {
      padding-inline: 0;
    }
  `,
})
export class DayChoiceComponent {
  @Input({ required: true }) days!: DayChoice[];
}
