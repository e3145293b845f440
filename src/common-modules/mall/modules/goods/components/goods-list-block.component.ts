import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import cart from '@icons/cart-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { addToCart } from '../../../add-to-cart';
import { BusinessType } from '../../../commodity-kinds';
import { CommodityPriceComponent } from '../../../components/commodity-price.component';
import type { StoreCommodity } from '../../../mall.server';
import { commodityTarget } from '../../../targets';

/**
 * A commodity in a list, as its place allows: below its picture, or beside it where a row is all its own. A tap opens it;
 * what the mall itself sells can be put into the cart from here.
 */
@Component({
  selector: 'goods-list-block-component',
  imports: [AppSharedModule, CommodityPriceComponent],
  templateUrl: './goods-list-block.component.html',
  styleUrl: './goods-list-block.component.css',
})
export class GoodsListBlockComponent {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly addToCart = addToCart();
  readonly cart = cart;

  @Input({ required: true }) goodsDetail!: StoreCommodity;

  get goesIntoCart(): boolean {
    return String(this.goodsDetail.businessType) === String(BusinessType.Own);
  }

  navToGoodsDetail(): void {
    void this.appNavCtrl.push(...commodityTarget(this.goodsDetail));
  }

  addShoppingCart(): void {
    void this.addToCart(this.goodsDetail.id);
  }
}
