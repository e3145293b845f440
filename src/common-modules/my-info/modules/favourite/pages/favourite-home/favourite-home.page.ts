/*
 * Shows the collected articles as a paged list and opens the one that is tapped. The rows come
 * from CollectionServer through pagedList, and the same list object feeds both the card and the
 * more-rows element below it.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import {
  type InformationItem,
  InformationListComponent,
} from '@shared/components/information-list/information-list.component';
import { pagedList } from '@shared/lists/paged-list';
import { CollectionServer } from '../../collection.server';

/** The articles that the user keeps. */
@Component({
  selector: 'favourite-home-page',
  imports: [AppSharedModule, InformationListComponent],
  template: `
    <ion-header heading="我的收藏" />
    <ion-content>
      @if (favourites.rows.length) {
        <section class="card">
          <information-list-component [informationList]="favourites.rows" (selected)="favouriteSelect($event)" />
        </section>
      }
      <more-rows [list]="favourites" empty="暂无数据" />
    </ion-content>
  `,
  styles: '.card { padding-block: 4px; }',
})
export class FavouriteHomePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(CollectionServer);

  /**
   * The paging fields arrive as one object, while the server method takes them as separate
   * arguments, number before size.
   */
  readonly favourites = pagedList(({ pageNum, pageSize }) => this.serverApis.collectionList(pageNum, pageSize));

  ionViewWillEnter(): void {
    // Runs on each entry, so an article dropped from the collection on its detail page is gone
    // after the return.
    void this.favourites.refresh();
  }

  favouriteSelect(item: InformationItem) {
    // Hands over the whole row, not just an id.
    return this.appNavCtrl.startModule('information/information-detail', { item });
  }
}
