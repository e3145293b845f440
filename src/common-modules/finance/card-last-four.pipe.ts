import { Pipe, type PipeTransform } from '@angular/core';

/** All that a page shows of a bound card's number. */
@Pipe({ name: 'cardLastFour' })
export class CardLastFourPipe implements PipeTransform {
  transform(cardNumber: string | null | undefined): string {
    return cardNumber?.slice(-4) ?? '';
  }
}
