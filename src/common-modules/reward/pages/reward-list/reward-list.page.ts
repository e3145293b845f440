/*
 * Loads one short list for an article when the page is created, and leaves showing it to the
 * template.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { RewardServer } from '@shared/rewards/reward.server';
import { map } from 'rxjs';

/** The latest who have rewarded an article, and with how much. */
@Component({
  selector: 'reward-list-page',
  imports: [AppSharedModule],
  templateUrl: './reward-list.page.html',
})
export class RewardListPage {
  private readonly rewardServer = inject(RewardServer);

  readonly articleId = inject(AppNavController).getParams<'reward/reward-list'>()!.articleId;
  /**
   * Asks for a single page of ten, and nothing here asks for a second. A reply without data or
   * without a list counts as an empty list.
   */
  readonly items = loaded(() =>
    this.rewardServer
      .articleRewardUserDetail({ articleId: this.articleId, pageSize: 10, pageNum: 1 })
      .pipe(map(({ data }) => data?.list ?? [])),
  );

  constructor() {
    void this.items.refresh();
  }
}
