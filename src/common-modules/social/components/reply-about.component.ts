import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { CircleName } from '../circle';
import type { ReplyNews } from '../topic';

/** What an answer in the message centre answers, after a word or two of the page, and in which circles that stands. */
@Component({
  selector: 'reply-about',
  template: `
    <p><ng-content />{{ item.replyTopicFlag ? '帖子' : '评论' }}：{{ item.toContent }}</p>
    @for (circle of item.circleList; track circle.id) {
      <button type="button" (click)="openCircle(circle, $event)">#{{ circle.name }}</button>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    p {
      margin: 6px 0 0;
      padding: 6px 10px;
      border-radius: var(--radius-small);
      background: var(--ground);
      color: var(--text);
      overflow-wrap: anywhere;
    }
    button {
      min-height: 44px;
      margin-inline-end: 12px;
      color: var(--accent);
      text-align: start;
    }
  `,
})
export class ReplyAboutComponent {
  private readonly appNavCtrl = inject(AppNavController);

  @Input({ required: true }) item!: ReplyNews;

  openCircle({ id: socialCircleId }: CircleName, tap: Event) {
    // The row around it opens the post.
    tap.stopPropagation();
    return this.appNavCtrl.push('social/social-info', { socialCircleId });
  }
}
