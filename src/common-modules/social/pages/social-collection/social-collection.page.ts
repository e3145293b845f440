/*
 * Shows the collected topics as a paged list and hands taps on them to the shared topic handlers.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { GroupItemComponent } from '../../components/group-item/group-item.component';
import { SocialServer } from '../../social.server';
import { topicTaps } from '../../topic-taps';

/** The posts that the user has put aside. */
@Component({
  selector: 'social-collection-page',
  imports: [AppSharedModule, GroupItemComponent],
  templateUrl: './social-collection.page.html',
})
export class SocialCollectionPage implements ViewWillEnter {
  private readonly server = inject(SocialServer);

  readonly topics = pagedList((page) => this.server.topicCollectionList(page));
  readonly open = topicTaps();

  /**
   * Ionic keeps a page alive under those opened from it, so loading here rather than in ngOnInit
   * also covers the return from another page.
   */
  ionViewWillEnter(): void {
    void this.topics.refresh();
  }
}
