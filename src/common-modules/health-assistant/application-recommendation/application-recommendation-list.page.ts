/*
 * Lists the recommended plans, fetched anew on each entry, and opens the detail page with the id
 * of the one tapped. The picture of a plan is worked out from its id alone, so it stays the same
 * when the list is reloaded or its order changes.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import fitness from '@icons/fitness.svg';
import leaf from '@icons/leaf.svg';
import medkit from '@icons/medkit.svg';
import water from '@icons/water.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import type { TileLook } from '@theme/tile-look';
import { HealthAssistantServerApis } from '../health-assistant.server';
import type { RemindReport } from '../reminder';

/** The plans' pictures, which take turns by the plans' ids. */
const looks = [
  { icon: leaf, hue: 'hue-green' },
  { icon: fitness, hue: 'hue-rose' },
  { icon: water, hue: 'hue-blue' },
  { icon: medkit, hue: 'hue-violet' },
] as const satisfies readonly TileLook[];

/** Plans that bring reminders of several kinds at once. */
@Component({
  selector: 'application-recommendation-list-page',
  imports: [AppSharedModule],
  templateUrl: './application-recommendation-list.page.html',
  styleUrl: './application-recommendation-list.page.css',
})
export class ApplicationRecommendationListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(HealthAssistantServerApis);

  /**
   * The request takes no page number, so there is no further page to ask for after the first.
   */
  readonly plans = pagedList(() => this.server.remindReportList(), { end: 'first page' });

  ionViewWillEnter(): void {
    void this.plans.refresh();
  }

  /**
   * With four looks, id 6 gives 6 % 4 = 2, the water drop. An id that is no number gives NaN,
   * which finds no entry, and the first look steps in.
   */
  lookOf({ id }: RemindReport): TileLook {
    return looks[Number(id) % looks.length] ?? looks[0];
  }

  open({ id }: RemindReport) {
    return this.appNavCtrl.push('health-assistant/application-recommendation-detail', { id });
  }
}
