/*
 * Lists the circles that the user follows, beginning with rows that the opening page may pass
 * along and asking the server on each entry.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { SocialGroupConcernsListComponent } from '../../components/social-group-concerns-list.component';
import { SocialServer } from '../../social.server';

/** All circles that the user follows. */
@Component({
  selector: 'social-list-page',
  imports: [AppSharedModule, SocialGroupConcernsListComponent],
  templateUrl: './social-list.page.html',
})
export class SocialListPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);

  /**
   * The request takes no page number and its reply is the whole list, so the list has to end after
   * the first page. Without params, given is undefined.
   */
  readonly groupList = pagedList(() => this.server.mySocialCircleList(), {
    end: 'first page',
    given: this.appNavCtrl.getParams<'social/social-list'>()?.groupList,
  });

  ionViewWillEnter(): void {
    void this.groupList.refresh();
  }
}
