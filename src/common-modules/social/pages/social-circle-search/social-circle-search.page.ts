/*
 * Lets the user look for circles by typed words or by tapping a tag, with results in a paged list.
 * A tag tap and a plain search both end in search(), which hands the current keyword and tags to
 * the list; the list then asks the server page by page. The opening keyword can come from the page
 * that led here.
 */
import { Component, ViewChild, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import type { SocialCircleRow } from '../../circle';
import { CircleTagListComponent } from '../../components/circle-tag-list.component';
import { SocialGroupConcernsListComponent } from '../../components/social-group-concerns-list.component';
import { SocialServer } from '../../social.server';

/** Finds circles by a word and by what they are about. */
@Component({
  selector: 'social-circle-search-page',
  imports: [AppSharedModule, CircleTagListComponent, SocialGroupConcernsListComponent],
  templateUrl: './social-circle-search.page.html',
})
export class SocialCircleSearchPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);

  /**
   * Must stand before items, whose first query reads this value while the fields are being set up.
   */
  keyword = this.appNavCtrl.getParams<'social/social-circle-search'>()?.keyword ?? '';
  private tagIds: Id[] = [];
  readonly items = pagedList(
    (page, query: { keyword: string; tagIds: Id[] }) => this.server.listByKeyword({ ...query, ...page }),
    {
      query: { keyword: this.keyword, tagIds: this.tagIds },
      end: 'never',
      idOf: ({ circleId }: SocialCircleRow) => circleId,
    },
  );

  @ViewChild(IonContent) private readonly content!: IonContent;

  ionViewWillEnter(): void {
    void this.items.refresh();
  }

  search(): void {
    // The list holds its own query, so a change to these fields has no effect until it is passed
    // on here.
    const { keyword, tagIds } = this;
    void this.items.search({ keyword, tagIds });
  }

  tagSelected(id: Id): void {
    // A tag replaces the one before: after 5 and then 9, the query carries [9]. The keyword stays
    // as it is.
    this.tagIds = [id];
    void this.content.scrollToTop();
    this.search();
  }

  openCircle({ circleId: socialCircleId }: SocialCircleRow) {
    return this.appNavCtrl.push('social/social-info', { socialCircleId });
  }
}
