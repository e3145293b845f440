import { Pipe, type PipeTransform } from '@angular/core';
import { dateText } from './date-text';

/** `{{ order.createTime | dateText: 'yy-MM-dd HH:mm' }}`; empty where the framework's own pipe would throw. */
@Pipe({ name: 'dateText' })
export class DateTextPipe implements PipeTransform {
  transform(value: unknown, format?: string): string {
    return dateText(value, format);
  }
}
