/*
 * A tap on the row opens a picker with the cycles that the parent allows, and the choice is
 * written straight into the parent's form object, without an output event.
 */
import { Component, Input, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { ColumnPicker } from '@shared/forms/column-picker';
import { type Cycle, type ReminderForm, cycleNames } from '../reminder-form';

/** The row of a form that says how the reminder repeats. */
@Component({
  selector: 'cycle-row-component',
  imports: [AppSharedModule],
  template: `
    <ion-item button (click)="choose()">
      <ion-label>提醒周期</ion-label>
      <span slot="end" [class.muted]="!form.frequencyUnit">
        {{ form.frequencyUnit ? cycleNames[form.frequencyUnit] : '请选择' }}
      </span>
    </ion-item>
  `,
})
export class CycleRowComponent {
  @Input({ required: true }) form!: ReminderForm;
  @Input({ required: true }) cycles!: readonly Cycle[];

  private readonly columnPicker = inject(ColumnPicker);
  readonly cycleNames = cycleNames;

  async choose(): Promise<void> {
    const options = this.cycles.map((value) => ({ value, text: cycleNames[value] }));
    // An empty text means that nothing is chosen yet, so the picker is given no present value.
    const present = this.form.frequencyUnit || undefined;
    // If the picker gives nothing back, the former cycle stays.
    this.form.frequencyUnit =
      (await this.columnPicker.pickOne(options, present, { title: '提醒周期' })) ?? this.form.frequencyUnit;
  }
}
