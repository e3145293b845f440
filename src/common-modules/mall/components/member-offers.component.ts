import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppSharedModule } from '@shared/app-shared.module';
import type { MallVipHomeInfo } from '../mall.server';
import { CommodityPriceComponent } from './commodity-price.component';
import { MemberPrivilegesComponent } from './member-privileges.component';

/** What the mall's home shows under the tab of the memberships. */
@Component({
  selector: 'member-offers',
  imports: [AppSharedModule, CommodityPriceComponent, MemberPrivilegesComponent],
  templateUrl: './member-offers.component.html',
  styleUrl: './member-offers.component.css',
})
export class MemberOffersComponent {
  @Input({ required: true }) info!: MallVipHomeInfo;
  @Output() readonly choose = new EventEmitter<Id>();
}
