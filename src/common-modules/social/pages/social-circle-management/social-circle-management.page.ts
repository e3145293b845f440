/*
 * Lists the circles that the user manages, with a search by keyword, and opens the patients of the
 * one chosen. Each entry loads the list again, so changes made on the pages behind it can show.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import type { SocialCircleRow } from '../../circle';
import { SocialServer } from '../../social.server';

/** The circles whose patients the user looks after. */
@Component({
  selector: 'social-circle-management-page',
  imports: [AppSharedModule],
  templateUrl: './social-circle-management.page.html',
})
export class SocialCircleManagementPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);

  /**
   * Page and keyword travel in one request; the search starts out with no keyword.
   */
  readonly items = pagedList((page, keyword: string) => this.server.myCircle({ keyword, ...page }), {
    query: '',
    pageSize: 30,
    end: 'never',
    idOf: ({ circleId }: SocialCircleRow) => circleId,
  });

  ionViewWillEnter(): void {
    void this.items.refresh();
  }

  /**
   * Only the id is handed on, under the name that the next page expects.
   */
  openPatients({ circleId: socialCircleId }: SocialCircleRow) {
    return this.appNavCtrl.push('social/social-patient-management', { socialCircleId });
  }
}
