import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { PicturesToSendComponent } from '@shared/pictures/pictures-to-send.component';
import type { Draft } from '../../article';

/** Where an article is written, with a text and pictures or with a link. It changes the page's own record. */
@Component({
  selector: 'article-edit-component',
  imports: [AppSharedModule, PicturesToSendComponent],
  template: `
    <section class="card">
      <ion-input aria-label="标题" placeholder="请输入标题" [(ngModel)]="item.title" />
    </section>
    <section class="card">
      <h2 class="section-title">
        <button type="button" (click)="childEvent.emit()">
          {{ isContent ? '输入文章内容' : '输入超链接' }}
          <span>{{ isContent ? '切换超链接' : '切换输入文字' }}</span>
        </button>
      </h2>
      @if (isContent) {
        <ion-textarea aria-label="文章内容" placeholder="请输入文章" rows="8" autoGrow [(ngModel)]="item.content" />
        <pictures-to-send [limit]="9" [(pictures)]="item.images" />
      } @else {
        <ion-textarea aria-label="超链接" placeholder="请输入超链接" rows="3" autoGrow [(ngModel)]="item.contentLink" />
      }
    </section>
  `,
})
export class ArticleEditComponent {
  @Input({ required: true }) item!: Draft;
  /** A text, or else a link. */
  @Input() isContent = true;
  /** The author wants the other of the two. */
  @Output() readonly childEvent = new EventEmitter<void>();
}
