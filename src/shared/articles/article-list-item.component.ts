import eyeOutline from '@icons/eye-outline.svg';
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { InAppBrowserService } from '@core/device/in-app-browser';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ArticleItem } from './article-item';

/** An article in a list. A tap opens it, to read only. */
@Component({
  selector: 'article-list-item-component',
  imports: [AppSharedModule],
  template: `
    @if (articleItem; as article) {
      <ion-item button detail="false" [lines]="lines" (click)="routerArticleInfo(article)">
        <img slot="start" [src]="article.image" fallback="assets/imgs/aromaBasil.png" alt="" />
        <ion-label class="ion-text-wrap">
          <h3>{{ article.title }}</h3>
          <p>
            <span>{{ article.createTime | dateText: 'yyyy.MM.dd' }}</span>
            <span><ion-icon [icon]="eyeOutline" aria-hidden="true" /> {{ article.readNumber ?? 0 }}人看过</span>
          </p>
        </ion-label>
      </ion-item>
    }
  `,
  styles: `
    :host {
      display: block;
      container-type: inline-size;
    }
    ion-item > img[slot='start'] {
      width: 84px;
      height: 84px;
    }
    h3 {
      display: -webkit-box;
      overflow: hidden;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 2;
    }
    p {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--gap);
      justify-content: space-between;
      margin-top: var(--gap-small);
    }
    ion-icon {
      vertical-align: -0.125em;
    }
    /* Where few words fit in a line, two lines would not tell one article from another. */
    @container (max-width: 18rem) {
      ion-item > img[slot='start'] {
        width: 56px;
        height: 56px;
      }
      h3 {
        display: block;
      }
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

  readonly eyeOutline = eyeOutline;

  async routerArticleInfo({ id: articleId, contentLink }: ArticleItem) {
    if (contentLink) return this.iab.open(contentLink);
    this.outputEvent.emit({ articleId });
    await this.appNavCtrl.push('article/article-info', { articleId, hiddenEdit: true });
  }
}
