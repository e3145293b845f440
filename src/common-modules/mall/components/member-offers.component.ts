import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppSharedModule } from '@shared/app-shared.module';
import type { StoreCommodity } from '../mall.server';
import { priceOf } from '../price-of';
import { CommodityPriceComponent } from './commodity-price.component';
import { MemberPrivilegesComponent } from './member-privileges.component';
import { MemberTitleComponent } from './member-title.component';

/** The memberships that there are, and what all of them bring. */
@Component({
  selector: 'member-offers',
  imports: [AppSharedModule, CommodityPriceComponent, MemberPrivilegesComponent, MemberTitleComponent],
  templateUrl: './member-offers.component.html',
  styleUrl: './member-offers.component.css',
})
export class MemberOffersComponent {
  readonly priceOf = priceOf;

  /** A few words that sell them. */
  @Input() texts?: readonly string[] | null;
  /** Over what all of them bring. */
  @Input({ required: true }) heading!: string;
  @Input() memberships?: readonly StoreCommodity[] | null;
  @Output() readonly choose = new EventEmitter<Id>();
}
