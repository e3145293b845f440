/*
 * Gives the template two ways on: `createGroup` starts a community of the doctor's own, and
 * `showPatients` opens the patient list.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { openCreateGroup } from '../../open-create-group';

/** The way to a community of one's own, and to the doctor's patients. */
@Component({
  selector: 'doctor-group-list-page',
  imports: [AppSharedModule],
  templateUrl: './doctor-group-list.page.html',
})
export class DoctorGroupListPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly createGroup = openCreateGroup();

  readonly params = this.appNavCtrl.getParams<'group/doctor-group-list'>();

  /**
   * Passes on the hospital that the opener gave. Without parameters the list still opens, with
   * `hospitalId` undefined.
   */
  showPatients() {
    return this.appNavCtrl.push('group/custom-patient-list', { hospitalId: this.params?.hospitalId });
  }
}
