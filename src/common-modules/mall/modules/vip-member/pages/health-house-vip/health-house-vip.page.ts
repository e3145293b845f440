/*
 * Lists the memberships on sale and opens the chosen one. The rows are fetched on each entry and
 * feed `member-offers`, whose `choose` event brings back the id that `open` passes on to the
 * detail page.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { StoreCommodityCatalogueType } from '../../../../commodity-kinds';
import { MemberOffersComponent } from '../../../../components/member-offers.component';
import { VipMemberServerApis } from '../../vip-member.server';

/** The memberships of the health house. */
@Component({
  selector: 'health-house-vip-page',
  imports: [AppSharedModule, MemberOffersComponent],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start"><app-back-button /></ion-buttons>
      </ion-toolbar>
    </ion-header>

    <ion-content>
      <member-offers
        [texts]="['还可享受澜汀院院内服务']"
        heading="会员权益"
        [memberships]="vipSaleList.rows"
        (choose)="open($event)"
      />
      <more-rows [list]="vipSaleList" empty="暂无会员服务" />
    </ion-content>
  `,
})
export class HealthHouseVipPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly vipMemberServerApis = inject(VipMemberServerApis);

  /**
   * The request carries no page number, so a second one would bring the same rows again; hence the
   * list ends with its first page.
   */
  readonly vipSaleList = pagedList(
    () => this.vipMemberServerApis.getVipMemberSale(StoreCommodityCatalogueType.VipMember),
    { end: 'first page' },
  );

  ionViewWillEnter(): void {
    void this.vipSaleList.refresh();
  }

  open(storeDetailId: Id): void {
    // This vipRoot makes the detail page load the user's record. Without it a member would be
    // asked for an invitation code instead of being told of the renewal.
    const params = { storeDetailId, vipRoot: 'health-house' };
    void this.appNavCtrl.push('mall/vip-member/health-house-vip-detail', params);
  }
}
