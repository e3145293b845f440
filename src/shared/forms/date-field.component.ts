import { Component, Input, inject } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { dateText, readDate } from '@shared/dates/date-text';
import { ColumnPicker } from './column-picker';
import { chosenOf, dateColumns, dateOf, momentOf } from './date-columns';

/**
 * A field for a date or time, chosen from wheels. Its value is the text that the server wants. In a form's list it is a
 * `date-row`:
 *
 *     <date-field first="1900-01-01" [last]="today" [(ngModel)]="form.birthday" />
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
  /** The form of the value where the server wants another one. */
  @Input() valueFormat?: string;
  /** Bounds, themselves included, as a date in any form that the servers send. */
  @Input() first: unknown = '1900-01-01';
  @Input() last: unknown = '2099-12-31';
  @Input() cancelText = '取消';
  @Input() okText = '确定';

  value = '';
  disabled = false;

  private readonly columnPicker = inject(ColumnPicker);
  private changed = (_value: string): void => undefined;
  private touched = (): void => undefined;

  get shown(): string {
    return dateText(this.value, this.format) || this.value;
  }

  async open(): Promise<void> {
    if (this.disabled) return;
    const { format, cancelText, okText } = this;
    const columns = dateColumns(format, readDate(this.first), readDate(this.last));
    const chosen = chosenOf(this.value, format);
    const title = this.heading || this.placeholder;
    const answer = await this.columnPicker.pick(columns, chosen, { title, cancelText, okText });
    this.touched();
    const isTurned = Object.entries(answer ?? {}).some(([name, { value }]) => value !== chosen[name]);
    // A value that the user confirms stays as it is written: "24:00" is the end of a day, and the wheels say 0:00.
    if (!answer || (!isTurned && momentOf(this.value))) return;
    this.value = dateText(dateOf(answer), this.valueFormat ?? format);
    this.changed(this.value);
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
