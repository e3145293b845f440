import { Component, Input } from '@angular/core';
import { toCents } from '@core/payment/money';
import { MoneyTextPipe } from '@shared/money/money-text.pipe';
import type { StoreCommodity } from '../mall.server';

/** What a commodity costs here and, struck through, elsewhere. */
@Component({
  selector: 'commodity-price',
  imports: [MoneyTextPipe],
  template: `
    <span class="price">{{ commodity.finalPrice || commodity.price | moneyText }}{{ unit }}</span>
    @if (isReduced) {
      <s><span class="for-readers">原价</span>{{ commodity.price | moneyText }}{{ unit }}</s>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 0 6px;
      align-items: baseline;
    }
    s {
      color: var(--text-muted);
      font-size: 0.8125rem;
    }
  `,
})
export class CommodityPriceComponent {
  @Input({ required: true }) commodity!: Pick<StoreCommodity, 'price' | 'finalPrice'>;

  /** Such as "/年". */
  @Input() unit = '';

  get isReduced(): boolean {
    const { price, finalPrice } = this.commodity;
    return !!toCents(finalPrice) && !!toCents(price) && toCents(price) !== toCents(finalPrice);
  }
}
