import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type PageRequest, pagedList } from '@shared/lists/paged-list';
import { loaded } from '@shared/loading/loaded';
import { type Observable, of } from 'rxjs';
import { MenuSlidesComponent } from '../../../../components/menu-slides.component';
import { SERVER_ERROR } from '../../../../mall-server-utils';
import type { StoreCommodity, StoreMenuItem } from '../../../../mall.server';
import { menuTarget } from '../../../../targets';
import { GoodsRowsComponent } from '../../components/goods-rows.component';
import { GoodsServerApis } from '../../goods.server';

export interface PromotionParams {
  menuId?: Id;
  categoryId?: Id;
  recommendType?: Id;
}

/** What a picture or a module of the mall leads to: goods of one category, or of a choice that the mall has made. */
@Component({
  selector: 'promotion-goods-page',
  imports: [AppSharedModule, GoodsRowsComponent, MenuSlidesComponent],
  templateUrl: './promotion-goods.page.html',
})
export class PromotionGoodsPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(GoodsServerApis);
  private readonly params = this.appNavCtrl.getParams<'mall/goods/promotion-goods'>() ?? {};

  /** The menu that the goods are listed below. */
  readonly menuId = this.params.menuId || undefined;
  readonly menuPictures = loaded(() => this.server.getMenuPictures(this.menuId), { failure: SERVER_ERROR });
  readonly goods = pagedList((page) => this.getGoods(page));

  /** What has come stays: whoever returns from a commodity finds the place where it stood. */
  ionViewWillEnter(): void {
    for (const part of [this.menuPictures, this.goods]) if (!part.isThere) void part.refresh();
  }

  /** Another page like this one may open above it. */
  open(entry: Partial<StoreMenuItem>): void {
    const target = menuTarget(entry, this.menuId);
    if (target) void this.appNavCtrl.push(...target);
  }

  private getGoods(page: PageRequest): Observable<StoreCommodity[]> {
    const { menuId } = this;
    const { categoryId, recommendType } = this.params;
    if (categoryId) return this.server.getSubCategoryGoods({ menuId, categoryId, ...page });
    return recommendType ? this.server.getRecommendGoods({ menuId, recommendType, ...page }) : of([]);
  }
}
