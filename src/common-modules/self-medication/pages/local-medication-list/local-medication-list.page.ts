/*
 * Shows the catalogue's drugs for the ids that a match has brought along, and opens the details of
 * a chosen one. The ids come as page parameters from the list of matches, which opens this page
 * only when there are some.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { ServerResponseComponent } from '../../components/server-response/server-response.component';
import { type DrugRecord, SelfMedicationServer } from '../../self-medication.server';

/** The drugs of the platform's own catalogue behind a match. */
@Component({
  selector: 'local-medication-list-page',
  imports: [AppSharedModule, ServerResponseComponent],
  templateUrl: './local-medication-list.page.html',
})
export class LocalMedicationListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly selfMedicationServer = inject(SelfMedicationServer);
  private readonly params = this.appNavCtrl.getParams<'self-medication/local-medication-list'>();

  /**
   * The ids are passed on as they came, one text such as "7,8", and are not split here.
   */
  readonly localMedicationList = loaded(() => this.selfMedicationServer.findDrugListByIds(this.params?.drugIds));

  ionViewWillEnter(): void {
    // Coming back from a drug's details finds the list as it was, without another request.
    if (!this.localMedicationList.isThere) void this.localMedicationList.refresh();
  }

  navToMedicationDetail({ id: drugId }: DrugRecord): void {
    void this.appNavCtrl.push('self-medication/medication-detail', { drugId });
  }
}
