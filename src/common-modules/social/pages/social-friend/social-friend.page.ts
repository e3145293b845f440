/*
 * Lists people whom the user follows and lets the user stop following one. A cancelled person is
 * marked and not taken out of the list.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { followPerson } from '../../follow';
import { openPerson } from '../../open-person';
import type { FriendItem } from '../../person';
import { SocialServer } from '../../social.server';

/** The latest of those whom the user follows. */
@Component({
  selector: 'social-friend-page',
  imports: [AppSharedModule],
  templateUrl: './social-friend.page.html',
})
export class SocialFriendPage implements ViewWillEnter {
  private readonly server = inject(SocialServer);
  private readonly followPerson = followPerson();
  readonly openPerson = openPerson();

  readonly items = pagedList((page) => this.server.myFriendList(page), { end: 'first page' });

  /**
   * Marks belong to the row object, not to the person's id, so rows brought by a new reply start
   * unmarked. Being weak, the set doesn't keep replaced rows in memory.
   */
  readonly cancelled = new WeakSet<FriendItem>();

  ionViewWillEnter(): void {
    void this.items.refresh();
  }

  async cancelFriend(friend: FriendItem): Promise<void> {
    if (await this.followPerson(friend.friendId, false)) this.cancelled.add(friend);
  }
}
