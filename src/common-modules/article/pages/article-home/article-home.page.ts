/*
 * Lists articles from one of two sources, which the `type` parameter chooses: those that a
 * community shows, or the caller's own. Both sources are brought to a plain list of articles
 * before `withCover`, so the template gets one shape. The list loads on each entry, so that a
 * change made on a page opened from here shows after the return.
 */
import createOutline from '@icons/create-outline.svg';
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { GroupServer } from '@common-modules/group/group.server';
import type { ViewWillEnter } from '@ionic/angular';
import { IonFab } from '@ionic/angular/ion-fab';
import { IonFabButton } from '@ionic/angular/ion-fab-button';
import { AppSharedModule } from '@shared/app-shared.module';
import { withCover } from '@shared/articles/article-item';
import { ArticleListItemComponent } from '@shared/articles/article-list-item.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { ArticleServer } from '../../article.server';
import { ArticleListComponent } from '../../components/article-list/article-list.component';

export interface ArticleHomeParams {
  /** Without it, the articles of all communities. */
  expertCircleId?: Id;
  /** To read only. */
  hiddenFooter?: boolean;
  /** "all": whoever has written them. */
  type?: string;
}

/** The doctor's own articles, or those that a community shows to everybody. */
@Component({
  selector: 'article-home-page',
  imports: [AppSharedModule, ArticleListComponent, ArticleListItemComponent, IonFab, IonFabButton],
  templateUrl: './article-home.page.html',
  styleUrl: './article-home.page.css',
})
export class ArticleHomePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly articleServer = inject(ArticleServer);
  private readonly groupServer = inject(GroupServer);

  /**
   * Opened without parameters, the page lists the caller's own articles of all communities.
   */
  private readonly params = this.appNavCtrl.getParams<'article/article-home'>() ?? {};
  readonly type = this.params.type;
  readonly expertCircleId = this.params.expertCircleId;
  readonly hiddenFooter = !!this.params.hiddenFooter;

  readonly items = loaded(() =>
    (this.type === 'all' ? this.articlesOfCommunity() : this.ownArticles()).pipe(
      map((articles) => articles.map(withCover)),
    ),
  );
  readonly createOutline = createOutline;

  ionViewWillEnter(): void {
    void this.items.refresh();
  }

  articleDetail({ articleId, hiddenEdit }: { articleId: Id; hiddenEdit: boolean }) {
    return this.appNavCtrl.push('article/article-info', { articleId, hiddenEdit });
  }

  /**
   * Without an `item`, in contrast to the edit button of the article's page, which hands one over.
   */
  publishArticle() {
    return this.appNavCtrl.push('article/publish-article');
  }

  private ownArticles() {
    const { expertCircleId } = this;
    // The key is left out altogether when there is no community, instead of being sent without a
    // value.
    return this.articleServer.myArticleList(expertCircleId ? { expertCircleId } : {});
  }

  /**
   * Needs `expertCircleId`, which the `!` below does not check: whoever opens the page with type
   * "all" has to pass it.
   */
  private articlesOfCommunity() {
    const newestFirst = { sortName: 'create_time', sortOrder: 'desc', circleQAType: '2' } as const;
    // One request for up to 999 entries; no further page is asked for. Each entry wraps its
    // article, which is taken out here, and a reply without data or entries gives an empty list.
    return this.groupServer
      .getCircleQAList({ expertCircleId: this.expertCircleId!, pageNum: 1, pageSize: 999, ...newestFirst })
      .pipe(map(({ data }) => data?.questionArticles?.map(({ article }) => article) ?? []));
  }
}
