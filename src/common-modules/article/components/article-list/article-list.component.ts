import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { InAppBrowserService } from '@core/device/in-app-browser';
import type { Id } from '@core/http/server-reply';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ArticleItem } from '@shared/articles/article-item';
import { ArticleSummaryComponent } from '@shared/articles/article-summary.component';

/** An author's articles. Each opens to be changed, unless the list is there to read only. */
@Component({
  selector: 'article-list-component',
  imports: [AppSharedModule, ArticleSummaryComponent],
  template: `
    @if (items.length) {
      <ion-list class="card">
        @for (article of items; track article.id) {
          <ion-item button detail="false" (click)="itemSelected(article)">
            <article-summary [article]="article" dateFormat="yy-MM-dd" />
          </ion-item>
        }
      </ion-list>
    } @else {
      <empty-state text="暂无文章" />
    }
  `,
})
export class ArticleListComponent {
  private readonly iab = inject(InAppBrowserService);

  @Input() items: readonly ArticleItem[] = [];
  /** To read only. */
  @Input() hiddenEdit?: boolean;
  @Output() readonly outputEvent = new EventEmitter<{ articleId: Id; hiddenEdit: boolean }>();

  /** An author gets to the article itself, also where readers get to its link. */
  itemSelected({ id: articleId, contentLink }: ArticleItem): void {
    const hiddenEdit = !!this.hiddenEdit;
    if (hiddenEdit && contentLink) void this.iab.open(contentLink);
    else this.outputEvent.emit({ articleId, hiddenEdit });
  }
}
