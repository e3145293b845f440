/*
 * Lists the operations of the patient named in the navigation parameters and opens one when it is
 * chosen. The list is requested anew at each entry.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { OperationInfoListComponent } from '../../components/operation-info-list/operation-info-list.component';
import { DiagnosisServer } from '../../diagnosis.server';
import type { OperationRecord } from '../../inquiry';

/** A patient's operations. */
@Component({
  selector: 'operation-info-page',
  imports: [AppSharedModule, OperationInfoListComponent],
  templateUrl: './operation-info.page.html',
})
export class OperationInfoPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(DiagnosisServer);

  /**
   * Required: opened without parameters, the page throws while it is being built.
   */
  private readonly patientUserId = this.appNavCtrl.getParams<'group/operation-info'>()!.patientUserId;
  /**
   * An empty list and a missing one both become null, so the page has a single case for "no
   * operations": `[]` gives null, a list of one stays a list.
   */
  readonly operations = loaded(
    () =>
      this.server
        .newOperationInfo({ patientUserId: this.patientUserId })
        .pipe(map(({ data }) => (data?.length ? data : null))),
    { mayBeClosed: true },
  );

  ionViewWillEnter() {
    void this.operations.refresh();
  }

  itemSelected({ id }: OperationRecord) {
    // No `canEdit` is passed here, whereas the doctor's inquiry page sets it to false.
    return this.appNavCtrl.push('health-record/medical-history/operation-detail', { id });
  }
}
