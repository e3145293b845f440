import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import add from '@icons/add.svg';
import remove from '@icons/remove.svg';
import { IonIcon } from '@ionic/angular/ion-icon';
import { NumberFieldDirective } from './number-field.directive';

/**
 * How many of something, at least one. It asks for another quantity, and shows the present one until the page has taken
 * that over, so that what the user reads is what counts:
 *
 *     <quantity-field [quantity]="row.quantity" [max]="stock" (asked)="setQuantity(row, $event)" />
 */
@Component({
  selector: 'quantity-field',
  imports: [IonIcon, NumberFieldDirective],
  template: `
    <button type="button" aria-label="减少" [class.at-end]="quantity <= 1" (click)="ask((wanted ?? quantity) - 1)">
      <ion-icon [icon]="icons.remove" />
    </button>
    <input
      type="number"
      inputmode="numeric"
      min="1"
      aria-label="数量"
      [value]="quantity"
      (change)="take($any($event.target))"
      (keydown.enter)="$any($event.target).blur()"
    />
    <button type="button" aria-label="增加" [class.at-end]="quantity >= max" (click)="ask((wanted ?? quantity) + 1)">
      <ion-icon [icon]="icons.add" />
    </button>
  `,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
    }
    button {
      display: grid;
      place-items: center;
      width: 44px;
      height: 44px;
      font-size: 20px;
    }
    button:active,
    .at-end {
      opacity: 0.35;
    }
    input {
      width: 48px;
      height: 32px;
      padding: 0;
      border: 0;
      border-radius: var(--radius-small);
      background: var(--ground);
      color: inherit;
      font: inherit;
      text-align: center;
    }
  `,
})
export class QuantityFieldComponent {
  readonly icons = { add, remove };
  private readonly toastUtils = inject(ToastUtils);

  @Input({ required: true }) quantity!: number;
  /** What is on its way to the server, if the page waits for that: further taps count from there. */
  @Input() wanted?: number;
  @Input() max = Infinity;
  /** What somebody is told who wants less than one; may be empty. */
  @Input() tooFew = '哎哟~ 不能再减少了哟~~';
  @Output() readonly asked = new EventEmitter<number>();

  take(input: HTMLInputElement): void {
    const typed = Math.floor(Number(input.value)) || 0;
    // The browser keeps what was typed, also where nothing comes of it.
    input.value = String(this.quantity);
    this.ask(typed);
  }

  ask(wanted: number): void {
    if (wanted < 1 && this.tooFew) void this.toastUtils.showToast(this.tooFew);
    const quantity = Math.max(1, Math.min(wanted, this.max));
    if (quantity !== (this.wanted ?? this.quantity)) this.asked.emit(quantity);
  }
}
