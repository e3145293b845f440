/*
 * Shows one article with its rewards and carries out what the buttons ask for. The article and its
 * rewards are two separate requests, both made on each entry, so an edit or a reward shows after
 * the return from the page where it was made. The other methods open a further page or the link,
 * except for the deletion, which closes this page when it succeeds.
 */
import { Component, inject } from '@angular/core';
import { InAppBrowserService } from '@core/device/in-app-browser';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { clientOrgShow } from '@core/state/client-org';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { loaded } from '@shared/loading/loaded';
import { RewardServer } from '@shared/rewards/reward.server';
import { map } from 'rxjs';
import { type Article, withPictures } from '../../article';
import { ArticleServer } from '../../article.server';
import { type RewardAction, RewardComponent } from '../../components/reward/reward.component';

export interface ArticleInfoParams {
  articleId: Id;
  /** To read only. */
  hiddenEdit?: boolean;
}

/** One article: for its readers, who may reward it, or for its author, who may change and delete it. */
@Component({
  selector: 'article-info-page',
  imports: [AppSharedModule, PictureViewerComponent, RewardComponent],
  templateUrl: './article-info.page.html',
  styleUrls: ['../../../../shared/articles/article-text.css', './article-info.page.css'],
})
export class ArticleInfoPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly articleServer = inject(ArticleServer);
  private readonly rewardServer = inject(RewardServer);
  private readonly iab = inject(InAppBrowserService);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();
  readonly clientOrgShow = clientOrgShow();

  /**
   * The `!` relies on the route, which names `articleId` as a need.
   */
  private readonly params = this.appNavCtrl.getParams<'article/article-info'>()!;
  readonly articleId = this.params.articleId;
  readonly hiddenEdit = !!this.params.hiddenEdit;

  /**
   * `withPictures` reads `images` and would throw on a reply without an article, so such a reply
   * passes by it.
   */
  readonly item = loaded(() =>
    this.articleServer.articleDetail(this.articleId).pipe(map((article) => article && withPictures(article))),
  );
  readonly rewardData = loaded(
    () => this.rewardServer.articleRewardUserList({ articleId: this.articleId }).pipe(map(({ data }) => data)),
    { failure: '' },
  );

  ionViewWillEnter(): void {
    void this.item.refresh();
    void this.rewardData.refresh();
  }

  articleEdit() {
    // Needs a loaded article. Its `images` are a list by now, as the editor's parameters demand.
    return this.appNavCtrl.push('article/publish-article', { item: this.item.value! });
  }

  /**
   * Only for an article that has a link: the `!` does not check it.
   */
  showContentLink({ contentLink }: Article) {
    return this.iab.open(contentLink!);
  }

  async articleDelete(): Promise<void> {
    const message = '请问您是否确定删除改文章？删除后无法还原';
    if (!(await this.alertUtils.confirm({ header: '', message, okText: '删除' }))) return;
    const remove = () => this.articleServer.deleteArticle(this.articleId);
    const outcome = await this.underLoading(remove, { onlySets: true });
    // Without an outcome, the method ends with the page still open and no message of its own. A
    // null is not caught here: it goes on and counts as a failure.
    if (outcome === undefined) return;
    const isDeleted = outcome?.success === true;
    // Only an explicit `success: true` closes the page. After anything else it stays open, and the
    // toast shows the server's `msg`, or "删除失败" if that is missing or empty.
    if (isDeleted) this.appNavCtrl.pop();
    void this.toastUtils.showToast(isDeleted ? '已删除' : outcome?.msg || '删除失败', 1800, 'bottom');
  }

  rewardSelected(name: RewardAction) {
    // The action is the name of the method: 'routerReward' runs `routerReward()`. The type
    // RewardAction lets the compiler find a name that has no method here.
    return this[name]();
  }

  routerReward() {
    return this.appNavCtrl.push('reward/reward-list', { articleId: this.articleId });
  }

  reward() {
    return this.appNavCtrl.push('reward/reward-home', { articleId: this.articleId });
  }
}
