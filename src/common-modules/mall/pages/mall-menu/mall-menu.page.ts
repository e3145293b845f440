/*
 * Shows the categories of the mall in two levels and opens the goods of the one that is picked.
 * They are loaded once, when the page is created, and the first becomes the chosen one.
 */
import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { TwoLevelListComponent } from '@shared/lists/two-level-list.component';
import { loaded } from '@shared/loading/loaded';
import { map, tap } from 'rxjs';
import { CategoryTileComponent } from '../../components/category-tile.component';
import { MallFooterTabsComponent } from '../../components/mall-footer-tabs.component';
import { type CategoryMenuItem, MallServerApis } from '../../mall.server';

@Component({
  selector: 'mall-menu-page',
  imports: [AppSharedModule, CategoryTileComponent, MallFooterTabsComponent, TwoLevelListComponent],
  templateUrl: './mall-menu.page.html',
  styleUrl: './mall-menu.page.css',
})
export class MallMenuPage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(MallServerApis);

  /**
   * An empty list becomes null, so that it counts as nothing loaded rather than as a list without
   * rows. `tap` comes after that and therefore needs `?.`: null leaves nothing chosen. Each
   * further load moves the choice back to the first category.
   */
  readonly categories = loaded(() =>
    this.server.getCategoryList().pipe(
      map((list) => (list.length ? list : null)),
      tap((list) => (this.chosen = list?.[0])),
    ),
  );
  chosen?: CategoryMenuItem;

  ngOnInit(): void {
    void this.categories.refresh();
  }

  navToGoodsList(categoryId: Id): void {
    void this.appNavCtrl.push('mall/goods/goods-list', { categoryId });
  }
}
