import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { SlidesComponent } from '@shared/slides/slides.component';
import { addToCart } from '../../../../add-to-cart';
import { BusinessType } from '../../../../commodity-kinds';
import { priceOf } from '../../../../price-of';
import type { CheckoutParams } from '../../../order/goods-form-item';
import type { PartnerProduct } from '../../drugstore.server';
import { type GoodsDetail, GoodsServerApis } from '../../goods.server';
import { partnerPharmacy } from '../../partner-pharmacy';

/** A commodity. The mall's own goes into the cart or to the checkout; the partner pharmacy sells its own on its pages. */
@Component({
  selector: 'goods-detail-page',
  imports: [AppSharedModule, SlidesComponent],
  templateUrl: './goods-detail.page.html',
  styleUrl: './goods-detail.page.css',
})
export class GoodsDetailPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(GoodsServerApis);
  private readonly partnerPharmacy = partnerPharmacy();
  private readonly addToCart = addToCart();
  readonly priceOf = priceOf;

  private readonly commodityId = this.appNavCtrl.getParams<'mall/goods/goods-detail'>()!.commodityId;
  readonly goodsDetail = loaded(() => this.server.getGoodsDetail(this.commodityId));

  /** Again on the way back: the checkout may have told of another price, and taken something from the stock. */
  ionViewWillEnter(): void {
    void this.goodsDetail.refresh();
  }

  isOfPartner({ businessType }: GoodsDetail): boolean {
    return Number(businessType) === BusinessType.Partner;
  }

  addShoppingCart(): void {
    void this.addToCart(this.commodityId);
  }

  /** At the price that stands here. */
  navToCreateMallOrder(detail: GoodsDetail): void {
    const { name, thumbnail } = detail;
    const commodityDetail = { id: this.commodityId, name, finalPrice: priceOf(detail), quantity: 1, thumbnail };
    void this.appNavCtrl.push('mall/order/create-goods-order', { commodityDetail } satisfies CheckoutParams);
  }

  consultOnline(detail: GoodsDetail): void {
    void this.partnerPharmacy.consult([asProduct(detail)]);
  }

  routerSaffrin(detail: GoodsDetail): void {
    void this.partnerPharmacy.purchase([asProduct(detail)]);
  }
}

const asProduct = ({ name, commodityCode }: GoodsDetail): PartnerProduct => ({
  productName: name,
  productNum: 1,
  productCode: commodityCode,
});
