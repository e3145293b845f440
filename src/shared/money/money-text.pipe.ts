/*
 * Lets templates show an amount through `moneyText`, handing the value and the optional sign on
 * unchanged.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { moneyText } from '@core/payment/money';

/** `{{ circle.feePerYear | moneyText }}` */
@Pipe({ name: 'moneyText' })
export class MoneyTextPipe implements PipeTransform {
  transform(yuan: unknown, sign?: string): string {
    return moneyText(yuan, sign);
  }
}
