/*
 * Draws one answer with its text, its time and what it refers to, and opens the post on a tap.
 * Line breaks in the answer are kept by the style for the heading.
 */
import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ReplyNews } from '../topic';
import { ReplyAboutComponent } from './reply-about.component';

/** An answer that the user has written. A tap opens the post. */
@Component({
  selector: 'social-reply-item-component',
  imports: [AppSharedModule, ReplyAboutComponent],
  template: `
    <ion-item
      button
      detail="false"
      (click)="appNavCtrl.push('social/social-post-info', { item: { id: item.topicId } })"
    >
      <ion-label>
        <h3>{{ item.content }}</h3>
        <p>{{ item.createDate | dateText: 'yyyy-MM-dd HH:mm' }}</p>
        <reply-about [item]="item">
          回复 <b>{{ item.toUserName }}</b>的</reply-about
        >
      </ion-label>
    </ion-item>
  `,
  styles: `
    h3 {
      white-space: pre-line;
    }
  `,
})
export class SocialReplyItemComponent {
  readonly appNavCtrl = inject(AppNavController);

  /**
   * The tap passes on the topicId and not the answer's own id, because the page that opens shows
   * the post.
   */
  @Input({ required: true }) item!: ReplyNews;
}
