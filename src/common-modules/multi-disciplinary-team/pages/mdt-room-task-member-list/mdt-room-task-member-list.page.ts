/*
 * Loads the doctors of one consultation whenever the page is entered and tells the template which
 * of them have refused. It only displays, and sends no changes.
 */
import { Component, inject } from '@angular/core';
import { isCode } from '@core/http/codes';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { DoctorAnswerComponent } from '../../components/doctor-answer/doctor-answer.component';
import { MdtDoctorRowComponent } from '../../components/mdt-doctor-row/mdt-doctor-row.component';
import { MdtDoctorState } from '../../mdt-codes';
import type { MdtPatientDoctor } from '../../mdt-consultation';
import { MdtServerApis } from '../../mdt.server';

/** The doctors who were asked to a consultation, with their answers. */
@Component({
  selector: 'mdt-room-task-member-list-page',
  imports: [AppSharedModule, DoctorAnswerComponent, MdtDoctorRowComponent],
  templateUrl: './mdt-room-task-member-list.page.html',
})
export class MdtRoomTaskMemberListPage {
  private readonly mdtServerApis = inject(MdtServerApis);
  /**
   * The page must be opened with parameters, as the id is read from them without a fallback. It
   * stands above doctors, whose loader uses it.
   */
  private readonly patientInfoId =
    inject(AppNavController).getParams<'multi-disciplinary-team/mdt-room-task-member-list'>()!.patientInfoId;

  readonly doctors = loaded(() => this.mdtServerApis.doctorJoinedInfo({ patientInfoId: this.patientInfoId }));

  /**
   * Runs at each entry, also on coming back from a page on top, so answers given in the meantime
   * appear.
   */
  ionViewWillEnter(): void {
    void this.doctors.refresh();
  }

  /**
   * True for a refusal only, so a doctor who has not answered yet does not count as one who
   * refused.
   */
  hasRefused({ state }: MdtPatientDoctor): boolean {
    return isCode(state, MdtDoctorState.Refused);
  }
}
