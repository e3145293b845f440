/*
 * Keeps the list of a habit's times within the form that the parent passes in. Adding asks for a
 * time in a dialog and appends the answer; removing asks for confirmation first. Both change the
 * list in place, so they rely on habitTimesOf giving the form's own array.
 */
import { Component, Input, inject } from '@angular/core';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { CycleRowComponent } from './cycle-row.component';
import { getWeekList } from '../health-time-helper';
import { type Cycle, type HabitTime, type ReminderForm, habitTimesOf, repetitionText } from '../reminder-form';
import { NewHabitTimeComponent } from './new-habit-time.component';

/** The times of a habit: any number, each with its own days. Writes them into the form. */
@Component({
  selector: 'habit-times-component',
  imports: [AppSharedModule, CycleRowComponent],
  templateUrl: './habit-times.component.html',
  styles: `
    /* To read alone. */
    :host(.locked) :is(.icon-button, .main-button) {
      display: none;
    }
  `,
})
export class HabitTimesComponent {
  @Input({ required: true }) form!: ReminderForm;
  @Input({ required: true }) cycles!: readonly Cycle[];

  private readonly alertUtils = inject(AlertUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly modalUtils = inject(ModalUtils);

  readonly habitTimesOf = habitTimesOf;
  readonly repetitionText = repetitionText;
  /** The next time begins with what was chosen for the one before. */
  private readonly draft = { remindTime: '', weekList: getWeekList() };

  async add(): Promise<void> {
    const { frequencyUnit } = this.form;
    // The cycle has to be known first, as it decides whether the dialog asks for days of the week.
    if (!this.formChecks.pass([[frequencyUnit, '请选择提醒周期']])) return;
    // The dialog gets the draft object itself, not a copy, so what is entered there is still in it
    // when the next time is added.
    const inputs = { draft: this.draft, isWeekly: frequencyUnit === '周' };
    const time = await this.modalUtils.openDialog<HabitTime>(NewHabitTimeComponent, inputs);
    if (time) habitTimesOf(this.form).push(time);
  }

  async remove(time: HabitTime): Promise<void> {
    if (!(await this.alertUtils.confirm({ header: '删除', message: '您确定要删除吗？' }))) return;
    const times = habitTimesOf(this.form);
    // Found by identity, so of two equal times the one tapped goes. The argument must come from
    // this list.
    times.splice(times.indexOf(time), 1);
  }
}
