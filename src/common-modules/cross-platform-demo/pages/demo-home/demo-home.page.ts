/*
 * Offers the demo pages as a menu and opens the one that is chosen. Each entry pairs a title with
 * the last part of a route, and `open` puts the common prefix before it. The lifecycle methods
 * only write to the log, which shows the order in which they run.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { CommonLoginProvider } from '@core/login/common-login-provider';
import { LogService } from '@core/debug/log.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'demo-home',
  imports: [AppSharedModule],
  templateUrl: './demo-home.page.html',
})
export class DemoHomePage implements OnInit, ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly logService = inject(LogService);
  readonly commonLoginProvider = inject(CommonLoginProvider);

  readonly entries = [
    { name: '图片选择', page: 'demo-pic-upload' },
    { name: 'alipay支付', page: 'demo-alipay' },
    { name: 'websocket测试', page: 'demo-websocket' },
    { name: '音频播放及录音', page: 'demo-audio' },
    { name: 'iab及iframe容器', page: 'demo-browser' },
    { name: '分享及日历', page: 'demo-phone' },
    { name: '组件：页面元素', page: 'demo-styles' },
    { name: '组件：表单与对话框', page: 'demo-forms' },
    { name: '组件：列表与搜索', page: 'demo-lists' },
    { name: '组件：首页', page: 'demo-home-kit' },
    { name: '组件：健康档案', page: 'demo-record-kit' },
    { name: '打开页面', page: 'demo-addresses' },
  ];
  messageFromNative = '';

  constructor() {
    this.logService.log('DemoHomePage constructor');
  }

  ngOnInit() {
    this.logService.log('DemoHomePage ngOnInit');
  }

  /**
   * Ionic's hook for a page about to be shown: it can run again for the same instance, while
   * `ngOnInit` runs once.
   */
  ionViewWillEnter() {
    this.logService.log('DemoHomePage ionViewWillEnter');
  }

  /**
   * 'demo-audio' becomes 'cross-platform-demo/demo-audio'. Any string is accepted, so a misspelt
   * entry shows up only when it is opened.
   */
  open(page: string) {
    void this.appNavCtrl.push(`cross-platform-demo/${page}`);
  }
}
