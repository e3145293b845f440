/*
 * Fills in the appointment side of the shared records page: which query to send, which fields hold
 * day and hours, and what a tap or a cancellation does. The base class and its template do the
 * loading and showing; they work through the members given here. Records name their campus by tag,
 * so both ways out of the list translate it to a code first.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { map } from 'rxjs';
import { campusCodeOf } from '../../campuses';
import { cancelAppointment } from '../../cancel-appointment';
import { ClinicRecordsPage } from '../../clinic-records/clinic-records.page';
import { CardholderNeededComponent } from '../../components/cardholder-needed/cardholder-needed.component';
import { type Dated, appointmentState, dated, mayCancel } from '../../dated-records';
import { dayWindow } from '../../gateway-values';
import type { HisPatient } from '../../his-gateway.server';
import type { HisAppointmentRecord } from '../../his-records';

/** The cardholder's appointments from today on. */
@Component({
  selector: 'pre-registration-list-page',
  imports: [AppSharedModule, CardholderNeededComponent],
  templateUrl: '../../clinic-records/clinic-records.page.html',
})
export class PreRegistrationListPage extends ClinicRecordsPage<HisAppointmentRecord> {
  /**
   * The callback renews the list after a cancellation that the hospital accepted; a refused one
   * leaves the list as it is. Being a function, it looks up the inherited records when it runs,
   * not while the fields are set.
   */
  private readonly cancelAppointment = cancelAppointment(() => this.records.renew());

  readonly word = '预约';
  readonly stateOf = appointmentState;
  override readonly mayCancel = mayCancel;

  open({ yyxh, yqdm }: HisAppointmentRecord) {
    // Relies on a patient being known, which holds once records are on show.
    const detail = { ...this.patient!, yyxh, yqdm: campusCodeOf(yqdm) };
    return this.appNavCtrl.push('internet-hospital/pre-registration-detail', detail);
  }

  override cancel({ yyxh, yqdm, day }: Dated<HisAppointmentRecord>): Promise<void> {
    return this.cancelAppointment({ ...this.patient!, yyxh }, day, campusCodeOf(yqdm));
  }

  protected ask(patient: HisPatient) {
    // The window runs 30 days forward from today. A null answer is passed on as null, while any
    // other gets its records under the common name list.
    return this.registrationServer
      .getHzyyxxpat({ ...patient, ...dayWindow(30), rqlx: 1 })
      .pipe(map((answer) => answer && { ...answer, list: answer.mzyyxxs }));
  }

  protected dated(record: HisAppointmentRecord) {
    return dated(record, record.ghrq, record.yysjd, this.dateUtils);
  }
}
