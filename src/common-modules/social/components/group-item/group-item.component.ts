/*
 * Takes a list of posts and turns taps on them into events for the page, except for likes, which
 * it handles itself. Opening a post, its author's details or a circle goes out through the single
 * `childEvent` output, told apart by `handleName`. A like goes through the function from
 * `likeTopic()`, which gets the post's own record, and ends in a toast.
 */
import { Component, EventEmitter, Input, Output, booleanAttribute, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import chatbubbleOutline from '@icons/chatbubble-outline.svg';
import eyeOutline from '@icons/eye-outline.svg';
import heart from '@icons/heart.svg';
import heartOutline from '@icons/heart-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { KeepPlaceDirective } from '@shared/lists/keep-place.directive';
import type { CircleName } from '../../circle';
import { FirstDivisionPipe } from '../../first-division.pipe';
import { likeTopic } from '../../like-topic';
import { type SocialTopic, typeNames } from '../../topic';
import type { TopicTap } from '../../topic-taps';

/**
 * Posts as cards, for whichever list they stand in. A like shows in the list's own record. The page opens what is tapped:
 * see `topicTaps`.
 */
@Component({
  selector: 'group-item-component',
  imports: [AppSharedModule, FirstDivisionPipe, KeepPlaceDirective],
  templateUrl: './group-item.component.html',
  styleUrl: './group-item.component.css',
})
export class GroupItemComponent {
  private readonly toastUtils = inject(ToastUtils);
  /**
   * The call on the right runs once per component and returns the function that `like()` then uses
   * for every post.
   */
  private readonly likeTopic = likeTopic();

  @Input() items?: readonly SocialTopic[] | null;
  /** Leaves out who has written them. */
  @Input({ transform: booleanAttribute }) noAvatar = false;
  @Output() readonly childEvent = new EventEmitter<TopicTap>();

  readonly typeNames = typeNames;
  readonly icons = { chatbubbleOutline, eyeOutline, heart, heartOutline };

  itemSelected(params: SocialTopic): void {
    this.childEvent.emit({ handleName: 'ItemSelected', params });
  }

  routerInfo(params: SocialTopic): void {
    this.childEvent.emit({ handleName: 'Info', params });
  }

  /**
   * Unlike the other two taps, this one carries the circle and not the post, so a listener must
   * check `handleName` before it reads `params`.
   */
  routerCircle(params: CircleName): void {
    this.childEvent.emit({ handleName: 'Circle', params });
  }

  async like(topic: SocialTopic): Promise<void> {
    // The wording depends on `goodByCurrent` as it stands after the wait: true gives "已赞",
    // otherwise "已取消". If the call yields a falsy result, no toast is shown from here.
    if (await this.likeTopic(topic.socialTopicId, topic)) {
      void this.toastUtils.showToast(topic.goodByCurrent ? '已赞' : '已取消');
    }
  }
}
