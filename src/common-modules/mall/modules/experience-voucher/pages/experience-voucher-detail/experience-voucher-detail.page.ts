import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { StoreCommodityCatalogueType } from '../../../../commodity-kinds';
import { BuyBarComponent } from '../../../../components/buy-bar.component';
import { priceOf } from '../../../../price-of';
import { sellOne } from '../../../order/sell-one';
import { type ExperienceVoucher, ExperienceVoucherServer } from '../../experience-voucher.server';

/** The voucher that lets a customer try the health house. */
@Component({
  selector: 'experience-voucher-detail-page',
  imports: [AppSharedModule, BuyBarComponent],
  templateUrl: './experience-voucher-detail.page.html',
  styleUrl: './experience-voucher-detail.page.css',
})
export class ExperienceVoucherDetailPage implements ViewWillEnter {
  private readonly server = inject(ExperienceVoucherServer);
  private readonly createVoucherOrder = sellOne(StoreCommodityCatalogueType.ExperienceVoucher);
  readonly priceOf = priceOf;

  readonly item = loaded(() => this.server.detail());

  ionViewWillEnter(): void {
    void this.item.refresh();
  }

  navToCreateVipOrder({ id }: ExperienceVoucher): void {
    void this.createVoucherOrder({
      storeDetailId: id,
      promptMessage: '请输入邀请码',
      failurePath: 'mall/order/health-house-order-list',
    });
  }
}
