/*
 * Loads the user's own base information and the list of their posts, and asks for both again
 * whenever the page comes into view. The two requests start together and neither waits for the
 * other, so one part can show while the other is still loading.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { loaded } from '@shared/loading/loaded';
import { GroupItemComponent } from '../../components/group-item/group-item.component';
import { SocialFooterTabsComponent } from '../../components/social-footer-tabs.component';
import { SocialMeStyleComponent } from '../../components/social-me-style.component';
import { SocialServer } from '../../social.server';
import { topicTapsOfPerson } from '../../topic-taps';

/** The user's own page, with all that the user has written. */
@Component({
  selector: 'social-me-page',
  imports: [AppSharedModule, GroupItemComponent, SocialFooterTabsComponent, SocialMeStyleComponent],
  templateUrl: './social-me.page.html',
})
export class SocialMePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);

  readonly meInfo = loaded(() => this.server.baseInfo());
  /**
   * Asks for 30 posts at a time; the option names an empty page, not a short one, as the end of
   * the list.
   */
  readonly topics = pagedList((page) => this.server.myList(page), { pageSize: 30, end: 'empty page' });
  readonly open = topicTapsOfPerson();

  /**
   * Ionic calls this also on the way back from a page pushed on top, when the component still
   * exists.
   */
  ionViewWillEnter(): void {
    void this.meInfo.refresh();
    void this.topics.refresh();
  }
}
