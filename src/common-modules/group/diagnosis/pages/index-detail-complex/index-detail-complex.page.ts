/*
 * Forwards from an address of the group pages to the index page of the health record, with the
 * user wrapped in a page state and the index ids passed on as they came.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewDidEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { HealthRecordPageState } from '@shared/health-record/health-record-page-state';

export interface IndexDetailParams {
  healthRecordUserId: Id;
  /** Joined by ",". */
  indexIds: Id;
}

/** Gives way to the page of an index in the patient's health record, which is there to read only. */
@Component({
  selector: 'index-detail-complex-page',
  imports: [AppSharedModule],
  templateUrl: './index-detail-complex.page.html',
})
export class IndexDetailComplexPage implements ViewDidEnter {
  readonly appNavCtrl = inject(AppNavController);
  private readonly params = this.appNavCtrl.getParams<'group/index-detail-complex'>();

  ionViewDidEnter(): void {
    // Opened without parameters, the page stays where it is.
    if (!this.params) return;
    const { healthRecordUserId, indexIds } = this.params;
    const healthRecordPageState: HealthRecordPageState = { healthRecordUserId };
    // With a push this page would stay below, and coming back to it would run this hook again and
    // forward once more.
    void this.appNavCtrl.replace('health-record/index-report/index-detail', { healthRecordPageState, indexIds });
  }
}
