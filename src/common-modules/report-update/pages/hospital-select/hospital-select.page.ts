/*
 * Shows a searchable, paged list of hospitals and closes with the chosen one. The listType
 * parameter is read once, when the page is created, and decides which of two server lists is
 * asked. Each request joins the typed name with the page wanted, and the reply is reshaped into
 * rows and pages for the paged list.
 */
import { Component, inject } from '@angular/core';
import type { HospitalPage } from '@core/doctor/hospital';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { OperationProvider } from '@shared/health-record/server/hospital-list.server';
import { ReportProvider } from '@shared/health-record/server/report.server';
import { HospitalSearchComponent } from '@shared/hospitals/hospital-search.component';
import { type PageRequest, pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';

/** Which hospitals there are to choose from. */
export enum HospitalListType {
  /** Those that records of operations name. */
  Operation = 1,
  /** Those whose reference values the platform knows. */
  ReportStandard = 2,
}

/** Closes with the hospital that the user has chosen. */
@Component({
  selector: 'hospital-select-page',
  imports: [HospitalSearchComponent],
  template: '<hospital-search [list]="hospitalList" [isForReport]="isForReport" (chosen)="appNavCtrl.pop($event)" />',
})
export class ReportUpdateHospitalSelectPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  private readonly reportProvider = inject(ReportProvider);
  private readonly operationProvider = inject(OperationProvider);

  /**
   * The route has no guard for parameters, so they may be missing. The page then lists the
   * hospitals of operations, as it does for each listType other than ReportStandard.
   */
  private readonly params = this.appNavCtrl.getParams<'report-update/hospital-select'>() ?? {};
  readonly isForReport = this.params.listType === HospitalListType.ReportStandard;
  readonly hospitalList = pagedList((page, hospitalName: string) => this.load({ hospitalName, ...page }), {
    query: '',
    pageSize: 30,
    end: 'empty page',
  });

  ionViewWillEnter(): void {
    void this.hospitalList.refresh();
  }

  private load(query: PageRequest & { hospitalName: string }) {
    // accessType goes only to the list for reference values; the list of operations does not
    // receive it.
    const page = this.isForReport
      ? this.reportProvider.getHospitalListForIndexStandard(query, this.params.accessType)
      : this.operationProvider.getHospitalList(query);
    return page.pipe(map(({ data, pages }: HospitalPage) => ({ rows: data, pages })));
  }
}
