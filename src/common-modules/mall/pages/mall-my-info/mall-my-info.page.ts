/*
 * Builds the customer's page from a table of sections, in which each shortcut carries its label,
 * its icon and what a tap does. Counts are kept apart in `badges`, and a shortcut refers to its
 * own by key, so new counts need no new table. They are fetched on each entry, since orders and
 * the cart change on other pages.
 */
import { Component, inject } from '@angular/core';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { StateService } from '@core/state/state.service';
import calendar from '@icons/calendar-outline.svg';
import cart from '@icons/cart-outline.svg';
import checkmarkDone from '@icons/checkmark-done-circle-outline.svg';
import cube from '@icons/cube-outline.svg';
import gift from '@icons/gift-outline.svg';
import headset from '@icons/headset-outline.svg';
import location from '@icons/location-outline.svg';
import navigate from '@icons/paper-plane-outline.svg';
import wallet from '@icons/wallet-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { MallFooterTabsComponent } from '../../components/mall-footer-tabs.component';
import { type MallBadgeCounts, MallServerApis } from '../../mall.server';
import { MallOrderFilter } from '../../modules/order/mall-order-filter';

/**
 * One tile of a section. Where `badgeKey` is missing, as for the cards or the addresses, there is
 * no count to show.
 */
interface Shortcut {
  label: string;
  icon: string;
  open: () => void;
  /**
   * Tied to the fields of the counts, so a misspelt key does not compile.
   */
  badgeKey?: keyof MallBadgeCounts;
}

/** The customer's own corner of the mall. */
@Component({
  selector: 'mall-my-info-page',
  imports: [AppSharedModule, MallFooterTabsComponent],
  templateUrl: './mall-my-info.page.html',
  styleUrl: './mall-my-info.page.css',
})
export class MallMyInfoPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(MallServerApis);
  private readonly untilClosed = untilClosed();

  /**
   * The state itself is held by the service, so this page neither loads the user nor keeps a copy
   * of its own.
   */
  readonly userInfo = inject(StateService).getState(userDetailInfoState.stateName);
  badges?: MallBadgeCounts;

  /**
   * Built once per page. The initializer can call `ordersIn`, though it stands further down,
   * because methods are on the prototype before fields are set. Of the two sections only the
   * orders have an `open` of their own.
   */
  readonly sections: { title: string; open?: () => void; shortcuts: Shortcut[] }[] = [
    {
      title: '我的订单',
      // Called without a state, unlike the shortcuts below, so no filter is chosen in advance.
      open: () => this.navToOrderList(),
      shortcuts: [
        this.ordersIn(MallOrderFilter.ToBePaid, '待付款', wallet, 'toBePaid'),
        this.ordersIn(MallOrderFilter.ToBeShipped, '待发货', cube, 'toBeShipped'),
        this.ordersIn(MallOrderFilter.Shipping, '待收货', navigate, 'shipping'),
        this.ordersIn(MallOrderFilter.Finished, '已完成', checkmarkDone, 'finished'),
        {
          label: '我的预约',
          icon: calendar,
          badgeKey: 'examOrder',
          open: () => this.appNavCtrl.push('mall/medical-exam-package/order-list'),
        },
      ],
    },
    {
      title: '我的服务',
      shortcuts: [
        {
          label: '购物车',
          icon: cart,
          badgeKey: 'shoppingCart',
          // The cart is reached by `switchTo`, whereas the other shortcuts push a page on top of
          // this one.
          open: () => this.appNavCtrl.switchTo('mall/shopping-cart'),
        },
        // What a membership brings would be found nowhere else in the mall.
        { label: '我的卡券', icon: gift, open: () => this.appNavCtrl.push('mall/coupon-list') },
        { label: '客服', icon: headset, open: () => this.appNavCtrl.push('mall/mall-customer-service') },
        { label: '收货地址', icon: location, open: () => this.appNavCtrl.push('mall/shipping-address') },
      ],
    },
  ];

  async ionViewWillEnter(): Promise<void> {
    // When the request brings nothing, the former counts stay instead of vanishing. On the first
    // visit there are none, and `badges` remains undefined.
    this.badges = (await this.untilClosed(this.server.getMyInfoBadges())) ?? this.badges;
  }

  private navToOrderList(state?: MallOrderFilter): void {
    // `state` is passed on even when it is undefined, so the list has to accept params without a
    // filter.
    void this.appNavCtrl.push('mall/order/mall-order-list', { state });
  }

  private ordersIn(state: MallOrderFilter, label: string, icon: string, badgeKey: keyof MallBadgeCounts): Shortcut {
    // The arrow function keeps `this` and the given filter until the tap. The first shortcut, for
    // example, opens the list with MallOrderFilter.ToBePaid and shows the count under 'toBePaid';
    // filter and key are given separately and have to match.
    return { label, icon, badgeKey, open: () => this.navToOrderList(state) };
  }
}
