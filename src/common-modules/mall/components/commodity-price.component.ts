import { Component, Input } from '@angular/core';
import { toCents } from '@core/payment/money';
import type { StoreCommodity } from '../mall.server';
import { priceOf } from '../price-of';

/** What a commodity costs here and, struck through, elsewhere. */
@Component({
  selector: 'commodity-price',
  template: `
    @if (price) {
      <span class="price">¥{{ price }}{{ unit }}</span>
    } @else {
      <span class="none">暂无参考价格</span>
    }
    @if (isReduced) {
      <s><span class="for-readers">原价</span>¥{{ commodity.price }}{{ unit }}</s>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: 0 6px;
      align-items: baseline;
    }
    s,
    .none {
      color: var(--text-muted);
      font-size: 0.8125rem;
    }
  `,
})
export class CommodityPriceComponent {
  @Input({ required: true }) commodity!: Pick<StoreCommodity, 'price' | 'finalPrice'>;

  /** Such as "/年". */
  @Input() unit = '';

  get price(): StoreCommodity['price'] {
    return priceOf(this.commodity);
  }

  /** Goods without a price of the mall's own show theirs here, too. */
  get isReduced(): boolean {
    const { price, finalPrice } = this.commodity;
    return !!toCents(price) && price !== finalPrice;
  }
}
