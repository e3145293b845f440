import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { loaded } from '@shared/loading/loaded';
import { CategoryTileComponent } from '../../../../components/category-tile.component';
import { GoodsSearchLinkComponent } from '../../../../components/goods-search-link.component';
import { MenuSlidesComponent } from '../../../../components/menu-slides.component';
import { SERVER_ERROR } from '../../../../mall-server-utils';
import type { StoreMenuItem } from '../../../../mall.server';
import { menuTarget } from '../../../../targets';
import { GoodsRowsComponent } from '../../components/goods-rows.component';
import { GoodsSortBarComponent } from '../../components/goods-sort-bar.component';
import { GoodsServerApis } from '../../goods.server';
import type { SortKey } from '../../sort-methods';

/** A top category: its pictures, the categories below it, and the goods of them all. */
@Component({
  selector: 'category-goods-page',
  imports: [
    AppSharedModule,
    CategoryTileComponent,
    GoodsRowsComponent,
    GoodsSearchLinkComponent,
    GoodsSortBarComponent,
    MenuSlidesComponent,
  ],
  templateUrl: './category-goods.page.html',
  styleUrl: './category-goods.page.css',
})
export class CategoryGoodsPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(GoodsServerApis);

  readonly categoryId = this.appNavCtrl.getParams<'mall/goods/category-goods'>()?.categoryId || undefined;
  readonly categoryDetail = loaded(() => this.server.getCategoryDetail(this.categoryId), { failure: SERVER_ERROR });
  readonly subCategories = loaded(() => this.server.getSubCategoryList(this.categoryId), { failure: SERVER_ERROR });
  sortKey: SortKey = 'sales';
  readonly goods = pagedList(
    (page, orderBy: SortKey) => this.server.getTopCategoryGoods({ categoryId: this.categoryId, orderBy, ...page }),
    { query: this.sortKey },
  );

  /** What has come stays: whoever returns from a commodity finds the place where it stood. */
  ionViewWillEnter(): void {
    for (const part of [this.categoryDetail, this.subCategories, this.goods]) if (!part.isThere) void part.refresh();
  }

  open(entry: Partial<StoreMenuItem>): void {
    const target = menuTarget(entry);
    if (target) void this.appNavCtrl.push(...target);
  }

  navToGoodsList(categoryId: Id): void {
    void this.appNavCtrl.push('mall/goods/goods-list', { categoryId });
  }
}
