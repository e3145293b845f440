import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import calendar from '@icons/calendar-outline.svg';
import documentText from '@icons/document-text-outline.svg';
import gift from '@icons/gift-outline.svg';
import headset from '@icons/headset-outline.svg';
import medal from '@icons/medal-outline.svg';
import receipt from '@icons/receipt-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import type { VtqMemberInfo } from '../../accounts';
import { FooterTabsComponent } from '../../components/footer-tabs/footer-tabs.component';
import { NetworkFailureComponent } from '../../components/network-failure/network-failure.component';
import { VipBannerComponent } from '../../components/vip-banner/vip-banner.component';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';

/** The account in use, its membership, and what belongs to it at the health house and in the mall. */
@Component({
  selector: 'vtq-my-page',
  imports: [AppSharedModule, FooterTabsComponent, NetworkFailureComponent, VipBannerComponent],
  templateUrl: './vtq-my.page.html',
  styleUrls: ['../../components/person.css', './vtq-my.page.css'],
})
export class VtqMyPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(QuarnelVtqServerApis);

  readonly icons = { headset, medal };
  readonly entries = [
    { label: '我的订单', icon: receipt, address: 'mall/order/health-house-order-list' },
    { label: '卡券礼包', icon: gift, address: 'mall/coupon-list' },
    { label: '我的报告', icon: documentText, address: 'quarnel-vtq/exam-list' },
    { label: '我的预约', icon: calendar, address: 'mall/medical-exam-package/order-list' },
  ];

  readonly account = loaded(() => this.server.getUserInfo());

  /** Missing for whoever is no member. */
  get vipDetail(): VtqMemberInfo | undefined {
    const { memberInfo } = this.account.value ?? {};
    return memberInfo && Object.keys(memberInfo).length ? memberInfo : undefined;
  }

  /** What is on the screen is another account's by now, or has been changed on a page of it. */
  ionViewWillEnter(): void {
    void this.account.renew();
  }

  open(address: string): void {
    void this.appNavCtrl.push(address);
  }
}
