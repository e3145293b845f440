import { Component, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { orderInDoubt } from '@core/overlays/order-in-doubt';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { QuantityFieldComponent } from '@shared/forms/quantity-field.component';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map, of, switchMap } from 'rxjs';
import type { ReceivingAddress } from '../../points';
import { PointsServerApis } from '../../points.server';

/** Changes points for a gift, which is sent to one of the user's addresses. */
@Component({
  selector: 'order-form-page',
  imports: [AppSharedModule, QuantityFieldComponent],
  templateUrl: './order-form.page.html',
  styleUrl: './order-form.page.css',
})
export class OrderFormPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly pointsServer = inject(PointsServerApis);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  readonly order = orderInDoubt('gift');
  private readonly underLoading = underLoading(this.order);

  private readonly id = this.appNavCtrl.getParams<'points/order-form'>()!.id;
  readonly pointsDetail = loaded(() => this.pointsServer.giftDetail(this.id));
  readonly addressInfo = loaded(() => this.loadAddress());
  /** The address that the user has picked; without one, the server says which is used. */
  private chosenId?: Id;
  /** The user has been told that there is no address. */
  private isToldOfNone = false;
  /** Pieces. */
  number = 1;

  constructor() {
    whenPublished('address:operating', ({ deleted }) => {
      if (!deleted || String(deleted) === String(this.chosenId)) this.chosenId = undefined;
    });
  }

  /** The address book and other phones change addresses: none that is gone may stay here. */
  ionViewWillEnter(): void {
    void this.pointsDetail.refresh();
    void this.showAddress();
  }

  get stock(): number {
    return Number(this.pointsDetail.value?.stock) || 0;
  }

  get total(): number {
    return Number(this.pointsDetail.value?.giftPoints ?? 0) * this.number;
  }

  /** The total follows while the user types. An emptied field waits: a 1 would stand before what is typed next. */
  type({ target }: Event): void {
    const typed = Math.floor(Number((target as HTMLInputElement).value));
    if (typed) this.number = Math.max(1, Math.min(typed, this.stock));
  }

  async chooseAddress(): Promise<void> {
    const { result } = await this.appNavCtrl.push('points/address-list');
    const chosenId = await result;
    if (!chosenId) return;
    this.chosenId = chosenId;
    await this.showAddress();
  }

  addAddress() {
    return this.appNavCtrl.push('points/address-replace');
  }

  /** Says what has become of an order without an answer. */
  showExchanges() {
    return this.appNavCtrl.push('points/exchange-list');
  }

  async exchange(): Promise<void> {
    if (this.addressInfo.failed) return this.showAddress();
    const addressId = this.addressInfo.value?.addressId;
    if (!addressId) return this.toastUtils.showToast('您还没有维护收货地址，请先维护地址！');
    const question = { header: '提示', message: '您确认兑换吗？', okText: '确认' };
    if (!(await this.alertUtils.confirm(question))) return;
    const order = { addressId, giftId: this.id, giftNum: this.number };
    if (await this.underLoading(() => this.pointsServer.confirmGiftOrder(order)))
      await this.appNavCtrl.push('points/exchange-success');
    else void this.pointsDetail.refresh();
  }

  private async showAddress(): Promise<void> {
    if (!(await this.addressInfo.renew())) return;
    const isNews = this.addressInfo.isEmpty && !this.isToldOfNone;
    this.isToldOfNone = this.addressInfo.isEmpty;
    if (!isNews) return;
    const question = { header: '提示', message: '您还没有维护收货地址，请点击这里维护！', okText: '确认' };
    if (await this.alertUtils.confirm(question)) await this.addAddress();
  }

  private loadAddress(): Observable<ReceivingAddress | null> {
    if (!this.chosenId) return this.pointsServer.usedAddress();
    return this.pointsServer.getReceiptAddressDetail(this.chosenId).pipe(
      map((found) => found && { ...found, address: `${found.areaName ?? ''}${found.address ?? ''}` }),
      // It was deleted since.
      switchMap((found) => (found ? of(found) : this.pointsServer.usedAddress())),
    );
  }
}
