/*
 * Keeps three paged lists side by side, the letters, the answers the user gave and those the user
 * got, and shows the one that `type` names. Entering the page or changing the type refreshes only
 * that one. News of a letter refreshes the letters whatever shows, so they may load in the
 * background.
 */
import { Component, ViewChild, inject } from '@angular/core';
import { whenTold } from '@core/events/when-told';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { LetterGroupsComponent } from '../../components/letter-groups.component';
import { SocialFooterTabsComponent } from '../../components/social-footer-tabs.component';
import { SocialReplyItemComponent } from '../../components/social-reply-item.component';
import { SocialReplyMeItemComponent } from '../../components/social-reply-me-item.component';
import type { LetterGroup } from '../../letter';
import { SocialServer } from '../../social.server';

/** What the user and others have to say to one another: letters, and answers to posts. */
@Component({
  selector: 'social-message-page',
  imports: [
    AppSharedModule,
    LetterGroupsComponent,
    SocialFooterTabsComponent,
    SocialReplyItemComponent,
    SocialReplyMeItemComponent,
  ],
  templateUrl: './social-message.page.html',
})
export class SocialMessagePage implements ViewWillEnter {
  private readonly server = inject(SocialServer);

  /**
   * The keys are also the values that `type` can take, so a new list here widens that type by
   * itself. Groups of letters are told apart by the friend they were exchanged with.
   */
  readonly items = {
    chat: pagedList((page) => this.server.groupPersonalLetter(page), {
      idOf: ({ friendId }: LetterGroup) => friendId,
    }),
    reply: pagedList((page) => this.server.commentList(page)),
    replyMe: pagedList((page) => this.server.replyList(page)),
  };
  /** Of `items`, the one that shows. */
  type: keyof typeof this.items = 'reply';

  @ViewChild(IonContent) private readonly content!: IonContent;

  constructor() {
    whenTold('personalLetter:new', () => this.items.chat.refresh());
  }

  ionViewWillEnter(): void {
    void this.items[this.type].refresh();
  }

  /**
   * Takes no argument: `type` must already hold the new choice when this is called, or the former
   * list would load again.
   */
  changeType(): void {
    void this.content.scrollToTop();
    void this.items[this.type].refresh();
  }
}
