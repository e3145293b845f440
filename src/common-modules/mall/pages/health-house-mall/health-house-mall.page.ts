/*
 * Shows the examination packages that the health house sells, in an order that the user can
 * choose, and leads to memberships, vouchers and package details. The order is the query of the
 * list: a new choice searches with it, and a plain return refreshes the list. `refreshPage` links
 * two visits: `switchTo` sets it on leaving for another tab, and the next entry reads and clears
 * it.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import {
  type FilterOption,
  FiltersSortBarComponent,
} from '@shared/components/filters-sort-bar/filters-sort-bar.component';
import { FooterTabsComponent } from '@shared/components/footer-tabs/footer-tabs.component';
import { healthHouseTabs } from '@shared/home/health-house-tabs';
import { pagedList } from '@shared/lists/paged-list';
import { SlidesComponent } from '@shared/slides/slides.component';
import { slideOption } from '../../components/menu-slides.component';
import {
  MedicalExamPackageServerApis,
  type PackageSort,
} from '../../modules/medical-exam-package/medical-exam-package.server';

/** What the health house sells. Its own pages show this one as one of their tabs. */
@Component({
  selector: 'health-house-mall-page',
  imports: [AppSharedModule, FiltersSortBarComponent, FooterTabsComponent, SlidesComponent],
  templateUrl: './health-house-mall.page.html',
  styleUrl: './health-house-mall.page.css',
})
export class HealthHouseMallPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(MedicalExamPackageServerApis);
  readonly slideOption = slideOption;
  readonly tabs = Object.values(healthHouseTabs);
  /**
   * Its address tells this page's own tab from the others in `switchTo`.
   */
  readonly own = healthHouseTabs['vip-mall'];

  /**
   * False unless the opener asks for the tabs, also when there are no params at all.
   */
  readonly showTabs = this.appNavCtrl.getParams<'mall/health-house-mall'>()?.showTabs === true;
  /** While the choice of an order is open above the list. */
  lockScroll = false;
  /** Whoever comes back from another tab finds the list in its own order. */
  refreshPage = false;
  /**
   * The sort is spread after the page, so it would win if both had a field of the same name.
   */
  readonly commodityList = pagedList(
    (page, sort: PackageSort) => this.server.findCommodityPackage({ ...page, ...sort }),
    { query: {} },
  );

  ionViewWillEnter(): void {
    // Searching with an empty query drops the chosen order, whereas coming back from a package
    // goes through `refresh`.
    if (this.refreshPage) void this.commodityList.search({});
    else void this.commodityList.refresh();
    // Cleared only after it was read; left standing, it would reset the order on each later return
    // too.
    this.refreshPage = false;
  }

  /** The server wants the field under the name of the direction. */
  updateCommodityList({ name, orderBy }: FilterOption): void {
    // With name "price" and orderBy "asc" the query is { asc: "price" }. Without a direction it is
    // empty, and the server's own order applies.
    void this.commodityList.search(orderBy ? { [orderBy]: name } : {});
  }

  navToVipMall(): void {
    void this.appNavCtrl.push('mall/vip-member/health-house-vip');
  }

  navToExperienceVoucher(): void {
    void this.appNavCtrl.push('mall/experience-voucher/experience-voucher-detail');
  }

  navToMedicalExamPackageDetailById(id: Id): void {
    const params = { id, specialParams: { hiddenCustom: true } };
    void this.appNavCtrl.push('mall/medical-exam-package/package-detail', params);
  }

  switchTo(address: string): void {
    // A tap on the tab that is already open leaves the flag false, so the order survives it. It is
    // set before the switch, while this page is still the one in view.
    this.refreshPage = address !== this.own.address;
    this.appNavCtrl.switchTo(address);
  }
}
