/*
 * Feeds a paged, searchable list of hospitals to `hospital-search` and closes with the one chosen.
 * The query typed there becomes the `hospitalName` of each request.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { DoctorAuthenticationServerApis } from '@core/doctor/doctor-authentication.server';
import type { Hospital } from '@core/doctor/hospital';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { HospitalSearchComponent } from '@shared/hospitals/hospital-search.component';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';

/** Finds a hospital by its name. Closes with `{ id, name }`. */
@Component({
  selector: 'hospital-list-page',
  imports: [HospitalSearchComponent],
  template: '<hospital-search [list]="hospitals" (chosen)="hospitalSelect($event)" />',
})
export class HospitalListPage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(DoctorAuthenticationServerApis);

  /**
   * The reply's `data` is renamed to the `rows` that the list works with. The first query is
   * empty, so hospitals are requested before anything is typed.
   */
  readonly hospitals = pagedList(
    ({ pageNum }, hospitalName: string) =>
      this.serverApis
        .getHospitalList({ hospitalName, pageNum })
        .pipe(map(({ data, pages }) => ({ rows: data, pages }))),
    { query: '', pageSize: 30, end: 'empty page' },
  );

  ngOnInit(): void {
    void this.hospitals.refresh();
  }

  hospitalSelect({ hospitalId: id, hospitalName: name }: Hospital): void {
    // Renames the fields to the `id` and `name` that the opener copies into its form.
    this.appNavCtrl.pop({ name, id });
  }
}
