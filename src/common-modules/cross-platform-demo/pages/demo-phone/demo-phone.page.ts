/*
 * Shares a fixed sample message through WeChat and gives the template the calendar helper. `share`
 * first turns its addresses into full ones, then waits for the outcome and reports it as a toast.
 */
import { Component, inject } from '@angular/core';
import { CalendarUtils } from '@core/calendar/calendar-utils';
import { WechatShare } from '@core/device/wechat-share';
import { settings } from '@core/environment/settings';
import { ToastUtils } from '@core/overlays/toast-utils';
import type {} from '@phone-bridge/browser/steering';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'demo-phone-page',
  imports: [AppSharedModule],
  templateUrl: './demo-phone.page.html',
})
export class DemoPhonePage {
  private readonly wechatShare = inject(WechatShare);
  private readonly toastUtils = inject(ToastUtils);
  readonly calendar = inject(CalendarUtils);

  /** A real phone has a calendar app of its own to look into. */
  readonly phoneStandIn = window.phoneStandIn;

  async share() {
    // A relative path is resolved against the document's base address; one that is already
    // absolute keeps its own host.
    const address = (url: string) => new URL(url, document.baseURI).href;
    const message = {
      title: '临床路径',
      desc: '分享测试',
      imgUrl: address('assets/imgs/default-diagram.png'),
      link: address(settings.demo.pageUrl),
    };
    try {
      await this.wechatShare.shareMessage(message);
      // Not awaited, so a toast that rejects does not land in the catch below and pass for a
      // failed share.
      void this.toastUtils.showToast('分享成功');
    } catch (error) {
      console.log('share:', error);
      void this.toastUtils.showToast('分享失败');
    }
  }
}
