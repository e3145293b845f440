/*
 * Shows the goods of one category as a paged list in a chosen order. The category is read from the
 * page's parameters once, when the page is created, and goes out with every request of the list,
 * next to the order and the page. Loading starts when Ionic announces that the page is about to be
 * entered.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { GoodsSearchLinkComponent } from '../../../../components/goods-search-link.component';
import { GoodsRowsComponent } from '../../components/goods-rows.component';
import { GoodsSortBarComponent } from '../../components/goods-sort-bar.component';
import { GoodsServerApis } from '../../goods.server';
import type { SortKey } from '../../sort-methods';

/** The goods of a category that has none below it. */
@Component({
  selector: 'goods-list-page',
  imports: [AppSharedModule, GoodsRowsComponent, GoodsSearchLinkComponent, GoodsSortBarComponent],
  templateUrl: './goods-list.page.html',
})
export class GoodsListPage implements ViewWillEnter {
  private readonly server = inject(GoodsServerApis);

  /**
   * An empty id becomes undefined, so the request names no category instead of a blank one.
   */
  readonly categoryId = inject(AppNavController).getParams<'mall/goods/goods-list'>()?.categoryId || undefined;
  sortKey: SortKey = 'sales';
  /**
   * Has to stay below `sortKey`: fields are set up in order, and the first query reads it.
   */
  readonly goods = pagedList(
    (page, orderBy: SortKey) => this.server.getSubCategoryGoods({ categoryId: this.categoryId, orderBy, ...page }),
    { query: this.sortKey },
  );

  /** What has come stays: whoever returns from a commodity finds the place where it stood. */
  ionViewWillEnter(): void {
    if (!this.goods.isThere) void this.goods.refresh();
  }
}
