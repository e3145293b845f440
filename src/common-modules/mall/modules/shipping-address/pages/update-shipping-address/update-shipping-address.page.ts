/*
 * Holds the form for one address and decides by `addressId` whether it creates or updates. An
 * existing address is loaded into the form, while the readable area name is kept beside it in
 * `areaLabel`, since the form holds only the area's id. Loading and the area dialog are the two
 * places that set the label. Saving goes through the stored form, deleting through a confirmation
 * that closes the page.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { confirmDelete } from '@shared/dialogs/confirm-delete';
import { FormChecks } from '@shared/forms/form-checks';
import { storedForm } from '@shared/forms/stored-form';
import { tap } from 'rxjs';
import { SERVER_ERROR } from '../../../../mall-server-utils';
import {
  type ChosenArea,
  ShippingAddressAreaComponent,
} from '../../components/shipping-address-area/shipping-address-area.component';
import {
  type ShippingAddressForm,
  type ShippingAddress,
  ShippingAddressServerApis,
} from '../../shipping-address.server';

const emptyForm: ShippingAddressForm = { name: '', phone: '', longValueAreaId: '', address: '', isDefault: 2 };

/** Adds an address, or changes the one it is opened with. */
@Component({
  selector: 'update-shipping-address-page',
  imports: [AppSharedModule],
  templateUrl: './update-shipping-address.page.html',
})
export class UpdateShippingAddressPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(ShippingAddressServerApis);
  private readonly modalUtils = inject(ModalUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly confirmDelete = confirmDelete();

  /**
   * Undefined for a new address; loading and submitting both branch on it.
   */
  readonly addressId = this.appNavCtrl.getParams<'mall/shipping-address/update-shipping-address'>()?.detail?.id;
  /** Each name after a blank, as the picker gives it. */
  areaLabel = '';
  readonly address = storedForm(
    emptyForm,
    () => {
      if (!this.addressId) return undefined;
      // The label has to be taken from the answer as it passes.
      const showArea = (detail: ShippingAddress | null) => (this.areaLabel = areaLabel(detail?.areaName));
      return this.server.getShippingAddressDetail(this.addressId).pipe(tap(showArea));
    },
    { unasked: ({ name }) => name },
  );

  /**
   * The present area goes along so that the dialog opens at its level. Closed without a choice, it
   * leaves the form as it was; otherwise id and label are replaced together, or the user would
   * read one area and save another.
   */
  async openAreaModal(): Promise<void> {
    const areaId = this.address.form.longValueAreaId;
    const choice = await this.modalUtils.openDialog<ChosenArea>(ShippingAddressAreaComponent, { areaId });
    if (!choice) return;
    this.address.form.longValueAreaId = choice.value.id;
    this.areaLabel = choice.label;
  }

  async submitAddress(): Promise<void> {
    const { name, phone, longValueAreaId, address } = this.address.form;
    // The area id may be a number, hence the conversion before trimming. A field of blanks counts
    // as empty, so a name of two spaces stops the submission before any request.
    const isComplete = [name, phone, longValueAreaId, address].every((value) => String(value).trim());
    if (!this.formChecks.pass([[isComplete, '请填写完整收货信息']])) return;
    // The form itself has no id, so an update adds it to what is sent.
    const { addressId: id } = this;
    if (id) {
      const texts = { success: '修改成功', failure: SERVER_ERROR };
      await this.address.submit((form) => this.server.updateShippingAddress({ ...form, id }), texts);
    } else {
      const texts = { success: '创建成功', failure: SERVER_ERROR };
      await this.address.save((form) => this.server.addShippingAddress(form), texts);
    }
  }

  async deleteAddress(): Promise<void> {
    const texts = {
      header: '',
      question: '删除后，下单需重新设置地址，是否确认删除',
      okText: '删除',
      success: '删除成功',
      failure: SERVER_ERROR,
    };
    // The assertion holds only for an address that was opened for changing; a new one has no id to
    // delete.
    const isGone = await this.confirmDelete(() => this.server.detelteShippingAddress(this.addressId!), texts);
    if (isGone) this.appNavCtrl.pop();
  }
}

/**
 * Puts a blank at the beginning and in place of each hyphen: "江东省-江州市" becomes " 江东省 江州市", the
 * same shape as the label from the dialog. A missing or empty name stays empty instead of turning
 * into a lone blank.
 */
const areaLabel = (areaName = '') => areaName && areaName.replace(/^|-/g, ' ');
