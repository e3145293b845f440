import { Component, Injector, type OnInit, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { addressesOf } from './addresses';

/** Opens any address of the app with any parameters: for pages whose entrance is not built yet, and for tests. */
@Component({
  selector: 'demo-addresses-page',
  imports: [AppSharedModule],
  templateUrl: './demo-addresses.page.html',
})
export class DemoAddressesPage implements OnInit {
  private readonly router = inject(Router);
  private readonly injector = inject(Injector);
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);

  addresses: string[] = [];
  address = '';
  params = '';
  /** What the page opened last was closed with. */
  answer?: unknown;

  /** All addresses, or those of one feature, whose code alone is loaded then. */
  async ngOnInit() {
    const { feature } = this.appNavCtrl.getParams<'cross-platform-demo/demo-addresses'>() ?? {};
    const routes = this.router.config.filter(({ path }) => !feature || path?.split('/')[0] === feature);
    this.addresses = await addressesOf(routes, this.injector);
  }

  async open() {
    let params: object | undefined;
    try {
      params = this.params ? JSON.parse(this.params) : undefined;
    } catch {
      return this.toastUtils.showToast('参数不是有效的 JSON');
    }
    const { result } = await this.appNavCtrl.push(this.address, params);
    this.answer = await result;
  }
}
