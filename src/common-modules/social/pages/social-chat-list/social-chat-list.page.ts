/*
 * Lists the user's correspondents page by page, one row for each friend. The list loads again on
 * every entry and whenever 'personalLetter:new' is told, so the latest texts and unread counts can
 * follow.
 */
import { Component, inject } from '@angular/core';
import { whenTold } from '@core/events/when-told';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { LetterGroupsComponent } from '../../components/letter-groups.component';
import type { LetterGroup } from '../../letter';
import { SocialServer } from '../../social.server';

/** Those with whom the user exchanges letters. */
@Component({
  selector: 'social-chat-list-page',
  imports: [AppSharedModule, LetterGroupsComponent],
  templateUrl: './social-chat-list.page.html',
})
export class SocialChatListPage implements ViewWillEnter {
  private readonly server = inject(SocialServer);

  readonly items = pagedList((page) => this.server.groupPersonalLetter(page), {
    // A group has no id of its own, so the friend's id tells the rows apart.
    idOf: ({ friendId }: LetterGroup) => friendId,
  });

  constructor() {
    // Registered once in the constructor, not on each entry, which would add a further listener
    // every time.
    whenTold('personalLetter:new', () => this.items.refresh());
  }

  ionViewWillEnter(): void {
    void this.items.refresh();
  }
}
