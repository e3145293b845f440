/*
 * Loads the hospitals page by page, starting as soon as it is created, and hands the tapped one
 * back to the page that pushed it. The rows and the loading line beneath them work on the same
 * paged list. Nothing is stored here: the choice travels as the result of the pop.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { type ExaminationHospital, HouseholdManagementServer } from '../../household-management.server';

/** Chooses the hospital that examines the applicant. */
@Component({
  selector: 'hospital-list-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="请选择医院" />
    <ion-content>
      <ion-list class="card">
        @for (hospital of hospitals.rows; track hospital.id) {
          <ion-item button detail="false" (click)="itemSelected(hospital)">
            <ion-label>{{ hospital.name }}</ion-label>
          </ion-item>
        }
      </ion-list>
      <more-rows [list]="hospitals" text="加载中..." empty="暂无医院" />
    </ion-content>
  `,
})
export class HouseholdHospitalListPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(HouseholdManagementServer);

  readonly hospitals = pagedList((page) => this.server.getHospitalList({ hospitalName: '', ...page }), {
    pageSize: 30,
  });

  constructor() {
    void this.hospitals.refresh();
  }

  itemSelected(hospital: ExaminationHospital): void {
    // The register page awaits this result and copies the id and name from it; without a result it
    // keeps the hospital it had.
    this.appNavCtrl.pop({ hospital });
  }
}
