import { Component, Input, inject } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AlertUtils } from '@core/overlays/alert-utils';
import { dateText, readDate } from '@shared/dates/date-text';
import { ColumnPicker } from './column-picker';
import { chosenDate, dateColumns, dateOf, momentOf } from './date-columns';

/** Where the wheels of a birthday begin that nothing tells. */
const SOME_BIRTHDAY = '1960-01-01';

/**
 * A field for a date or time, chosen from wheels. Its value is the text that the server wants. In a form's list it is a
 * `date-row`:
 *
 *     <date-field [birthdayOf]="form.idCode" [last]="today" [(ngModel)]="form.birthday" />
 */
@Component({
  selector: 'date-field',
  template: `
    <button type="button" [disabled]="disabled" (click)="$event.stopPropagation(); open()">
      @if (shown) {
        {{ shown }}
      } @else {
        <span>{{ placeholder }}</span>
      }
    </button>
  `,
  styles: `
    button {
      min-width: 44px;
      min-height: 44px;
      text-align: inherit;
    }
    span {
      color: var(--text-muted);
    }
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: DateFieldComponent, multi: true }],
})
export class DateFieldComponent implements ControlValueAccessor {
  @Input() placeholder = '请选择日期';
  /** Over the wheels, where the placeholder says something else than what is to be chosen. */
  @Input() heading = '';
  /**
   * What is shown and chosen: any of year, month, day, hour and minute, as in "yyyy-MM-dd HH:mm", "HH:mm", or "MM-dd" for a
   * day of every year.
   */
  @Input() format = 'yyyy-MM-dd';
  /** Bounds, themselves included, as a date in any form that the servers send. */
  @Input() first: unknown = '1900-01-01';
  @Input() last: unknown = '2099-12-31';
  /**
   * The field is a birthday, of whoever has this identity number, or for a form without one of "". Its wheels begin there, or
   * else in the middle of a life: from today, a user would turn them for long, or leave today.
   */
  @Input({ transform: (idCode: unknown) => String(idCode ?? '') }) birthdayOf?: string;

  value = '';
  disabled = false;

  private readonly columnPicker = inject(ColumnPicker);
  private readonly alertUtils = inject(AlertUtils);
  private readonly idCardUtils = inject(IdCardUtils);
  private changed = (_value: string): void => undefined;
  private touched = (): void => undefined;

  get shown(): string {
    return dateText(this.value, this.format) || this.value;
  }

  async open(): Promise<void> {
    if (this.disabled) return;
    const { format } = this;
    const columns = dateColumns(format, readDate(this.first), readDate(this.last));
    const begin = this.value || this.likelyBirthday;
    const chosen = chosenDate(begin, format);
    const title = this.heading || this.placeholder;
    const answer = await this.columnPicker.pick(columns, chosen, { title });
    this.touched();
    const isTurned = Object.entries(answer ?? {}).some(([name, { value }]) => value !== chosen[name]);
    // A value that the user confirms stays as it is written: "24:00" is the end of a day, and the wheels say 0:00.
    if (!answer || (!isTurned && momentOf(this.value))) return;
    const date = dateOf(answer);
    if (!isTurned && begin === SOME_BIRTHDAY && !(await this.isBirthday(date))) return this.open();
    this.value = dateText(date, format);
    this.changed(this.value);
  }

  private get likelyBirthday(): string {
    if (this.birthdayOf === undefined) return '';
    return this.idCardUtils.isIdCard(this.birthdayOf) ? this.idCardUtils.getBirth(this.birthdayOf, '-') : SOME_BIRTHDAY;
  }

  /** It looks true, and ages are reckoned from it. */
  private isBirthday(date: Date): Promise<boolean> {
    const message = `出生日期是${dateText(date, 'yyyy年M月d日')}吗？`;
    return this.alertUtils.confirm({ message, cancelText: '重新选择', okText: '是' });
  }

  writeValue(value: string | null): void {
    this.value = value ?? '';
  }

  registerOnChange(changed: (value: string) => void): void {
    this.changed = changed;
  }

  registerOnTouched(touched: () => void): void {
    this.touched = touched;
  }

  setDisabledState(disabled: boolean): void {
    this.disabled = disabled;
  }
}
