import { Component, inject } from '@angular/core';
import type { Hospital } from '@core/doctor/hospital';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { HospitalListServerApis } from '@shared/health-record/server/hospital-list.server';
import { HospitalSearchComponent } from '@shared/hospitals/hospital-search.component';
import { type PageRequest, pagedList } from '@shared/lists/paged-list';

/** Which of the platform's hospitals to choose from: those of operations or those of lab reports. */
export enum HospitalListType {
  Operation = 0,
  Report = 1,
}

export interface ChosenHospital {
  name: string;
  id: Hospital['hospitalId'];
}

/**
 * Finds a hospital by its name. Belongs to no record, so it takes no page state; closes with the choice.
 *
 *     const params = { listType: HospitalListType.Report };
 *     const { result } = await this.appNavCtrl.push<ChosenHospital>('health-record/hospital-select', params);
 */
@Component({
  selector: 'hospital-select-page',
  imports: [HospitalSearchComponent],
  template: '<hospital-search [list]="hospitalList" [isForReport]="isForReport" (chosen)="hospitalSelect($event)" />',
})
export class HospitalSelectPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly serverApis = inject(HospitalListServerApis);

  readonly listType =
    this.appNavCtrl.getParams<'health-record/hospital-select'>()?.listType || HospitalListType.Operation;
  readonly isForReport = this.listType === HospitalListType.Report;
  readonly hospitalList = pagedList((page, hospitalName: string) => this.load({ hospitalName, ...page }), {
    query: '',
    pageSize: 30,
    end: 'never',
  });

  ionViewWillEnter(): void {
    void this.hospitalList.refresh();
  }

  hospitalSelect({ hospitalName: name, hospitalId: id }: Hospital): void {
    const chosen: ChosenHospital = { name, id };
    this.appNavCtrl.pop(chosen);
  }

  private load(query: PageRequest & { hospitalName: string }) {
    return this.isForReport
      ? this.serverApis.getHospitalListForReport(query)
      : this.serverApis.getHospitalListForOperation(query);
  }
}
