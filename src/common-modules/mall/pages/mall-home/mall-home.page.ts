/*
 * Shows the layout of the mall's start page, whose tabs each bring a layout of their own.
 * `ngOnInit` loads the first without an id; `openTab` fetches another and puts it into the same
 * `home`, so the template has one source for both. The tab with the memberships also loads the
 * offers, which come from a separate request. The remaining methods lead to other pages.
 */
import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { CategoryTileComponent } from '../../components/category-tile.component';
import { GoodsSearchLinkComponent } from '../../components/goods-search-link.component';
import { MallFooterTabsComponent } from '../../components/mall-footer-tabs.component';
import { MemberOffersComponent } from '../../components/member-offers.component';
import { MenuSlidesComponent } from '../../components/menu-slides.component';
import { RecommendGoodsComponent } from '../../components/recommend-goods.component';
import { SERVER_ERROR } from '../../mall-server-utils';
import { MallServerApis, type StoreMenuItem } from '../../mall.server';
import { menuTarget } from '../../targets';

/** The tab that shows the memberships. */
const MEMBER_TAB = 9;

@Component({
  selector: 'mall-home-page',
  imports: [
    AppSharedModule,
    CategoryTileComponent,
    GoodsSearchLinkComponent,
    MallFooterTabsComponent,
    MemberOffersComponent,
    MenuSlidesComponent,
    RecommendGoodsComponent,
  ],
  templateUrl: './mall-home.page.html',
  styleUrl: './mall-home.page.css',
})
export class MallHomePage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(MallServerApis);
  private readonly underLoading = underLoading();

  readonly home = loaded(() => this.server.getHomeMenu());
  /**
   * Not loaded with the page, but each time the tab of the memberships is opened.
   */
  readonly memberOffers = loaded(() => this.server.getMallVipCategorys(MEMBER_TAB));
  /** Of the tab whose layout is shown; missing for the one that the mall begins with. */
  menuId?: Id;

  get showsMemberships(): boolean {
    // The id may be a number or a text, so 9 and "9" both match. While it is missing, Number gives
    // NaN, which equals nothing.
    return Number(this.menuId) === MEMBER_TAB;
  }

  /** Once: whoever comes back from a commodity finds the place where it stood. */
  ngOnInit(): void {
    void this.home.refresh();
  }

  isActive(tab: StoreMenuItem, index: number): boolean {
    // Before a tab has been opened there is no id to compare, so the first one counts as active.
    return this.menuId === undefined ? index === 0 : tab.id === this.menuId;
  }

  async openTab({ id }: StoreMenuItem): Promise<void> {
    // A failed request shows this text, and the tab that was open stays.
    const options = { onlyReads: true, failure: SERVER_ERROR };
    const menus = await this.underLoading(() => this.server.getHomeMenu(id), options);
    // Without a layout neither field below is touched, so the marked tab and the content still
    // belong together.
    if (!menus) return;
    // Layout and id change together after the reply. Setting the id before the request would mark
    // the new tab above the old content.
    this.home.value = menus;
    this.menuId = id;
    // Has to follow the new menuId, from which `showsMemberships` is worked out.
    if (this.showsMemberships) void this.memberOffers.refresh();
  }

  open(entry: Partial<StoreMenuItem>): void {
    // Not every entry leads somewhere; one without a target does nothing. Otherwise the target
    // holds the arguments of `push`, address first.
    const target = menuTarget(entry, entry.id);
    if (target) void this.appNavCtrl.push(...target);
  }

  openCategory({ categoryId }: StoreMenuItem): void {
    void this.appNavCtrl.push('mall/goods/category-goods', { categoryId });
  }

  openMembership(commodityId: Id): void {
    void this.appNavCtrl.push('mall/vip-member/mall-vip-detail', { commodityId });
  }
}
