/*
 * Searches for circles, people or posts, with one paged list for each and one query shared by all
 * three. `type` picks the list in view, and only that one loads on entering or searching. The
 * query is changed in place, so a word typed for one kind is still there for the next.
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
import { GroupItemComponent } from '../../components/group-item/group-item.component';
import { SocialGroupConcernsListComponent } from '../../components/social-group-concerns-list.component';
import { SocialUserItemComponent } from '../../components/social-user-item.component';
import type { FoundUser } from '../../person';
import { SocialServer } from '../../social.server';
import type { SocialTopic } from '../../topic';
import { topicTaps } from '../../topic-taps';

/**
 * Only circles are searched by tags as well; the requests for people and posts leave `tagIds` out.
 */
interface Query {
  keyword: string;
  tagIds: Id[];
}

/** Finds circles, people and posts by one word. */
@Component({
  selector: 'social-search-page',
  imports: [
    AppSharedModule,
    CircleTagListComponent,
    GroupItemComponent,
    SocialGroupConcernsListComponent,
    SocialUserItemComponent,
  ],
  templateUrl: './social-search.page.html',
})
export class SocialSearchPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);

  /**
   * The word may come from the page that opened this one; without params the search starts with no
   * word. The lists below take this object as their first query, so it has to be set before them.
   */
  readonly query: Query = { keyword: this.appNavCtrl.getParams<'social/social-search'>()?.keyword ?? '', tagIds: [] };
  /** What is looked for. */
  type: 'circle' | 'user' | 'topic' = 'circle';

  /**
   * Sends the whole query, tags included, and adds the page last.
   */
  readonly circles = pagedList((page, query: Query) => this.server.listByKeyword({ ...query, ...page }), {
    query: this.query,
    idOf: ({ circleId }: SocialCircleRow) => circleId,
  });
  readonly users = pagedList((page, { keyword }: Query) => this.server.user_listByKeyword({ keyword, ...page }), {
    query: this.query,
    idOf: ({ userId }: FoundUser) => userId,
  });
  readonly topics = pagedList((page, { keyword }: Query) => this.server.topic_listByKeyword({ keyword, ...page }), {
    query: this.query,
    idOf: ({ socialTopicId }: SocialTopic) => socialTopicId,
  });
  readonly open = topicTaps();

  @ViewChild(IonContent) private readonly content!: IonContent;

  /**
   * Looks at `type` on each use, so a change of kind takes effect with the next call and nothing
   * has to be kept in step.
   */
  private get list() {
    return { circle: this.circles, user: this.users, topic: this.topics }[this.type];
  }

  ionViewWillEnter(): void {
    void this.list.refresh();
  }

  /** For another word, another kind of finds, or another tag. */
  search(): void {
    // Goes back to the top first, because the new finds start again from the first row. The lists
    // out of view are not searched, so a change of `type` needs this call too.
    void this.content.scrollToTop();
    void this.list.search(this.query);
  }

  /**
   * Replaces the former tag instead of adding to it: after 9, a tap on 4 leaves [4].
   */
  tagSelected(id: Id): void {
    this.query.tagIds = [id];
    this.search();
  }

  /**
   * The circle's page expects the id under another name than the row has.
   */
  openCircle({ circleId: socialCircleId }: SocialCircleRow) {
    return this.appNavCtrl.push('social/social-info', { socialCircleId });
  }
}
