/*
 * Edits an address in the record that the parent hands over, so changes need no output to reach
 * it. The list of areas is requested as soon as the component is created, and the choice of an
 * area opens a popover over that list.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { PopoverUtils } from '@core/overlays/popover-utils';
import type { Area } from '@shared/areas/area';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import type { ReceivingAddress } from '../../points';
import { PointsServerApis } from '../../points.server';
import { AreasSelectComponent } from '../areas-select/areas-select.component';

/**
 * Every field is present, so the editor can split or check the texts without looking for undefined
 * first.
 */
export type ReceivingAddressForm = Required<Omit<ReceivingAddress, 'username' | 'addressId'>>;

/** The fields of an address. They change the editor's own record. */
@Component({
  selector: 'address-update-component',
  imports: [AppSharedModule],
  templateUrl: './address-update.component.html',
})
export class AddressUpdateComponent {
  private readonly server = inject(PointsServerApis);
  private readonly popoverUtils = inject(PopoverUtils);

  @Input({ required: true }) addressDetail!: ReceivingAddressForm;
  /** An address that is on file can be deleted. */
  @Input() canDelete = false;
  @Output() readonly delAddressEvent = new EventEmitter<void>();

  private readonly areas = loaded(() => this.server.getArea(), { failure: '地区加载失败，请稍后再试' });

  constructor() {
    void this.areas.refresh();
  }

  async chooseArea(): Promise<void> {
    // The load begun in the constructor may have failed or still be under way. If there is no list
    // after this either, no popover opens.
    if (!this.areas.value) await this.areas.renew();
    const citiesData = this.areas.value;
    if (!citiesData) return;
    const componentProps = { citiesData, areaName: this.addressDetail.areaName };
    const options = { cssClass: 'bottomCss', componentProps };
    const chosen = await this.popoverUtils.openPopover<Area[]>(AreasSelectComponent, options);
    // Closing the popover without a choice keeps the former area.
    if (!chosen) return;
    // The popover splits this text at '-' to find the earlier choice again, so the separator must
    // be the same in both.
    this.addressDetail.areaName = chosen.map(({ name }) => name).join('-');
    // `join()` puts commas between the ids, as in "3,31,310", and the editor's `save` splits them
    // there.
    this.addressDetail.areaIds = chosen.map(({ id }) => id).join();
  }
}
