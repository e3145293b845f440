/*
 * Shows one membership of the mall and orders it. The id from the navigation params serves both to
 * load the detail on each entry and to place the order. The privileges are put together once, when
 * the module loads: the shared ones, followed by three copies of the last with other icons, so
 * that n shared ones make n + 3.
 */
import { Component, inject } from '@angular/core';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { StateService } from '@core/state/state.service';
import call from '@icons/call-outline.svg';
import people from '@icons/people-outline.svg';
import videocam from '@icons/videocam-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { StoreCommodityCatalogueType } from '../../../../commodity-kinds';
import { BuyBarComponent } from '../../../../components/buy-bar.component';
import { MemberPrivilegesComponent, memberPrivileges } from '../../../../components/member-privileges.component';
import { MemberTitleComponent } from '../../../../components/member-title.component';
import { sellOne } from '../../../order/sell-one';
import { MembershipBenefitsComponent } from '../../components/membership-benefits.component';
import { VipMemberServerApis } from '../../vip-member.server';

/** Health advice comes in writing, by phone, on the screen and in person. */
const privileges = [
  ...memberPrivileges,
  ...[call, videocam, people].map((icon) => ({ ...memberPrivileges.at(-1)!, icon })),
];

/** A membership that the mall sells. */
@Component({
  selector: 'mall-vip-detail-page',
  imports: [
    AppSharedModule,
    BuyBarComponent,
    MemberPrivilegesComponent,
    MemberTitleComponent,
    MembershipBenefitsComponent,
  ],
  templateUrl: './mall-vip-detail.page.html',
})
export class MallVipDetailPage implements ViewWillEnter {
  private readonly vipMemberServerApis = inject(VipMemberServerApis);
  /**
   * `sellOne` is called in a field initializer, as `inject` is, so that it runs while the page is
   * being constructed; the function that it returns is kept for the click.
   */
  private readonly createVipOrder = sellOne(StoreCommodityCatalogueType.VipMember);
  /**
   * The params are read once, at construction. The `!` relies on the route's guard, which names
   * commodityId as needed.
   */
  private readonly commodityId = inject(AppNavController).getParams<'mall/vip-member/mall-vip-detail'>()!.commodityId;
  readonly userInfo = inject(StateService).getState(userDetailInfoState.stateName);
  /**
   * A template reaches members of its class, not constants of the module.
   */
  readonly privileges = privileges;

  readonly vipCategoryInfo = loaded(() => this.vipMemberServerApis.getMallVipDetail(this.commodityId));

  ionViewWillEnter(): void {
    void this.vipCategoryInfo.refresh();
  }

  navToCreateVipOrder(): void {
    const orders = 'mall/order/mall-order-list';
    // The order takes the id under the name storeDetailId, though the page was opened with
    // commodityId. Both outcomes lead to the mall's orders, and no promptMessage is given, unlike
    // on the page of the health house.
    void this.createVipOrder({ storeDetailId: this.commodityId, failurePath: orders, successPath: orders });
  }
}
