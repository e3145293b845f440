import { Directive } from '@angular/core';

/**
 * What is typed takes the place of the number that is there. That stands at the end or in the middle of its field, and most
 * taps fall in front of it: a new dose of 10 would make 105 of the former 5. The numbers of phones and cards, whose fields
 * say what the browser may fill in, are corrected digit by digit. A plain field that takes texts as well asks for it:
 *
 *     <input type="text" numberField [attr.inputmode]="inputMode" [ngModel]="row.indexValue" />
 */
@Directive({
  selector:
    'ion-input[type=number]:not([autocomplete]), ion-input[inputmode=decimal], ion-input[inputmode=numeric]:not([autocomplete]), input[type=number], input[numberField]',
  host: { '(focusin)': '$any($event.target).select()' },
})
export class NumberFieldDirective {}
