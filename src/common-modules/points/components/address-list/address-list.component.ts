/*
 * Draws one address as the label of a list row, with a badge if it is the default, and `username`
 * where `name` is empty.
 */
import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ReceivingAddress } from '../../points';

/** An address in a row. */
@Component({
  selector: 'address-list-component',
  imports: [AppSharedModule],
  template: `
    <ion-label>
      <h3>
        @if (addressDetail.isDefault) {
          <span class="badge">默认地址</span>
        }
        {{ addressDetail.name || addressDetail.username }} {{ addressDetail.phone }}
      </h3>
      <p>{{ addressDetail.address }}</p>
    </ion-label>
  `,
  styles: `
    /* The row itself gives room only to what stands right in it. */
    :host {
      flex: 1;
      margin: 10px 8px 10px 0;
    }
  `,
})
export class AddressListComponent {
  /**
   * Being required, it is there before the template first reads it, so the fields are read without
   * a null check.
   */
  @Input({ required: true }) addressDetail!: ReceivingAddress;
}
