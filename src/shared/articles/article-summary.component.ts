/*
 * Lays out one article for a list row: cover on the left, title of at most two lines, then date
 * and read count. It handles no tap itself, so the row around it has to. Where the row is 16.5rem
 * wide or less, the cover shrinks from 84 to 56 px to leave room for the text. The row's owner can
 * move the date line down by setting `--above-date`, which counts as 0 when unset.
 */
import eyeOutline from '@icons/eye-outline.svg';
import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ArticleItem } from './article-item';

/**
 * What a row tells of an article: `<ion-item button (click)="open(article)"><article-summary [article]="article"
 * /></ion-item>`.
 */
@Component({
  selector: 'article-summary',
  imports: [AppSharedModule],
  template: `
    <img loading="lazy" [src]="article.image" fallback="assets/imgs/aromaBasil.png" alt="" />
    <ion-label class="ion-text-wrap">
      <h3>{{ article.title }}</h3>
      <p>
        <span>{{ article.createTime | dateText: dateFormat }}</span>
        <span><ion-icon [icon]="eyeOutline" aria-hidden="true" /> {{ article.readNumber ?? 0 }}人看过</span>
      </p>
    </ion-label>
  `,
  styles: `
    :host {
      display: flex;
      gap: 12px;
      align-items: center;
      width: 100%;
      container-type: inline-size;
      padding-block: 10px;
    }
    img {
      flex: none;
      width: 84px;
      height: 84px;
      border-radius: var(--radius-small);
      object-fit: cover;
    }
    ion-label {
      flex: 1;
      min-width: 0;
      margin: 0;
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
      padding-top: var(--above-date, 0);
    }
    @container (max-width: 16.5rem) {
      img {
        width: 56px;
        height: 56px;
      }
    }
  `,
})
export class ArticleSummaryComponent {
  /**
   * The cover comes from `image`, not from the joined `images`, so an article that did not pass
   * through `withCover` has no picture address here.
   */
  @Input({ required: true }) article!: ArticleItem;
  @Input() dateFormat = 'yyyy.MM.dd';

  /**
   * A template reaches only members of its class, so the imported icon has to be a field as well.
   */
  readonly eyeOutline = eyeOutline;
}
