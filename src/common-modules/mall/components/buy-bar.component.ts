import { Component, EventEmitter, Input, Output } from '@angular/core';
import { toCents, toYuan } from '@core/payment/money';
import { AppSharedModule } from '@shared/app-shared.module';
import { priceOf } from '../price-of';

/** The foot of a page that sells one thing: a button with the price. What has none cannot be bought. */
@Component({
  selector: 'buy-bar',
  imports: [AppSharedModule],
  template: `
    @if (toPay) {
      <ion-footer>
        <ion-toolbar>
          <ion-button expand="block" class="main-button" (click)="buy.emit()">
            <span>
              立即支付 {{ toPay }}{{ unit }}
              @if (fullPrice > toPay) {
                <small
                  >(原价：<s>{{ fullPrice }}{{ unit }}</s
                  >)</small
                >
              }
            </span>
          </ion-button>
        </ion-toolbar>
      </ion-footer>
    }
  `,
  styles: `
    span {
      line-height: 1.35;
    }
    small {
      display: block;
      font-size: var(--text-small);
      font-weight: 400;
    }
  `,
})
export class BuyBarComponent {
  /** Yuan. */
  @Input() price?: number | string | null;
  /** Missing or 0 where nothing is taken off. */
  @Input() finalPrice?: number | string | null;
  @Input() unit = '元';
  @Output() readonly buy = new EventEmitter<void>();

  get fullPrice(): number {
    return toYuan(toCents(this.price));
  }

  get toPay(): number {
    return toYuan(toCents(priceOf(this)));
  }
}
