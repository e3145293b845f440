import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { InAppBrowserService } from '@core/device/in-app-browser';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { ArticleSummaryComponent } from '@shared/articles/article-summary.component';
import type { ArticleItem } from './article-item';

/** An article in a list. A tap opens it, to read only. */
@Component({
  selector: 'article-list-item-component',
  imports: [AppSharedModule, ArticleSummaryComponent],
  template: `
    @if (articleItem; as article) {
      <ion-item button detail="false" [lines]="lines" (click)="routerArticleInfo(article)">
        <article-summary [article]="article" />
      </ion-item>
    }
  `,
  styles: `
    :host {
      /* A line. */
      --above-date: 1.45em;
      display: block;
    }
  `,
})
export class ArticleListItemComponent {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly iab = inject(InAppBrowserService);

  @Input() articleItem?: ArticleItem;
  /** 'none' where it stands by itself, or beside something else of its row. */
  @Input() lines?: 'none';
  /** The article that opens inside the app. */
  @Output() readonly outputEvent = new EventEmitter<{ articleId: Id }>();

  async routerArticleInfo({ id: articleId, contentLink }: ArticleItem) {
    if (contentLink) return this.iab.open(contentLink);
    this.outputEvent.emit({ articleId });
    await this.appNavCtrl.push('article/article-info', { articleId, hiddenEdit: true });
  }
}
