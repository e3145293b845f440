/*
 * Wires the department dictionary to `name-list` and closes with whatever entry is tapped there.
 * The list component triggers the load, so this page has no start-up code of its own.
 */
import { Component, inject } from '@angular/core';
import { type Department, DoctorAuthenticationServerApis } from '@core/doctor/doctor-authentication.server';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { NameListComponent } from '../../components/name-list.component';

/** Chooses a department. Closes with the `Department`. */
@Component({
  selector: 'department-list-page',
  imports: [AppSharedModule, NameListComponent],
  template: `
    <ion-header heading="科室" />
    <ion-content><name-list [of]="departments" (chosen)="selectDepartment($event)" /></ion-content>
  `,
})
export class DepartmentListPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(DoctorAuthenticationServerApis);

  /**
   * Must not be refreshed here as well, since `name-list` already does so when it starts.
   */
  readonly departments = loaded(() => this.serverApis.getDepartmentList());

  selectDepartment(department: Department): void {
    this.appNavCtrl.pop(department);
  }
}
