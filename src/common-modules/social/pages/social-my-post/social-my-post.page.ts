/*
 * Shows all of the user's posts from a single server call and loads them again each time the page
 * comes into view.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { GroupItemComponent } from '../../components/group-item/group-item.component';
import { SocialServer } from '../../social.server';
import { topicTapsOfPerson } from '../../topic-taps';

/** All that the user has written, in one list. */
@Component({
  selector: 'social-my-post-page',
  imports: [AppSharedModule, GroupItemComponent],
  templateUrl: './social-my-post.page.html',
})
export class SocialMyPostPage implements ViewWillEnter {
  private readonly server = inject(SocialServer);

  /**
   * The request takes no page number, so a second one would bring the same posts again; the list
   * therefore ends with its first page.
   */
  readonly topics = pagedList(() => this.server.mySocialTopicList(), { end: 'first page' });
  readonly open = topicTapsOfPerson();

  ionViewWillEnter(): void {
    void this.topics.refresh();
  }
}
