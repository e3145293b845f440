/*
 * Loads or starts an address, checks it and sends it, and tells other pages through
 * 'address:operating' when their choice of address may no longer hold. Whether an `id` was passed
 * decides the title, the loading and what saving means. A new address is announced with an empty
 * event, a deletion with the id, and a mere change not at all.
 */
import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { unlessRefused } from '@core/http/unless-refused';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { storedForm } from '@shared/forms/stored-form';
import { tap } from 'rxjs';
import {
  type ReceivingAddressForm,
  AddressUpdateComponent,
} from '../../components/address-update/address-update.component';
import { PointsServerApis } from '../../points.server';

const emptyAddress: ReceivingAddressForm = {
  name: '',
  phone: '',
  address: '',
  areaName: '',
  areaIds: '',
  isDefault: false,
};

/** Adds an address that gifts can be sent to, or changes the one whose `id` it is opened with. */
@Component({
  selector: 'address-replace',
  imports: [AppSharedModule, AddressUpdateComponent],
  templateUrl: './address-replace.page.html',
})
export class AddressReplacePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly pointsServer = inject(PointsServerApis);
  private readonly events = inject(AppEvents);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  /**
   * Read once, when the page is created. Undefined stands for a new address throughout the class.
   */
  readonly id = this.appNavCtrl.getParams<'points/address-replace'>()?.id;
  readonly title = this.id ? '编辑收货地址' : '新建收货地址';
  /**
   * For a new address the loader returns undefined, so there is nothing to fetch and the form
   * starts from `emptyAddress`.
   */
  readonly addressDetail = storedForm(
    emptyAddress,
    () => (this.id ? this.pointsServer.getReceiptAddressDetail(this.id) : undefined),
    { unasked: ({ name, areaIds, areaName }) => [name, areaIds, areaName] },
  );

  async save(): Promise<void> {
    const { name, phone, address, areaIds, isDefault } = this.addressDetail.form;
    // "3,31,310" gives province 3, city 31 and district 310. An empty text splits into one empty
    // part, and the defaults fill the other two.
    const [provinceId = '', cityId = '', addressAreaId = ''] = areaIds.split(',');
    // The district is the last of the three ids, so checking it alone covers the province and the
    // city as well.
    const isFilledIn = this.formChecks.pass([
      [name, '请填写收货人姓名'],
      [phone, '请填写收货人手机号码'],
      [addressAreaId, '请选择所在地区'],
      [address, '请填写详细地址'],
    ]);
    if (!isFilledIn) return;
    const area = { provinceId, cityId, addressAreaId };
    // The server takes the default mark as a number, 1 for yes and 2 for no. The `id` is undefined
    // for a new address.
    const request = { id: this.id, name, phone, address, ...area, currentUse: isDefault ? 1 : 2 } as const;
    // `tap` runs only when a reply gets through, so a failed save announces nothing. The order
    // form takes the event as a reason to give up its earlier choice, which a changed address does
    // not call for.
    const send = () =>
      this.pointsServer.saveOrUpdate(request).pipe(tap(() => !this.id && this.events.publish('address:operating', {})));
    await this.addressDetail.save(send, { success: '保存成功' });
  }

  async delete(): Promise<void> {
    // Publishes after a success and also where no answer came, since the address may be gone by
    // then. Only a refusal keeps it quiet. Needs an `id`, so it is for stored addresses only.
    const deletion = () =>
      this.pointsServer
        .deleteReceiptAddress(this.id!)
        .pipe(unlessRefused(() => this.events.publish('address:operating', { deleted: this.id })));
    // The page closes only after a deletion that gave a result; otherwise it stays open and the
    // user can try again.
    if (await this.underLoading(deletion, { success: '删除成功', onlySets: true })) this.appNavCtrl.pop();
  }
}
