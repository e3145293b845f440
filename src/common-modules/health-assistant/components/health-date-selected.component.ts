import { Component, Input, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { ColumnPicker } from '@shared/forms/column-picker';
import { type Cycle, type ReminderForm, setFrequency } from '../reminder-form';
import { CycleRowComponent } from './cycle-row.component';
import { DayChoiceComponent } from './day-choice.component';

/** When a reminder rings: the time of day, how it repeats, and on which days. Writes all of it into the form. */
@Component({
  selector: 'health-date-selected-component',
  imports: [AppSharedModule, CycleRowComponent, DayChoiceComponent],
  templateUrl: './health-date-selected.component.html',
  styles: `
    .days {
      padding: 12px 8px;
    }
    :host(.locked) .days {
      background: none;
    }
    span > date-field {
      display: inline-block;
    }
  `,
})
export class HealthDateSelectedComponent {
  @Input({ required: true }) remindData!: ReminderForm;
  /** How it can repeat. Where there is one way alone, none is chosen. */
  @Input({ required: true }) cycles!: readonly Cycle[];

  private readonly columnPicker = inject(ColumnPicker);

  readonly today = new Date();
  readonly inThreeYears = new Date(new Date().setFullYear(this.today.getFullYear() + 3));

  async chooseFrequency(): Promise<void> {
    const options = [1, 2, 4].map((value) => ({ value, text: String(value) }));
    const chosen = await this.columnPicker.pickOne(options, this.remindData.frequency, { title: '提醒次数' });
    if (chosen) setFrequency(this.remindData, chosen);
  }
}
