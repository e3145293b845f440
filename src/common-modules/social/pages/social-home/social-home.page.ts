/*
 * Shows new topics and the user's circles under two tabs, and fills in popular ones where a list
 * is empty. Entering the page loads both lists; each looks at its own first page as it passes and,
 * if that is empty, starts the popular loads. A published circle update reloads the user's circles
 * without a new visit.
 */
import { Component, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import { circleTopics } from '@common-modules/help-center/circle-topics';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type PageRequest, pagedList } from '@shared/lists/paged-list';
import { type MonoTypeOperatorFunction, tap } from 'rxjs';
import type { SocialCircleRow } from '../../circle';
import { GroupItemComponent } from '../../components/group-item/group-item.component';
import { PopularSocialComponent } from '../../components/popular-social.component';
import { SocialFooterTabsComponent } from '../../components/social-footer-tabs.component';
import { SocialGroupConcernsListComponent } from '../../components/social-group-concerns-list.component';
import { popularCircles } from '../../popular-circles';
import { SocialServer } from '../../social.server';
import { SocialUser } from '../../social-user';
import type { SocialTopic } from '../../topic';
import { topicTaps } from '../../topic-taps';

enum Tab {
  Topics = 1,
  Circles = 2,
}

/** What is new in the circles that the user follows, and those circles. Who follows none sees what others like. */
@Component({
  selector: 'social-home-page',
  imports: [
    AppSharedModule,
    GroupItemComponent,
    PopularSocialComponent,
    SocialFooterTabsComponent,
    SocialGroupConcernsListComponent,
  ],
  templateUrl: './social-home.page.html',
  styleUrl: './social-home.page.css',
})
export class SocialHomePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);
  private readonly socialUser = inject(SocialUser);
  private readonly untilClosed = untilClosed();

  readonly Tab = Tab;
  readonly tipsData = circleTopics;
  tabsType = Tab.Topics;
  keyword = '';

  /**
   * An empty first page brings in both popular topics and popular circles.
   */
  readonly items = pagedList(
    (page) => this.server.socialTopicList(page).pipe(this.orElse(page, () => this.showPopular())),
    { idOf: ({ socialTopicId }: SocialTopic) => socialTopicId },
  );
  /**
   * Here only the popular circles stand in, as this list is about circles. The field popular is
   * set further down, which works because it is read when a page arrives.
   */
  readonly myCircleItems = pagedList(
    (page) => this.server.myCircle(page).pipe(this.orElse(page, () => this.popular.circles.refresh())),
    { idOf: ({ circleId }: SocialCircleRow) => circleId },
  );
  readonly popularItems = pagedList((page) => this.server.popularList(page), { end: 'first page' });
  /**
   * The callback restarts the user's own lists, and through them the popular ones if those lists
   * are still empty.
   */
  readonly popular = popularCircles(() => this.refresh(), 'middle');
  readonly open = topicTaps();

  /**
   * Covers changes made while this page stays open, when no new entry would trigger a load.
   */
  constructor() {
    whenPublished('circle:update', () => this.myCircleItems.refresh());
  }

  ionViewWillEnter(): void {
    // Runs beside the lists and doesn't delay them. An empty result is skipped, so whatever
    // socialUser held before stays.
    void this.untilClosed(this.server.getUserRoleType()).then((user) => user && this.socialUser.keep(user));
    this.refresh();
  }

  openCircle({ circleId: socialCircleId }: SocialCircleRow) {
    return this.appNavCtrl.push('social/social-info', { socialCircleId });
  }

  openTips() {
    return this.appNavCtrl.push('help-center/help-list', { item: this.tipsData, platformBuildTarget: 1 });
  }

  /**
   * Popular lists are not loaded here, since whether they are needed is known only from the
   * replies.
   */
  private refresh(): void {
    void this.items.refresh();
    void this.myCircleItems.refresh();
  }

  private showPopular(): void {
    void this.popularItems.refresh();
    void this.popular.circles.refresh();
  }

  /** What others like stands in for a list that has nothing. */
  private orElse<T>({ pageNum }: PageRequest, show: () => unknown): MonoTypeOperatorFunction<T[]> {
    // Zero rows on page 1 mean an empty list, while zero rows on page 2 just mean its end. A
    // failed request emits no value, so tap isn't reached and nothing stands in. The rows pass
    // through unchanged.
    return tap(({ length }) => pageNum === 1 && !length && show());
  }
}
