/*
 * Looks for goods by keyword, in all categories or in the one named by the page's parameters.
 * Entering the page loads only the popular keywords; the list is asked for goods once
 * `searchByKeyword` gets a keyword. The keyword and the order travel as the list's query, while
 * the category is added to each request and stays the same for the life of the page.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { GoodsRowsComponent } from '../../components/goods-rows.component';
import { GoodsSortBarComponent } from '../../components/goods-sort-bar.component';
import { GoodsServerApis } from '../../goods.server';
import type { SortKey } from '../../sort-methods';

/** Searches all goods, or those of one category. */
@Component({
  selector: 'search-goods-page',
  imports: [AppSharedModule, GoodsRowsComponent, GoodsSortBarComponent],
  templateUrl: './search-goods.page.html',
})
export class SearchGoodsPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(GoodsServerApis);
  private readonly untilClosed = untilClosed();

  private readonly categoryId = this.appNavCtrl.getParams<'mall/goods/search-goods'>()?.categoryId || undefined;
  keyword = '';
  sortKey: SortKey = 'sales';
  /** What others search for. */
  popularKeywords: { value: string }[] = [];
  /**
   * The query given here only sets the starting order, since its keyword is empty.
   */
  readonly goods = pagedList(
    (page, query: { keyword: string; orderBy: SortKey }) =>
      this.server.searchCommodity({ ...query, categoryId: this.categoryId, ...page }),
    { query: { keyword: '', orderBy: this.sortKey }, end: 'first page' },
  );

  async ionViewWillEnter(): Promise<void> {
    // Asked again at each entry; an answer of null or undefined leaves the earlier keywords in
    // place.
    this.popularKeywords = (await this.untilClosed(this.server.getPopularSearchs())) ?? this.popularKeywords;
  }

  /** Without a keyword there is nothing to look for, and nothing found before may stay for the next one. */
  searchByKeyword(keyword: string): void {
    this.keyword = keyword;
    // The order chosen so far goes along: "tea" under `price` asks for { keyword: 'tea', orderBy:
    // 'price' }.
    if (keyword) void this.goods.search({ keyword, orderBy: this.sortKey });
    else this.goods.forget();
  }
}
