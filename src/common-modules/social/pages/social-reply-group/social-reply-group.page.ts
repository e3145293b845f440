/*
 * Shows one answer to a post and everything below it, and lets the user reply to any of these.
 * `answered` holds the one being replied to; it starts as the answer that opened the page and
 * returns to it after each sent reply. The list always loads for the opening answer, whichever is
 * chosen.
 */
import { Component, ViewChild, inject } from '@angular/core';
import { afterFrame } from '@core/timing/after-frame';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { AppSharedModule } from '@shared/app-shared.module';
import { allRows } from '@shared/lists/all-rows';
import { pagedList } from '@shared/lists/paged-list';
import { ReplyBarComponent } from '../../components/reply-bar.component';
import { SocialServer } from '../../social.server';

/** An answer to a post, with all that was answered to it. */
@Component({
  selector: 'social-reply-group-page',
  imports: [AppSharedModule, ReplyBarComponent],
  templateUrl: './social-reply-group.page.html',
  styleUrl: './social-reply-group.page.css',
})
export class SocialReplyGroupPage implements ViewWillEnter {
  private readonly server = inject(SocialServer);

  private readonly params = inject(AppNavController).getParams<'social/social-reply-info'>()!;
  readonly topicId = this.params.socialTopicId;
  /** What the user answers: a tap on another answer chooses that. */
  answered = this.params.item;

  /**
   * `allRows` does the paging inside one request, keyed by id, so the list sees a single page and
   * must stop after it.
   */
  readonly replies = pagedList(
    () =>
      allRows(
        (page) => this.server.groupReplyList({ ...page, replyId: this.params.item.id }),
        ({ id }) => id,
      ),
    { end: 'first page' },
  );

  @ViewChild(IonContent) private readonly content!: IonContent;

  ionViewWillEnter(): void {
    void this.replies.refresh();
  }

  async replySent(): Promise<void> {
    this.answered = this.params.item;
    await this.showReplies();
  }

  /**
   * Waits a frame so that new rows count towards the height before scrolling. It scrolls even if
   * the refresh failed, and gives back whether it worked.
   */
  readonly showReplies = async (): Promise<boolean> => {
    const haveCome = await this.replies.refresh();
    await afterFrame();
    await this.content.scrollToBottom(300);
    return haveCome;
  };
}
