import { Component, EventEmitter, Input, type OnChanges, Output, type SimpleChanges } from '@angular/core';
import chevronBack from '@icons/chevron-back.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { dateText } from '@shared/dates/date-text';
import { type CalendarDay, type CalendarMonth, appointmentMonths } from '../../appointment-months';
import type { NumberPoolDay } from '../../medical-exam-package.server';
import { weekDayText } from '../../week-day';

/**
 * The days on which a hospital still has places, to choose one:
 *
 *     <medical-exam-calendar-component [numberPool]="pool" [(selectDay)]="orderDate" />
 */
@Component({
  selector: 'medical-exam-calendar-component',
  imports: [AppSharedModule],
  templateUrl: './medical-exam-calendar.component.html',
  styleUrl: './medical-exam-calendar.component.css',
})
export class MedicalExamCalendarComponent implements OnChanges {
  @Input({ required: true }) numberPool!: readonly NumberPoolDay[];
  /** "yyyy-MM-dd"; empty while none is chosen. */
  @Input() selectDay = '';
  @Output() readonly selectDayChange = new EventEmitter<string>();

  readonly weekDays = [...'日一二三四五六'];
  readonly icon = chevronBack;
  today = '';
  months: CalendarMonth[] = [];
  shown = 0;

  ngOnChanges({ numberPool }: SimpleChanges): void {
    if (!numberPool) return;
    this.today = dateText(new Date());
    this.months = appointmentMonths(this.numberPool);
    // The app may have been open since last month.
    this.shown = Math.min(this.shown, this.months.length - 1);
  }

  get selectMonth(): CalendarMonth {
    return this.months[this.shown]!;
  }

  /** What was chosen, in words: its month need not be the one on the screen. */
  get selectedText(): string {
    const chosen = this.months.flatMap(({ days }) => days).find((day) => this.isChosen(day));
    return chosen ? `已选择 ${chosen.date} ${weekDayText(chosen.date)} ${chosen.time}` : '';
  }

  isChosen({ date, number }: CalendarDay): boolean {
    return !!number && date === this.selectDay;
  }

  isFull({ days }: CalendarMonth): boolean {
    return days.every(({ number }) => !number);
  }

  /** Where there are places while the month on the screen has none. */
  get otherMonth(): CalendarMonth | undefined {
    return this.months.find((month) => !this.isFull(month));
  }

  preMonth(): void {
    this.shown--;
  }

  nextMonth(): void {
    this.shown++;
  }

  choose({ date }: CalendarDay): void {
    this.selectDayChange.emit(date);
  }
}
