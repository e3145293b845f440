/*
 * A dialog that edits the caller's draft directly and, on saving, closes with a separate HabitTime
 * made from it. The save button first runs isComplete, which tells the user what is lacking, and
 * closes the card only if it passes.
 */
import { Component, Input, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import { FormChecks } from '@shared/forms/form-checks';
import { DayChoiceComponent } from './day-choice.component';
import type { DayChoice } from '../health-time-helper';
import type { HabitTime } from '../reminder-form';

/** Asks for one more time of a habit, and for its days. Answers with a `HabitTime`. */
@Component({
  selector: 'new-habit-time-component',
  imports: [AppSharedModule, DayChoiceComponent, DialogCardComponent],
  template: `
    <dialog-card #card header="添加提醒">
      <ion-item button lines="none" (click)="time.open()">
        <ion-label>提醒时间</ion-label>
        <date-field
          #time
          slot="end"
          format="HH:mm"
          placeholder="00:00"
          heading="提醒时间"
          [(ngModel)]="draft.remindTime"
        />
      </ion-item>
      @if (isWeekly) {
        <h3>重复</h3>
        <day-choice-component [days]="draft.weekList" />
      }
      <ion-button (click)="isComplete() && card.close(chosen)">保存</ion-button>
    </dialog-card>
  `,
  styles: `
    ion-item {
      --padding-start: 0;
      --inner-padding-end: 0;
    }
    /* A card is too narrow for a whole week side by side. */
    day-choice-component {
      grid-template-columns: repeat(4, 1fr);
    }
    h3 {
      margin: 8px 0;
      font-size: 1rem;
      font-weight: 400;
    }
  `,
})
export class NewHabitTimeComponent {
  /**
   * Belongs to the caller and outlives the dialog, so entries stay in it even when the dialog is
   * left without saving.
   */
  @Input({ required: true }) draft!: { remindTime: string; weekList: DayChoice[] };
  @Input() isWeekly = false;

  private readonly formChecks = inject(FormChecks);

  /**
   * Builds a new object and a new array on each read, so later changes to the draft do not reach
   * times already handed out. Days ticked under a weekly cycle may still be in the draft, hence
   * the empty list when the habit is not weekly.
   */
  get chosen(): HabitTime {
    const weekDays = this.draft.weekList.filter(({ checked }) => checked).map(({ value }) => value);
    return { remindTime: this.draft.remindTime, weekDays: this.isWeekly ? weekDays : [] };
  }

  isComplete(): boolean {
    const { remindTime, weekDays } = this.chosen;
    // Days are demanded only of a weekly habit: with none ticked, 0 || false fails, while for
    // other cycles 0 || true passes.
    return this.formChecks.pass([
      [remindTime, '请选择提醒时间'],
      [weekDays.length || !this.isWeekly, '请选择重复日期'],
    ]);
  }
}
