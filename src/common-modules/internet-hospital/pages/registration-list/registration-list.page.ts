/*
 * Fills the shared clinic records page with visits: `ask` fetches them from the hospital, `dated`
 * and `stateOf` tell the base class how to date and label each one, and `open` leads to the
 * details of one.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { map } from 'rxjs';
import { campusCodeOf } from '../../campuses';
import { ClinicRecordsPage } from '../../clinic-records/clinic-records.page';
import { CardholderNeededComponent } from '../../components/cardholder-needed/cardholder-needed.component';
import { dated, visitState } from '../../dated-records';
import { dayWindow } from '../../gateway-values';
import type { HisPatient } from '../../his-gateway.server';
import type { HisVisitRecord } from '../../his-records';

/** The cardholder's visits of the last thirty days. */
@Component({
  selector: 'registration-list-page',
  imports: [AppSharedModule, CardholderNeededComponent],
  templateUrl: '../../clinic-records/clinic-records.page.html',
})
export class RegistrationListPage extends ClinicRecordsPage<HisVisitRecord> {
  readonly word = '挂号';
  readonly stateOf = visitState;

  override ionViewWillEnter(): void {
    // Coming back to a list that has visits keeps it as it is. A missing or empty one is asked for
    // again.
    if (!this.records.value?.length) super.ionViewWillEnter();
  }

  open({ ghxh, yqdm }: HisVisitRecord) {
    // Needs `patient` to be set, as it is spread without a check. The visit's own campus goes
    // along, not the one chosen last.
    const detail = { ...this.patient!, ghxh, yqdm: campusCodeOf(yqdm) };
    return this.appNavCtrl.push('internet-hospital/registration-detail', detail);
  }

  protected ask(patient: HisPatient) {
    // An answer of null passes through as null; otherwise `mzjzjls` becomes the `list`.
    return this.registrationServer
      .getMzjlpat({ ...patient, ...dayWindow(-30), czybz: 1 })
      .pipe(map((answer) => answer && { ...answer, list: answer.mzjzjls }));
  }

  protected dated(record: HisVisitRecord) {
    return dated(record, record.jzrq, record.jzsjd, this.dateUtils);
  }
}
