import { Pipe, type PipeTransform } from '@angular/core';
import { dateText, momentText } from './date-text';

/** `{{ order.createTime | dateText: 'yy-MM-dd HH:mm' }}`; empty where the framework's own pipe would throw. */
@Pipe({ name: 'dateText' })
export class DateTextPipe implements PipeTransform {
  transform(value: unknown, format?: string): string {
    return dateText(value, format);
  }
}

/** `{{ income.time | momentText }}` */
@Pipe({ name: 'momentText' })
export class MomentTextPipe implements PipeTransform {
  readonly transform = momentText;
}
