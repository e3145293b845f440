/*
 * Loads a membership and, for customers of the health house, the user's own record, both anew on
 * each entry. Buying reads both: the membership names what is sold, and the record decides between
 * a renewal notice and a request for an invitation code. The order itself goes through the
 * function from `sellOne`, which is told where to go after success and after failure.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { StoreCommodityCatalogueType } from '../../../../commodity-kinds';
import { BuyBarComponent } from '../../../../components/buy-bar.component';
import { MemberPrivilegesComponent } from '../../../../components/member-privileges.component';
import { MemberTitleComponent } from '../../../../components/member-title.component';
import { sellOne } from '../../../order/sell-one';
import { MembershipBenefitsComponent } from '../../components/membership-benefits.component';
import { type MembershipDetail, VipMemberServerApis } from '../../vip-member.server';

export interface VipDetailParams {
  storeDetailId: Id;
  /** "health-house": the user is greeted as its customer. */
  vipRoot?: string;
}

/** A membership of the health house, for its customers to buy or to renew. */
@Component({
  selector: 'health-house-vip-detail-page',
  imports: [
    AppSharedModule,
    BuyBarComponent,
    MemberPrivilegesComponent,
    MemberTitleComponent,
    MembershipBenefitsComponent,
  ],
  templateUrl: './health-house-vip-detail.page.html',
})
export class HealthHouseVipDetailPage implements ViewWillEnter {
  private readonly vipMemberServerApis = inject(VipMemberServerApis);
  private readonly createVipOrder = sellOne(StoreCommodityCatalogueType.VipMember);
  /**
   * The `!` relies on the route's guard, which names storeDetailId as needed.
   */
  private readonly params = inject(AppNavController).getParams<'mall/vip-member/health-house-vip-detail'>()!;

  readonly vipDetail = loaded(() => this.vipMemberServerApis.benefitsDetail(this.params.storeDetailId));
  /** Who the health house takes the user for. The membership can be bought without knowing. */
  readonly userDetail = loaded(
    () =>
      this.vipMemberServerApis.getHealthHouseUserInfo().pipe(
        map(({ userInfo, memberInfo }) => {
          // Whoever is no member has a record without fields.
          const isMember = !!Object.keys(memberInfo ?? {}).length;
          // The record may be missing as a whole, and without the fallback the destructuring would
          // throw.
          const { memberName, expiration } = memberInfo ?? {};
          // Without userInfo the result is null or undefined. Otherwise `member` is false or an
          // object: { memberName: '', expiration: '2028-01-01' } counts as a member named '会员',
          // while {} gives false.
          return userInfo && { ...userInfo, member: isMember && { name: memberName || '会员', expiration } };
        }),
      ),
    { failure: '服务器出错啦~' },
  );

  ionViewWillEnter(): void {
    // The two requests run side by side, so a slow user record does not hold back the membership.
    // With another vipRoot the record is not asked for here.
    if (this.params.vipRoot === 'health-house') void this.userDetail.refresh();
    void this.vipDetail.refresh();
  }

  navToCreateVipOrder({ commodity }: MembershipDetail): void {
    // Undefined while the record is pending or was not asked for, and false for whoever is no
    // member; both lead to the invitation code.
    const member = this.userDetail.value?.member;
    void this.createVipOrder({
      storeDetailId: this.params.storeDetailId,
      promptMessage: member
        ? `您已购买${member.name}服务, 继续购买可为您延续一年${commodity.commodityName ?? ''}权益`
        : '请输入邀请码',
      failurePath: 'mall/order/health-house-order-list',
      successPath: 'mall/vip-member/health-house-vip',
    });
  }
}
